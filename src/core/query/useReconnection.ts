import { createRetry } from '@framework/http/createRetry';
import { isAxiosError } from 'axios';
import { useEffect } from 'react';
import { queryClient } from './queryClient';

/** Fetches the failed queries of the visible screen again, except those that still have attempts left. */
const askAgain = (): Promise<void> =>
  queryClient.refetchQueries(
    {
      predicate: ({ observers, state }) =>
        state.status === 'error' && observers.some((observer) => observer.shouldFetchOnWindowFocus()),
    },
    { cancelRefetch: false },
  );

/**
 * Repeats failed queries, since a service may have been out of reach though the phone kept its connection. After a query
 * without an answer, those on the visible screen are fetched again, with growing waits, or soon after another query has
 * succeeded.
 */
export function useReconnection(): void {
  useEffect(() => {
    /** Whether a query has had no answer since the last attempt began. */
    let hasFailed = false;
    const retry = createRetry(async () => {
      hasFailed = false;
      await askAgain();
      if (!hasFailed) retry.restart();
    });
    const endWatch = queryClient.getQueryCache().subscribe((event) => {
      if (event.type !== 'updated') return;
      const { action } = event;
      if (action.type === 'success' && !action.manual) retry.hurry();
      const isUnanswered = action.type === 'error' && isAxiosError(action.error) && !action.error.response;
      if (!isUnanswered) return;
      hasFailed = true;
      retry.plan();
    });
    return () => {
      retry.stop();
      endWatch();
    };
  }, []);
}
