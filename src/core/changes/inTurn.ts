import { runExclusive } from '@framework/storage/runExclusive';

type Wish = { newer?: Promise<unknown> };

/** The newest wish for each thing, as long as it waits. */
const waiting = new Map<string, Wish>();

/**
 * One change of a thing at a time, and the last wish wins: a change that still waits when a newer one comes is never
 * made, and whoever asked for it gets the newer one's outcome.
 *
 * Things that are kept in one record can share a `line`: their changes, and what `runExclusive` runs under that name,
 * follow one another in the order in which they were asked for. What adds to a thing, rather than set it, must not be
 * left out: it goes to `runExclusive`.
 */
export function inTurn<T>(thing: string, change: () => Promise<T>, line = thing): Promise<T> {
  const wish: Wish = {};
  const older = waiting.get(thing);
  waiting.set(thing, wish);
  const made = runExclusive(line, async () => {
    if (wish.newer) return undefined;
    waiting.delete(thing);
    return { outcome: await change() };
  });
  // All changes of a thing have outcomes of one kind.
  const outcome = made.then((result) => (result ? result.outcome : (wish.newer as Promise<T>)));
  if (older) older.newer = outcome;
  return outcome;
}
