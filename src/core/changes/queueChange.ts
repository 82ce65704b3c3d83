import { runExclusive } from '@framework/storage/runExclusive';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { getSession } from '@/core/session/session';
import { NoResponseError } from './NoResponseError';

/** How long a shopper waits for a press, before it fails with `NoResponseError`. */
export const PRESS_TIMEOUT_MS = 10 * ONE_SECOND_IN_MS;

/** Awaits a promise, but rejects when the press times out or the session ends, so that the handler stops. */
export type WithinTimeout = {
  <W>(work: Promise<W>): Promise<W>;
  /** The service's reason, if it has refused the change. The press then fails with it instead of `NoResponseError`. */
  refusal?: unknown;
};

/**
 * Limits the work of a press to ten seconds. After that it rejects with `NoResponseError`, and the handler stops. If the
 * same press has already sent another change, pass its start as `pressedAt` (by `performance.now()`).
 */
export function withPressTimeout<T>(
  handlePress: (withinTimeout: WithinTimeout) => Promise<T>,
  pressedAt = performance.now(),
): Promise<T> {
  const session = getSession();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<never>((_resolve, reject) => {
    const remaining = pressedAt + PRESS_TIMEOUT_MS - performance.now();
    timer = setTimeout(() => reject(withinTimeout.refusal ?? new NoResponseError()), remaining);
  });
  const withinTimeout: WithinTimeout = (work) => session.during(Promise.race([timeout, work]));
  return withinTimeout(handlePress(withinTimeout)).finally(() => clearTimeout(timer));
}

/**
 * Runs the changes of a queue one at a time. The timeout includes the time in the queue. A change that has not started
 * before the timeout or the end of the session is never sent.
 */
export const queueChange = <T>(
  queue: string,
  change: (withinTimeout: WithinTimeout) => Promise<T>,
  pressedAt?: number,
): Promise<T> =>
  withPressTimeout(
    (withinTimeout) =>
      runExclusive(queue, async () => {
        await withinTimeout(Promise.resolve());
        return change(withinTimeout);
      }),
    pressedAt,
  );

type Waiting = { newer?: Promise<unknown> };

/** The last change of each queue that has not started. */
const waiting = new Map<string, Waiting>();

/**
 * Like `queueChange`, but a newer change replaces one that is waiting, whose caller gets the newer outcome. Not for
 * changes that must not be skipped, such as additions.
 */
export function queueLatestChange<T>(
  queue: string,
  change: (withinTimeout: WithinTimeout) => Promise<T>,
  pressedAt?: number,
): Promise<T> {
  const entry: Waiting = {};
  const previous = waiting.get(queue);
  waiting.set(queue, entry);
  const start = async (withinTimeout: WithinTimeout): Promise<T> => {
    if (entry.newer) throw new Error('Replaced by a newer change.');
    waiting.delete(queue);
    return change(withinTimeout);
  };
  const outcome = queueChange(queue, start, pressedAt).catch((error) => {
    if (!entry.newer) throw error;
    // All changes of one queue have the same type of outcome.
    return entry.newer as Promise<T>;
  });
  if (previous) previous.newer = outcome;
  return outcome;
}
