import type { InTime } from './pressTimeout';
import { queueChange } from './queueChange';

type QueuedChange = { newer?: Promise<unknown> };

/** The newest change of each thing that has not started. */
const queued = new Map<string, QueuedChange>();

type Options = {
  /** Things in the same record share a queue: their changes are made in the order of the presses. */
  queue?: string;
  ready?: Promise<unknown>;
  pressedAt?: number;
};

/**
 * Makes one change of a thing at a time, and the latest one wins: a queued change is replaced by a newer one, and its
 * caller gets the newer one's outcome. Additions must not be skipped, so use `queueChange` for them.
 */
export function queueLatestChange<T>(
  thing: string,
  change: (inTime: InTime) => Promise<T>,
  { queue = thing, pressedAt, ready }: Options = {},
): Promise<T> {
  const own: QueuedChange = {};
  const older = queued.get(thing);
  queued.set(thing, own);
  const made = queueChange(
    queue,
    async (inTime) => {
      if (own.newer) return undefined;
      queued.delete(thing);
      return { outcome: await change(inTime) };
    },
    ready,
    pressedAt,
  );
  // All changes of one thing have the same type of outcome.
  const follow = () => own.newer as Promise<T>;
  const outcome = made.then(
    (result) => (result ? result.outcome : follow()),
    (error) => {
      if (own.newer) return follow();
      throw error;
    },
  );
  if (older) older.newer = outcome;
  return outcome;
}
