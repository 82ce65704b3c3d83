import { watchReconnection } from '@platform/network/reconnection';
import { focusManager, type Query } from '@tanstack/react-query';
import { createContext } from 'react';
import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { delay } from '@/core/utilities/timing';
import { queryClient } from './queryClient';

/*
 * Refetches data at a resume: the app returns to the foreground, the shopper comes back to a screen, or the connection
 * is back. This applies to failed or stale data on the visible screen. It is automatic for queries; other code uses
 * `watchResume`.
 */

/** The age from which data in the global store is stale at a resume. Queries have their own `staleTime`. */
export const STALE_AFTER_MS = 5 * ONE_MINUTE_IN_MS;

/** Returns whether the surrounding screen is visible. Components outside of any screen always count as visible. */
export const ScreenVisibleContext = createContext<() => boolean>(() => true);

/** Triggers the refetches of a resume. */
export const refetchStaleData = (): void => focusManager.onFocus();

/** Returns whether the shopper sees the app: it is neither in the background, nor in a hidden browser tab. */
export const isAppFocused = (): boolean => focusManager.isFocused();

/** Calls `onResume` at each resume. Returns the function that unsubscribes. */
export const watchResume = (onResume: () => void): (() => void) =>
  focusManager.subscribe((isFocused) => {
    if (isFocused) onResume();
  });

/** Waits for the next resume, at most for the given time. */
export async function delayUntilResume(timeoutMs: number): Promise<void> {
  let unsubscribe = () => {};
  const resumed = new Promise<void>((resolve) => {
    unsubscribe = watchResume(resolve);
  });
  await Promise.race([resumed, delay(timeoutMs)]);
  unsubscribe();
}

const isFailing = ({ state }: Query): boolean => state.fetchFailureCount > 0;

/** Refetches failed data of open screens, even if it is waiting for its next retry. For a press on "Retry". */
export async function refetchFailedQueries(): Promise<void> {
  await queryClient.cancelQueries({ predicate: isFailing });
  await queryClient.refetchQueries(
    { type: 'active', predicate: ({ state }) => state.status !== 'success' },
    { cancelRefetch: false },
  );
}

// Called before the library refetches visible queries.
watchResume(() => {
  for (const query of queryClient.getQueryCache().findAll({ predicate: isFailing })) {
    const isDue = query.observers.some((observer) => observer.shouldFetchOnWindowFocus());
    // A query that waits for its next retry would not be refetched.
    if (isDue) void query.cancel({ revert: true });
    // Retries stop while the query's screen is covered. This schedules the next one.
    else query.setState({});
  }
});

watchReconnection(refetchStaleData);
