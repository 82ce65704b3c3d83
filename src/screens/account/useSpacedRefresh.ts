import { useMinimumDelay } from '@/components/ui/useMinimumDelay/useMinimumDelay';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { delay } from '@/core/utilities/timing';

const INTERVAL_MS = 15 * ONE_SECOND_IN_MS;
const SPIN_MS = 2500;

/** What a pull does on the screens of orders: too soon after the last one it only turns the spinner. */
export function useSpacedRefresh(refresh: () => Promise<unknown>): () => Promise<void> {
  const { validateDelay } = useMinimumDelay(INTERVAL_MS);
  return async () => {
    await (validateDelay() ? refresh() : delay(SPIN_MS));
  };
}
