import { ONE_SECOND_IN_MS } from '@/core/constants';
import { useIsTrueFor } from '@/core/utilities/useIsTrueFor';

const SLOW_RETRY_MS = ONE_SECOND_IN_MS;

type Attempts = {
  /** The number of failed attempts while the query is being retried. */
  failureCount?: number;
  isError: boolean;
};

/**
 * Returns whether to show a query's failure. This includes slow retries, so that the shopper can press "Retry" during a
 * long wait.
 */
export function useHasFailed({ failureCount = 0, isError }: Attempts): boolean {
  const isSlow = useIsTrueFor(failureCount > 0, SLOW_RETRY_MS);
  // The second attempt follows immediately, so the failure is shown only if that one is slow, or fails too.
  return isError || isSlow || failureCount > 1;
}
