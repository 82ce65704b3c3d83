import { useState } from 'react';
import { useMinimumInterval } from '@/components/ui/useMinimumInterval/useMinimumInterval';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { refetchFailedQueries } from '@/core/query/resume';
import { delay } from '@/core/utilities/timing';
import { retryCustomer } from '@/customer/account/fetchAccount';

const RETRY_INTERVAL_MS = 15 * ONE_SECOND_IN_MS;

/** Reloads the missing data of a failed screen: one attempt at a time, and at most one in 15 seconds. */
export function useRetry(onRetryPress?: () => unknown) {
  const [isRetrying, setRetrying] = useState(false);
  const [failures, setFailures] = useState(0);
  const { minimumDelay } = useMinimumInterval(RETRY_INTERVAL_MS, { noInitialDelay: true });

  const reload = async (): Promise<void> => {
    await minimumDelay();
    const requests = Promise.all([refetchFailedQueries(), retryCustomer(), onRetryPress?.()]);
    // Queries with retries may take minutes. The shopper can press again before that.
    await Promise.race([requests, delay(RETRY_INTERVAL_MS)]);
  };
  const retry = (): Promise<void> => {
    setRetrying(true);
    return reload().finally(() => {
      setRetrying(false);
      // After a success, the error message has unmounted.
      setFailures((count) => count + 1);
    });
  };

  return { failures, isRetrying, retry };
}
