import { ONE_SECOND_IN_MS } from '@/core/constants';
import { getSession } from '@/core/session/session';
import { NoResponseError } from './NoResponseError';

/** How long a shopper waits for a press, before it fails with `NoResponseError`. */
export const PRESS_TIMEOUT_MS = 10 * ONE_SECOND_IN_MS;

/** Awaits a promise, but rejects when the press times out or the session ends, so that the handler stops. */
export type WithinTimeout = <W>(work: Promise<W>) => Promise<W>;

/**
 * Limits the work of a press to ten seconds. After that it rejects with `NoResponseError`, and the handler stops.
 *
 * The time starts with this call, or after `ready`, which is for preparations that don't depend on a service. If the
 * same press has already sent another change, pass its start as `pressedAt` (by `performance.now()`).
 */
export function withPressTimeout<T>(
  handlePress: (withinTimeout: WithinTimeout) => Promise<T>,
  pressedAt?: number,
  ready: Promise<unknown> = Promise.resolve(),
): Promise<T> {
  const session = getSession();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = ready.then(
    () =>
      new Promise<never>((_resolve, reject) => {
        const elapsed = pressedAt === undefined ? 0 : performance.now() - pressedAt;
        timer = setTimeout(() => reject(new NoResponseError()), PRESS_TIMEOUT_MS - elapsed);
      }),
  );
  const withinTimeout: WithinTimeout = (work) => session.during(Promise.race([timeout, work]));
  return withinTimeout(handlePress(withinTimeout)).finally(() => clearTimeout(timer));
}
