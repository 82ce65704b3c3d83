import { ONE_SECOND_IN_MS } from '@/core/constants';

export const delay = (milliseconds: number): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, milliseconds));

/**
 * Returns the age of data from its timestamp. Uses `Date.now()`, which also advances while the phone sleeps. Returns
 * infinity if the clock was set back. For short durations, use `performance.now()`.
 */
export function getAge(readAt: number): number {
  const age = Date.now() - readAt;
  return age < 0 ? Number.POSITIVE_INFINITY : age;
}

export class TimeoutError extends Error {
  override readonly name = 'TimeoutError';
}

/** Waits for a promise, but rejects after this time. The work itself is not cancelled. */
export async function withTimeout<T>(pending: Promise<T>, milliseconds: number, message: string): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new TimeoutError(message)), milliseconds);
  });
  try {
    return await Promise.race([pending, timeout]);
  } finally {
    clearTimeout(timer);
  }
}

/** Runs the function immediately, and then ignores calls until the wait is over. */
export function throttle<A extends unknown[], R>(
  run: (...args: A) => R,
  wait = ONE_SECOND_IN_MS,
): (...args: A) => R | undefined {
  let lastRun = Number.NEGATIVE_INFINITY;
  return (...args) => {
    const now = performance.now();
    if (now - lastRun < wait) return undefined;
    lastRun = now;
    return run(...args);
  };
}
