import { useEffect, useRef } from 'react';
import { getCustomerId } from '@/backend/client/secureItems';
import { useMountedState } from '@/components/ui/CTAButton/useMountedState';
import { useMinimumDelay } from '@/components/ui/useMinimumDelay/useMinimumDelay';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { bringInMissing } from '@/customer/account/missingCustomer';
import { endWaits } from '@/state/query/endWaits';
import { invalidateQueries } from '@/state/query/invalidateQueries';

const RETRY_INTERVAL_MS = 15 * ONE_SECOND_IN_MS;

/** The back-end's client comes only to signed-in customers. */
const refreshToken = async () => (await import('@/backend/client/accessToken')).refreshVoskAccessToken();

/** Loads a failed screen's data again: one attempt at a time, and at most one in 15 seconds. */
export function useRetry(onRetryPress?: () => unknown, onRetryStart?: () => unknown) {
  const mountedRef = useRef(true);
  useEffect(() => {
    mountedRef.current = true;
    return () => {
      mountedRef.current = false;
    };
  }, []);
  const [isRetrying, setRetrying] = useMountedState(mountedRef)(false);
  const { minimumDelay } = useMinimumDelay(RETRY_INTERVAL_MS, { noInitialDelay: true });

  const reloadData = async (): Promise<void> => {
    // Without the member's record hardly anything of theirs can be read.
    await bringInMissing();
    if (await getCustomerId()) await refreshToken();
    await endWaits();
    const others = invalidateQueries(['vosk'], ['local'], ['shopify', 'customer-tags'], ['wonderment']);
    // At the same time, so that what both ask for is asked once.
    await Promise.all([others, onRetryPress?.()]);
  };
  const reload = async (): Promise<void> => {
    await minimumDelay();
    const started = onRetryStart?.();
    await reloadData().finally(() => started);
  };
  const retry = (): Promise<void> => {
    setRetrying(true);
    return reload().finally(() => setRetrying(false));
  };

  return { isRetrying, retry };
}
