import { createObservableValue } from '@framework/state/createExternalState';
import { useState } from 'react';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { delay } from '@/core/utilities/timing';

const INTERVAL_MS = 30 * ONE_SECOND_IN_MS;

type Options = {
  /** Lets the first action run at once. Otherwise the first interval starts when the screen opens. */
  noInitialDelay?: boolean;
  /** The subject of the action. The first action for a new subject doesn't wait. */
  subject?: string;
};

/**
 * Enforces a minimum interval between an action's runs. `minimumDelay` waits for the rest of it, and `validateDelay`
 * returns whether it is over. Then both start the next interval.
 */
export function useMinimumInterval(
  interval = INTERVAL_MS,
  { noInitialDelay = false, subject }: Options = {},
) {
  // Not a React state, since a run changes nothing visible, and rendering could disturb scrolling.
  const [lastRun] = useState(() =>
    createObservableValue({ at: noInitialDelay ? Number.NEGATIVE_INFINITY : performance.now(), subject }),
  );
  const getRemainingTime = () => {
    const last = lastRun.getState();
    return last.subject === subject ? last.at + interval - performance.now() : 0;
  };
  const recordRun = () => lastRun.setState({ at: performance.now(), subject });

  const minimumDelay = async (): Promise<void> => {
    const remainingMs = getRemainingTime();
    if (remainingMs > 0) await delay(remainingMs);
    recordRun();
  };

  const validateDelay = (): boolean => {
    if (getRemainingTime() > 0) return false;
    recordRun();
    return true;
  };

  return { minimumDelay, validateDelay };
}
