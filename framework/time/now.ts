import { useSyncExternalStore } from 'react';

type ClockOffset = { getState: () => number; subscribe: (onChange: () => void) => () => void };

let clockOffset: ClockOffset = { getState: () => 0, subscribe: () => () => {} };

/**
 * Sets how far the correct time is ahead of the device's clock, in milliseconds. Pages and posts compare dates with the
 * correct time.
 */
export function setClockOffset(source: ClockOffset): void {
  clockOffset = source;
}

export const getNow = (): number => Date.now() + clockOffset.getState();

/** The offset of the device's clock, as a key that restarts timers when it changes. */
export const useClockOffset = (): number =>
  useSyncExternalStore(clockOffset.subscribe, clockOffset.getState, clockOffset.getState);
