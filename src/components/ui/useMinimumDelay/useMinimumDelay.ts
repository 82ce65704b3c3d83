import { useState } from 'react';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { delay } from '@/core/utilities/timing';

const INTERVAL_MS = 30 * ONE_SECOND_IN_MS;

type Options = {
  /** Lets the first action through at once; otherwise the interval runs from the opening of the screen. */
  noInitialDelay?: boolean;
};

/**
 * Keeps an interval between an action's runs: `minimumDelay` waits out what is left of it, `validateDelay` tells
 * whether it has passed.
 */
export function useMinimumDelay(interval = INTERVAL_MS, { noInitialDelay = false }: Options = {}) {
  const [lastRun, setLastRun] = useState(() => (noInitialDelay ? 0 : Date.now()));

  const minimumDelay = async (): Promise<void> => {
    const left = interval - (Date.now() - lastRun);
    if (left > 0) await delay(left);
    setLastRun(Date.now());
  };

  const validateDelay = (): boolean => {
    if (Date.now() - lastRun < interval) return false;
    setLastRun(Date.now());
    return true;
  };

  return { minimumDelay, validateDelay };
}
