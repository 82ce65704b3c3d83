import { isAxiosError } from 'axios';
import { useEffect } from 'react';
import { ONE_MINUTE_IN_MS, ONE_SECOND_IN_MS } from '@/core/constants';
import { queryClient } from './queryClient';

const FIRST_WAIT_MS = 5 * ONE_SECOND_IN_MS;
const LONGEST_WAIT_MS = 2 * ONE_MINUTE_IN_MS;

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
    let wait = FIRST_WAIT_MS;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const ask = () => {
      timer = undefined;
      wait = Math.min(2 * wait, LONGEST_WAIT_MS);
      void askAgain();
    };
    const endWatch = queryClient.getQueryCache().subscribe((event) => {
      if (event.type !== 'updated') return;
      const { action } = event;
      if (action.type === 'success' && !action.manual) wait = FIRST_WAIT_MS;
      const isUnanswered = action.type === 'error' && isAxiosError(action.error) && !action.error.response;
      if (isUnanswered && !timer) timer = setTimeout(ask, wait);
    });
    return () => {
      clearTimeout(timer);
      endWatch();
    };
  }, []);
}
