import { ONE_MINUTE_IN_MS, ONE_SECOND_IN_MS } from '@/core/constants';

const FIRST_WAIT_MS = 5 * ONE_SECOND_IN_MS;
const LONGEST_WAIT_MS = 2 * ONE_MINUTE_IN_MS;

/** Runs by itself what has failed, ever more seldom as long as it goes on failing. */
export function createRetry(run: () => void) {
  let wait = FIRST_WAIT_MS;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const plan = () => {
    timer ??= setTimeout(() => {
      timer = undefined;
      wait = Math.min(2 * wait, LONGEST_WAIT_MS);
      run();
    }, wait);
  };
  const stop = () => {
    clearTimeout(timer);
    timer = undefined;
  };
  return {
    /** After a failure. However many there are, it runs once. */
    plan,
    /** After a success: the next wait is a short one. A long one that has begun gives way to it. */
    restart() {
      const isLong = timer !== undefined && wait > FIRST_WAIT_MS;
      wait = FIRST_WAIT_MS;
      if (!isLong) return;
      stop();
      plan();
    },
    stop,
  };
}
