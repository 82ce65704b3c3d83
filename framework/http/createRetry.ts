import { readRetryAfter } from './readRetryAfter';

const FIRST_WAIT_MS = 4000;
const LONGEST_WAIT_MS = 120_000;

/** Adds jitter, so that the retries of many phones don't arrive at once. */
const JITTER = 1 + Math.random() / 4;

/**
 * Returns the delay before the next retry. It doubles with each failure in a row, and is added to the delay that a busy
 * service requests.
 */
export const getRetryDelay = (failures: number, failure: unknown): number =>
  Math.min(FIRST_WAIT_MS * 2 ** (failures - 1), LONGEST_WAIT_MS) * JITTER +
  (readRetryAfter(failure)?.ms ?? 0);

/** Retries failed work in the background, outside the query cache. A shopper's own requests have shorter delays. */
export function createRetry(run: () => void) {
  let failures = 0;
  let busyUntil = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const stop = () => {
    clearTimeout(timer);
    busyUntil = 0;
  };
  return {
    schedule(failure?: unknown) {
      stop();
      failures += 1;
      const wait = getRetryDelay(failures, failure);
      if (readRetryAfter(failure)) busyUntil = Date.now() + wait;
      timer = setTimeout(() => {
        stop();
        run();
      }, wait);
    },
    /** Whether the service has requested a delay. Until it ends, only requests triggered by the shopper are sent. */
    isServiceBusy: (): boolean => Date.now() < busyUntil,
    /** Resets the backoff after a success. */
    reset() {
      stop();
      failures = 0;
    },
    stop,
  };
}
