import { createRetry } from '@framework/http/createRetry';
import { readRetryAfter } from '@framework/http/readRetryAfter';
import type { QueryKey } from '@tanstack/react-query';
import { useEffect } from 'react';
import { isNetworkError } from '@/core/changes/isOutcomeUnknown';
import { getSource, queryClient } from './queryClient';
import { shouldRefetchOnResume } from './resume';

/**
 * Fetches the data that the visible screen could not get, of one service or of all. Queries that are being fetched or retried
 * are left out.
 */
export const refetchFailed = (source?: string): Promise<void> =>
  queryClient.refetchQueries(
    {
      fetchStatus: 'idle',
      predicate: (query) =>
        (source === undefined || getSource(query.queryKey) === source) &&
        (query.state.status === 'error' || query.state.data === undefined) &&
        shouldRefetchOnResume(query),
    },
    { cancelRefetch: false },
  );

function createQueryRetry(source: string) {
  /** Whether a query has had no answer, or found the service busy, since the last attempt began. */
  let hasFailed = false;
  const retry = createRetry(async () => {
    hasFailed = false;
    await refetchFailed(source);
    if (!hasFailed) retry.reset();
  });
  return {
    ...retry,
    schedule(failure: unknown) {
      hasFailed = true;
      retry.schedule(failure);
    },
  };
}

const createRetries = (source: string) => ({
  busy: createQueryRetry(source),
  // A query that had a network error doesn't wait for the time that the busy service has named to others.
  unreachable: createQueryRetry(source),
});

/** The retries of each service that has failed. */
const retries = new Map<string, ReturnType<typeof createRetries>>();

function getRetries(key: QueryKey) {
  const source = getSource(key);
  const found = retries.get(source) ?? createRetries(source);
  retries.set(source, found);
  return found;
}

type Failed = { queryKey: QueryKey; state: { fetchFailureReason: unknown } };

/** Whether a query has found its service busy, and waits for its retry. */
export const isServiceBusy = ({ queryKey, state }: Failed): boolean =>
  readRetryAfter(state.fetchFailureReason) !== undefined && getRetries(queryKey).busy.isServiceBusy();

/** Stops the retries of all services, for a shopper who retries by hand. */
export function stopServiceRetries(): void {
  for (const { busy, unreachable } of retries.values()) {
    busy.stop();
    unreachable.stop();
  }
}

/**
 * Retries failed queries, since a service may have been busy, or out of reach though the phone kept its connection. Those
 * on the visible screen are refetched with backoff, or soon after another query of the service has succeeded.
 */
export function useQueryRetries(): void {
  useEffect(() => {
    const endWatch = queryClient.getQueryCache().subscribe((event) => {
      if (event.type !== 'updated') return;
      const { action, query } = event;
      const { busy, unreachable } = getRetries(query.queryKey);
      if (action.type === 'success' && !action.manual) {
        busy.hurry();
        unreachable.hurry();
      }
      if (action.type !== 'error') return;
      if (readRetryAfter(action.error)) busy.schedule(action.error);
      else if (isNetworkError(action.error)) unreachable.schedule(action.error);
    });
    return () => {
      stopServiceRetries();
      retries.clear();
      endWatch();
    };
  }, []);
}
