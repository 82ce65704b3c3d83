import { readRetryAfter } from './readRetryAfter';

const FIRST_WAIT_MS = 4000;
const LONGEST_WAIT_MS = 120_000;

/** Each phone waits a little longer than others, so that not all are back at once. */
const SPREAD = 1 + Math.random() / 4;

/** The wait after this many failures in a row: twice as long each time, and behind the time that a busy service has named. */
export const getRetryDelay = (failures: number, failure: unknown): number =>
  Math.min(FIRST_WAIT_MS * 2 ** (failures - 1), LONGEST_WAIT_MS) * SPREAD +
  (readRetryAfter(failure)?.ms ?? 0);

/** Retries by itself what has failed, outside of the query cache. For what nobody waits for: a press has shorter waits. */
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
    /** Whether it waits for a busy service. Until then, only what the shopper presses, opens or pulls down asks it. */
    isServiceBusy: (): boolean => Date.now() < busyUntil,
    /** After a success: the next wait is a short one. */
    reset() {
      stop();
      failures = 0;
    },
    stop,
  };
}
