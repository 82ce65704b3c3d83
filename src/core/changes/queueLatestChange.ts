import { type InTime, queueChange } from './queueChange';

type QueuedChange = { newer?: Promise<unknown> };

/** The newest waiting change of each thing. */
const waiting = new Map<string, QueuedChange>();

type Place = {
  /** Things that are kept in one record share a line: their changes follow one another in the order of the presses. */
  queue?: string;
  ready?: Promise<unknown>;
  pressedAt?: number;
};

/**
 * Makes one change of a thing at a time, and the last wish wins: a waiting change that is overtaken by a newer one is
 * never made, and its caller gets the newer one's outcome. Additions must not be left out, so they go to `takeTurn`.
 */
export function queueLatestChange<T>(
  thing: string,
  change: (inTime: InTime) => Promise<T>,
  { queue = thing, pressedAt, ready }: Place = {},
): Promise<T> {
  const wish: QueuedChange = {};
  const older = waiting.get(thing);
  waiting.set(thing, wish);
  const made = queueChange(
    queue,
    async (inTime) => {
      if (wish.newer) return undefined;
      waiting.delete(thing);
      return { outcome: await change(inTime) };
    },
    ready,
    pressedAt,
  );
  // All changes of one thing have the same type of outcome.
  const follow = () => wish.newer as Promise<T>;
  const outcome = made.then(
    (result) => (result ? result.outcome : follow()),
    (error) => {
      if (wish.newer) return follow();
      throw error;
    },
  );
  if (older) older.newer = outcome;
  return outcome;
}
