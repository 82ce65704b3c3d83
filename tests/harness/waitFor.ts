import { setTimeout as delay } from 'node:timers/promises';

/** The most looks, with a short pause after each. They are not timed, since compiling a module may take long. */
const MOST_LOOKS = 1000;

/** How long a test may go on with its steps. */
const STEPS_MS = 20_000;

/**
 * Waits until an expectation holds, and returns its value. After some seconds it fails with the expectation's own
 * message, which tells what is missing.
 *
 *     await waitFor(() => expect(getBag()?.itemCount).toBe(2));
 *
 * `step` is what the test does after each look that was in vain, in place of the pause: a swipe, say, or a pause by the
 * app's clock where the test steers that.
 */
export async function waitFor<T>(
  expectation: () => T | Promise<T>,
  step?: () => Promise<unknown>,
): Promise<T> {
  const start = performance.now();
  for (let looks = 1; ; looks += 1) {
    try {
      return await expectation();
    } catch (error) {
      if (step ? performance.now() - start > STEPS_MS : looks >= MOST_LOOKS) throw error;
    }
    await (step ? step() : delay(5));
  }
}
