import { isAxiosError } from 'axios';
import { useEffect } from 'react';
import { createRetry } from '@/core/utilities/createRetry';
import { queryClient } from './queryClient';

/** Asks for what has failed on show. Whoever still has attempts left goes on with them. */
const askAgain = (): Promise<void> =>
  queryClient.refetchQueries(
    {
      predicate: ({ observers, state }) =>
        state.status === 'error' && observers.some((observer) => observer.shouldFetchOnWindowFocus()),
    },
    { cancelRefetch: false },
  );

/**
 * A phone doesn't tell the app that its connection is back. Once a query has got no answer, what is on show is asked for again
 * by itself, with waits that grow until something comes.
 */
export function useReconnection(): void {
  useEffect(() => {
    const retry = createRetry(() => void askAgain());
    const endWatch = queryClient.getQueryCache().subscribe((event) => {
      if (event.type !== 'updated') return;
      const { action } = event;
      if (action.type === 'success' && !action.manual) retry.restart();
      const isUnanswered = action.type === 'error' && isAxiosError(action.error) && !action.error.response;
      if (isUnanswered) retry.plan();
    });
    return () => {
      retry.stop();
      endWatch();
    };
  }, []);
}
