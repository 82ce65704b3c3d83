import { ONE_SECOND_IN_MS } from '@/core/constants';
import { awaitResume } from '@/core/query/resume';

const LONGEST_WAIT_MS = 4 * ONE_SECOND_IN_MS;

/**
 * Makes the function that waits before each retry of a press: longer each time, but never past the next resume. What is
 * retried without a press takes `createRetry`.
 */
export function createBackoff(): () => Promise<void> {
  let next = ONE_SECOND_IN_MS;
  return () => {
    const wait = next;
    next = Math.min(2 * wait, LONGEST_WAIT_MS);
    return awaitResume(wait);
  };
}
