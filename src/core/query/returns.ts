import { focusManager, onlineManager } from '@tanstack/react-query';
import { createContext } from 'react';
import { queryClient } from './queryClient';

/**
 * The shopper returns: the app comes to the front, another screen on show, or the connection back. What is on show, and has
 * failed or grown old, is read anew then. Queries do so by themselves.
 */

/** Each screen gives it to its parts: whether it is on show. What belongs to no screen always is. */
export const OnShowContext = createContext<() => boolean>(() => true);

/** To be called, too, when the shopper asks for what is missing. */
export const noteReturn = (): void => focusManager.onFocus();

export const watchReturns = (onReturn: () => void): (() => void) =>
  focusManager.subscribe((isInFront) => {
    if (isInFront) onReturn();
  });

// Queries that have failed wait longer and longer before they ask again. Whoever returns does not wait with them.
watchReturns(() => {
  void queryClient.cancelQueries({
    fetchStatus: 'fetching',
    predicate: ({ observers, state }) =>
      state.fetchFailureCount > 0 && observers.some((observer) => observer.shouldFetchOnWindowFocus()),
  });
});

onlineManager.subscribe((isOnline) => {
  if (isOnline) noteReturn();
});
