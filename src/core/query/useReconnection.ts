import { isAxiosError } from 'axios';
import { useEffect } from 'react';
import { ONE_MINUTE_IN_MS, ONE_SECOND_IN_MS } from '@/core/constants';
import { queryClient } from './queryClient';

const FIRST_WAIT_MS = 5 * ONE_SECOND_IN_MS;
const LONGEST_WAIT_MS = 2 * ONE_MINUTE_IN_MS;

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
 * Repeats failed queries, since a phone doesn't tell the app that its connection is back. After a query without an
 * answer, those on the visible screen are fetched again, with growing waits until one succeeds.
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
