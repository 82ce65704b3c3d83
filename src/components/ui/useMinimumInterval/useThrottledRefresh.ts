import { ONE_SECOND_IN_MS } from '@/core/constants';
import { delay } from '@/core/utilities/timing';
import { useMinimumInterval } from './useMinimumInterval';

const INTERVAL_MS = 15 * ONE_SECOND_IN_MS;
const SPINNER_MS = 2500;

/** Throttles pull-to-refresh. A refresh that comes too soon only shows the spinner for a moment. */
export function useThrottledRefresh(refresh: () => unknown, interval = INTERVAL_MS): () => Promise<void> {
  const { validateDelay } = useMinimumInterval(interval);
  return async () => {
    await (validateDelay() ? refresh() : delay(SPINNER_MS));
  };
}
