const FIRST_WAIT_MS = 5000;
const LONGEST_WAIT_MS = 120_000;

/** Runs by itself what has failed, ever more seldom as long as it goes on failing. */
export function createRetry(run: () => void) {
  let wait = FIRST_WAIT_MS;
  let hurriedAt = Number.NEGATIVE_INFINITY;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const runAfter = (ms: number) => {
    timer = setTimeout(() => {
      timer = undefined;
      wait = Math.min(2 * wait, LONGEST_WAIT_MS);
      run();
    }, ms);
  };
  const stop = () => {
    clearTimeout(timer);
    timer = undefined;
  };
  return {
    /** After a failure. However many there are, it runs once. */
    plan() {
      if (timer === undefined) runAfter(wait);
    },
    /** After a success: the next wait is a short one. */
    restart() {
      wait = FIRST_WAIT_MS;
    },
    /**
     * After a sign that it may succeed again: a long wait that has begun gives way to a short one. Signs can be wrong, so
     * only one counts in the time of the longest wait.
     */
    hurry() {
      const isDue = performance.now() - hurriedAt >= LONGEST_WAIT_MS;
      if (timer === undefined || wait === FIRST_WAIT_MS || !isDue) return;
      hurriedAt = performance.now();
      stop();
      runAfter(FIRST_WAIT_MS);
    },
    stop,
  };
}
