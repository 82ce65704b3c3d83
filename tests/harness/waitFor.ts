import { setTimeout as delay } from 'node:timers/promises';

/**
 * The maximum number of checks, with a short pause after each. They are not timed, since compiling a module may take
 * long.
 */
const MAX_CHECKS = 1000;

/** The time limit of a single `waitFor` with a `step`. */
const STEPS_MS = 20_000;

/**
 * Waits until an expectation holds, and returns its value. After some seconds it fails with the expectation's own
 * message.
 *
 * await waitFor(() => expect(getBag()?.itemCount).toBe(2));
 *
 * `step` replaces the pause after each failed check: a swipe, for example, or a pause by the app's clock where the test
 * controls that.
 */
export async function waitFor<T>(
  expectation: () => T | Promise<T>,
  step?: () => Promise<unknown>,
): Promise<T> {
  const start = performance.now();
  for (let checks = 1; ; checks += 1) {
    try {
      return await expectation();
    } catch (error) {
      if (step ? performance.now() - start > STEPS_MS : checks >= MAX_CHECKS) throw error;
    }
    await (step ? step() : delay(5));
  }
}
