import { ONE_SECOND_IN_MS } from '@/core/constants';
import { delayUntilResume } from '@/core/query/resume';

const MAX_WAIT_MS = 4 * ONE_SECOND_IN_MS;

/**
 * Creates the function that waits before each retry of a press, with exponential backoff, or until the app returns to
 * the foreground or the connection is back. For background retries, use `createRetry`.
 */
export function createBackoff(): () => Promise<void> {
  let next = ONE_SECOND_IN_MS;
  return () => {
    const wait = next;
    next = Math.min(2 * wait, MAX_WAIT_MS);
    return delayUntilResume(wait);
  };
}
