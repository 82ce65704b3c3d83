import { ONE_SECOND_IN_MS } from '@/core/constants';
import { useLasting } from '@/core/utilities/useLasting';

const PATIENCE_MS = ONE_SECOND_IN_MS;

type Attempts = {
  /** The number of failed attempts, while further ones go on. */
  failureCount?: number;
  isError: boolean;
};

/**
 * Whether to tell the shopper that a query has failed: already while further attempts go on, so that they can press
 * "Retry" during a long wait.
 */
export function useHasFailed({ failureCount = 0, isError }: Attempts): boolean {
  const isSlow = useLasting(failureCount > 0, PATIENCE_MS);
  // The second attempt follows at once, so the failure is told only if that one is slow, or fails too.
  return isError || isSlow || failureCount > 1;
}
