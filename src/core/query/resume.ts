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
export const ScreenVisibleContext = createContext<() => boolean>(() => true);

/** Acts as if the shopper had returned. */
export const triggerResume = (): void => focusManager.onFocus();

/** Whether the shopper sees the app: it is not in the background, nor in a hidden tab of the browser. */
export const isInFront = (): boolean => focusManager.isFocused();

/** Calls back at each resume. Returns the function that ends it. */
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

const isFailing = ({ state }: Query): boolean => state.fetchFailureCount > 0;

/** Refetches at once what open screens could not get, also what waits for its next attempt. For a press on "Retry". */
export async function refetchFailed(): Promise<void> {
  await queryClient.cancelQueries({ predicate: isFailing });
  await queryClient.refetchQueries(
    { type: 'active', predicate: ({ state }) => state.status !== 'success' },
    { cancelRefetch: false },
  );
}

// Called before the library refetches what is visible.
watchResume(() => {
  for (const query of queryClient.getQueryCache().findAll({ predicate: isFailing })) {
    const isDue = query.observers.some((observer) => observer.shouldFetchOnWindowFocus());
    // A query that waits for its next attempt would not be refetched.
    if (isDue) void query.cancel({ revert: true });
    // Its screen may have been covered until now, so the library looks again when the next attempt is due.
    else query.setState({});
  }
});

watchReconnection(triggerResume);
