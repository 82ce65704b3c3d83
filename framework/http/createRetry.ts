import { type RetryAfter, readRetryAfter } from './readRetryAfter';

const FIRST_WAIT_MS = 5000;
const LONGEST_WAIT_MS = 120_000;

/**
 * Retries by itself what has failed, with a backoff: each wait is twice as long as the one before it, up to a limit. For
 * what nobody waits for: a press has shorter waits of its own.
 */
export function createRetry(run: () => void) {
  let wait = FIRST_WAIT_MS;
  let hurriedAt = Number.NEGATIVE_INFINITY;
  let timer: ReturnType<typeof setTimeout> | undefined;
  /** The wait that has begun, by both clocks. */
  let begun = { at: 0, date: 0, ms: 0 };
  /** The answer of a busy service, if the wait is for one. */
  let busy: RetryAfter | undefined;
  const getLeft = (): number =>
    // `performance` stands still while the phone sleeps, and the phone's clock can be set back: the longer time counts.
    begun.ms - Math.max(performance.now() - begun.at, Date.now() - begun.date);
  const stop = () => {
    clearTimeout(timer);
    timer = undefined;
    busy = undefined;
  };
  const runAfter = (ms: number) => {
    begun = { at: performance.now(), date: Date.now(), ms };
    timer = setTimeout(() => {
      stop();
      wait = Math.min(2 * wait, LONGEST_WAIT_MS);
      run();
    }, ms);
  };
  return {
    /** After a failure. However many there are, it runs once, and never before the time that a busy service has named. */
    schedule(failure?: unknown) {
      const retryAfter = readRetryAfter(failure);
      // A timer that has slept with the phone is late.
      if (timer !== undefined && (busy || !retryAfter) && getLeft() >= (retryAfter?.ms ?? 0)) return;
      stop();
      if (!retryAfter) return runAfter(wait);
      busy = retryAfter;
      const ms = Math.max(wait, retryAfter.ms ?? 0);
      // Each phone comes back at a moment of its own.
      runAfter(ms + Math.random() * Math.min(ms, LONGEST_WAIT_MS));
    },
    /** Whether it waits for a busy service. Until then, only what the shopper presses, opens or pulls down asks it. */
    isServiceBusy: (): boolean => busy !== undefined && getLeft() > 0,
    /** After a success: there is nothing left to retry, and the next wait is a short one. */
    reset() {
      stop();
      wait = FIRST_WAIT_MS;
    },
    /**
     * After a sign that it may succeed again: a long wait that has begun gives way to a short one, unless the service has
     * named it. Signs can be wrong, so only one counts in the time of the longest wait.
     */
    hurry() {
      const mayHurry = performance.now() - hurriedAt >= LONGEST_WAIT_MS;
      if (timer === undefined || wait === FIRST_WAIT_MS || busy?.ms || !mayHurry) return;
      hurriedAt = performance.now();
      stop();
      runAfter(FIRST_WAIT_MS);
    },
    stop,
  };
}
