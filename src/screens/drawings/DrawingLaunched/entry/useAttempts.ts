import { useEffect, useRef, useState } from 'react';
import { useMinimumDelay } from '@/components/ui/useMinimumDelay/useMinimumDelay';
import { ONE_SECOND_IN_MS } from '@/core/constants';

const INTERVAL_MS = 7 * ONE_SECOND_IN_MS;

/** Keeps attempts apart: one at a time, and those that ask something of the services at a distance. */
export function useAttempts(attempt: () => Promise<void>) {
  const { minimumDelay } = useMinimumDelay(INTERVAL_MS, { noInitialDelay: true });
  const [isBusy, setBusy] = useState(false);
  const isRunning = useRef(false);

  // What was chosen while an attempt had to wait counts.
  const latest = useRef(attempt);
  useEffect(() => {
    latest.current = attempt;
  });

  const start = async ({ isPaced }: { isPaced: boolean }) => {
    setBusy(true);
    if (isPaced) await minimumDelay();
    // The second half of a double tap.
    if (isRunning.current) return;
    isRunning.current = true;
    await latest.current();
    isRunning.current = false;
    setBusy(false);
  };
  return { isBusy, start };
}
