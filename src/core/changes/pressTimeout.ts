import { ONE_SECOND_IN_MS } from '@/core/constants';
import { getSession } from '@/core/session/session';
import { NoResponse } from './NoResponse';

/** How long a shopper waits for a press, before it fails with `NoResponse`. */
export const PRESS_TIMEOUT_MS = 10 * ONE_SECOND_IN_MS;

/**
 * Returns the outcome of work within the press's timeout and the session. After that it rejects, so that no further
 * step follows.
 */
export type InTime = <W>(work: Promise<W>) => Promise<W>;

/**
 * Limits a press to ten seconds. After that it fails with `NoResponse`, and starts nothing more.
 *
 * The ten seconds start with this call, or after `ready`, which is for preparations that don't depend on a service. For
 * a change that follows another one of the same press, they start at `pressedAt` (by `performance.now()`).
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
        timer = setTimeout(() => reject(new NoResponse()), PRESS_TIMEOUT_MS - waited);
      }),
  );
  const inTime: InTime = (work) => session.during(Promise.race([timeUp, work]));
  return inTime(press(inTime)).finally(() => clearTimeout(timer));
}
