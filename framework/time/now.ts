import { useSyncExternalStore } from 'react';

type Lead = { getState: () => number; subscribe: (onChange: () => void) => () => void };

let lead: Lead = { getState: () => 0, subscribe: () => () => {} };

/**
 * Sets how far the right time is ahead of the device's clock, in milliseconds. Pages and posts judge dates by the right
 * time.
 */
export function setLead(given: Lead): void {
  lead = given;
}

export const getNow = (): number => Date.now() + lead.getState();

/** Changes when the clock turns out to be wrong: a key for what must then start over. */
export const useLead = (): number => useSyncExternalStore(lead.subscribe, lead.getState, lead.getState);
