import { useSyncExternalStore } from 'react';

type Lead = { getState: () => number; subscribe: (onChange: () => void) => () => void };

let lead: Lead = { getState: () => 0, subscribe: () => () => {} };

/**
 * Sets how far the correct time is ahead of the device's clock, in milliseconds. Pages and posts compare dates with the
 * correct time.
 */
export function setLead(given: Lead): void {
  lead = given;
}

export const getNow = (): number => Date.now() + lead.getState();

/** A key that changes when the clock turns out to be wrong, to restart whatever depends on it. */
export const useLead = (): number => useSyncExternalStore(lead.subscribe, lead.getState, lead.getState);
