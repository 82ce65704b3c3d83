import { runExclusive } from '@framework/storage/runExclusive';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { getSession } from '@/core/session/session';
import { NoAnswer } from './NoAnswer';

/** How long a shopper waits for a change, before it fails with `NoAnswer`. */
export const PRESS_TIMEOUT_MS = 10 * ONE_SECOND_IN_MS;

/**
 * Gives the outcome of work within the time limit and the session. After that it fails, so that no further step
 * follows.
 */
export type InTime = <W>(work: Promise<W>) => Promise<W>;

/**
 * Gives a press the ten seconds that its shopper waits. After that it fails with `NoAnswer`, and begins nothing more. A
 * change that follows another one of the same press names the time of the press (by `performance.now()`).
 *
 * The time limit begins when `ready` is done: it is for preparations that do not depend on a service.
 */
export function withPressTimeout<T>(
  press: (inTime: InTime) => Promise<T>,
  pressedAt?: number,
  ready: Promise<unknown> = Promise.resolve(),
): Promise<T> {
  const session = getSession();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeUp = ready.then(
    () =>
      new Promise<never>((_resolve, reject) => {
        const waited = pressedAt === undefined ? 0 : performance.now() - pressedAt;
        timer = setTimeout(() => reject(new NoAnswer()), PRESS_TIMEOUT_MS - waited);
      }),
  );
  const inTime: InTime = (work) => session.during(Promise.race([timeUp, work]));
  return inTime(press(inTime)).finally(() => clearTimeout(timer));
}

/**
 * Makes a change once those before it in its line are done. The caller waits ten seconds at the most from the press on,
 * however long the line is. A change that has not begun by then, or when its customer leaves, is never made.
 */
export const queueChange = <T>(
  line: string,
  change: (inTime: InTime) => Promise<T>,
  ready: Promise<unknown> = Promise.resolve(),
  pressedAt?: number,
): Promise<T> =>
  withPressTimeout(
    (inTime) =>
      runExclusive(line, async () => {
        await inTime(ready);
        return change(inTime);
      }),
    pressedAt,
    ready,
  );
