import { createRetry } from '@framework/http/createRetry';
import { useEffect } from 'react';
import { wasCutOff } from '@/core/changes/isOutcomeUnknown';
import { isBusy, makeAttempt, spareServices } from './busyServices';
import { queryClient } from './queryClient';
import { isDueOnShow } from './returns';

/** Fetches what the visible screen could not get, except for queries that still have attempts left. */
export const askAgain = (): Promise<void> =>
  queryClient.refetchQueries(
    {
      fetchStatus: 'idle',
      predicate: (query) =>
        (query.state.status === 'error' || query.state.data === undefined) && isDueOnShow(query),
    },
    { cancelRefetch: false },
  );

/**
 * Repeats failed queries, since a service may have been busy, or out of reach though the phone kept its connection. Those
 * on the visible screen are fetched again with growing waits, or soon after another query has succeeded.
 */
export function useReconnection(): void {
  useEffect(() => {
    /** Whether a query has had no answer, or found a busy service, since the last attempt began. */
    let hasFailed = false;
    const retry = createRetry(async () => {
      hasFailed = false;
      await makeAttempt(askAgain);
      if (!hasFailed) retry.restart();
    });
    const endWatch = queryClient.getQueryCache().subscribe((event) => {
      if (event.type !== 'updated') return;
      const { action } = event;
      if (action.type === 'success' && !action.manual) retry.hurry();
      if (action.type !== 'error') return;
      if (isBusy(action.error)) spareServices(true);
      else if (!wasCutOff(action.error)) return;
      hasFailed = true;
      retry.plan();
    });
    return () => {
      retry.stop();
      spareServices(false);
      endWatch();
    };
  }, []);
}
