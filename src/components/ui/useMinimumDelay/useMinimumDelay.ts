import { useState } from 'react';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { delay } from '@/core/utilities/timing';

const INTERVAL_MS = 30 * ONE_SECOND_IN_MS;

type Options = {
  /** Lets the first action through at once; otherwise the interval runs from the opening of the screen. */
  noInitialDelay?: boolean;
  /** What the action is about: for something else there is no wait. */
  subject?: string;
};

/**
 * Keeps an interval between an action's runs: `minimumDelay` waits out what is left of it, `validateDelay` tells
 * whether it has passed.
 */
export function useMinimumDelay(interval = INTERVAL_MS, { noInitialDelay = false, subject }: Options = {}) {
  const [last, setLast] = useState(() => ({ at: noInitialDelay ? 0 : Date.now(), subject }));
  const getLeft = () => (last.subject === subject ? last.at + interval - Date.now() : 0);
  const noteRun = () => setLast({ at: Date.now(), subject });

  const minimumDelay = async (): Promise<void> => {
    const left = getLeft();
    if (left > 0) await delay(left);
    noteRun();
  };

  const validateDelay = (): boolean => {
    if (getLeft() > 0) return false;
    noteRun();
    return true;
  };

  return { minimumDelay, validateDelay };
}
