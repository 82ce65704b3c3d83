import { useState } from 'react';
import { getCustomerId } from '@/backend/client/secureItems';
import { useMinimumDelay } from '@/components/ui/useMinimumDelay/useMinimumDelay';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { bringInMissing } from '@/customer/account/missingCustomer';
import { endWaits } from '@/state/query/endWaits';
import { invalidateQueries } from '@/state/query/invalidateQueries';

const RETRY_INTERVAL_MS = 15 * ONE_SECOND_IN_MS;

/** Imported late, since guests never need the back-end's client. */
const refreshToken = async () => (await import('@/backend/client/accessToken')).refreshVoskAccessToken();

/** Loads a failed screen's data again: one attempt at a time, and at most one in 15 seconds. */
export function useRetry(onRetryPress?: () => unknown, onRetryStart?: () => unknown) {
  const [isRetrying, setRetrying] = useState(false);
  const [failures, setFailures] = useState(0);
  const { minimumDelay } = useMinimumDelay(RETRY_INTERVAL_MS, { noInitialDelay: true });

  const reloadData = async (): Promise<void> => {
    // First the member's record, which most of their other data depends on.
    await bringInMissing();
    if (await getCustomerId()) await refreshToken();
    await endWaits();
    const others = invalidateQueries(['vosk'], ['local'], ['shopify', 'customer-tags'], ['wonderment']);
    // Both run at the same time, so that a query that both need is fetched once.
    await Promise.all([others, onRetryPress?.()]);
  };
  const reload = async (): Promise<void> => {
    await minimumDelay();
    const started = onRetryStart?.();
    await reloadData().finally(() => started);
  };
  const retry = (): Promise<void> => {
    setRetrying(true);
    return reload().finally(() => {
      setRetrying(false);
      // The notice is gone after a success.
      setFailures((count) => count + 1);
    });
  };

  return { failures, isRetrying, retry };
}
