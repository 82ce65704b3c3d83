import { watchReconnection } from '@platform/network/reconnection';
import { focusManager, type Query } from '@tanstack/react-query';
import { createContext } from 'react';
import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { delay } from '@/core/utilities/timing';
import { queryClient } from './queryClient';

/**
 * Refetches data at a resume: the app returns to the foreground, the shopper comes back to a screen, or the connection is
 * back. That concerns what has failed or is stale on the visible screen. Queries do so by themselves; other code uses
 * `watchResume`.
 */

/** The age from which data in the global store is stale at a resume. Queries have a `staleTime` of their own. */
export const STALE_AFTER_MS = 5 * ONE_MINUTE_IN_MS;

/** Tells the parts of a screen whether it is visible. Parts outside of any screen always count as visible. */
export const OnShowContext = createContext<() => boolean>(() => true);

/** Tells the parts of a screen when it was opened, by the clock. */
export const OpenedAtContext = createContext(0);

/** Acts as if the shopper had returned; also for a press on "Retry". */
export const triggerResume = (): void => focusManager.onFocus();

/** Whether the shopper sees the app: it is not in the background, nor in a hidden tab of the browser. */
export const isInFront = (): boolean => focusManager.isFocused();

/** Calls back at each resume. Gives the function that ends it. */
export const watchResume = (onResume: () => void): (() => void) =>
  focusManager.subscribe((isFocused) => {
    if (isFocused) onResume();
  });

/** Waits for the next resume, but no longer than this. */
export async function awaitResume(longestMs: number): Promise<void> {
  let stop = () => {};
  const resumed = new Promise<void>((resolve) => {
    stop = watchResume(resolve);
  });
  await Promise.race([resumed, delay(longestMs)]);
  stop();
}

/** Whether a query is on the visible screen, and has failed or is stale. */
export const shouldRefetchOnResume = ({ observers }: Query): boolean =>
  observers.some((observer) => observer.shouldFetchOnWindowFocus());

/** Stops queries that have failed and are being retried. They keep the data that they have, and can be refetched. */
export async function stopQueryRetries(isMeant: (query: Query) => boolean = () => true): Promise<void> {
  const queries = queryClient.getQueryCache().findAll({
    fetchStatus: 'fetching',
    predicate: (query) => query.state.fetchFailureCount > 0 && isMeant(query),
  });
  const ends = queries.map((query) => {
    const { data } = query.state;
    const end = query.cancel({ revert: true });
    // The cache puts back the data from before the first attempt.
    query.setState({ data });
    return end;
  });
  await Promise.all(ends);
}

// Failed queries wait longer before each retry. At a resume they are fetched at once instead.
watchResume(() => void stopQueryRetries(shouldRefetchOnResume));

// Data that was read before the clock was set back would count as fresh until the clock has caught up.
watchResume(() => {
  const predicate = ({ state }: Query) => state.dataUpdatedAt > Date.now();
  void queryClient.invalidateQueries({ predicate, refetchType: 'none' });
});

watchReconnection(triggerResume);
