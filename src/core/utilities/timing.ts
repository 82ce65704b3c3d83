import { ONE_SECOND_IN_MS } from '@/core/constants';

export const delay = (milliseconds: number): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Runs at once, then drops every call until the wait has passed since it last ran. */
export function debounceDelay<A extends unknown[], R>(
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
