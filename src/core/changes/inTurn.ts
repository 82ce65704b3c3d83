import { type InTime, takeTurn } from './takeTurn';

type Wish = { newer?: Promise<unknown> };

/** The newest wish for each thing, as long as it waits. */
const waiting = new Map<string, Wish>();

type Place = {
  /** Things that are kept in one record share a line: their changes follow one another in the order of the presses. */
  line?: string;
  ready?: Promise<unknown>;
};

/**
 * One change of a thing at a time, and the last wish wins: a change that still waits when a newer one comes is never
 * made, and whoever asked for it gets the newer one's outcome. What adds to a thing, rather than set it, must not be left
 * out: it goes to `takeTurn`.
 */
export function inTurn<T>(
  thing: string,
  change: (inTime: InTime) => Promise<T>,
  { line = thing, ready }: Place = {},
): Promise<T> {
  const wish: Wish = {};
  const older = waiting.get(thing);
  waiting.set(thing, wish);
  const made = takeTurn(
    line,
    async (inTime) => {
      if (wish.newer) return undefined;
      waiting.delete(thing);
      return { outcome: await change(inTime) };
    },
    ready,
  );
  const follow = () => wish.newer as Promise<T>;
  // All changes of a thing have outcomes of one kind.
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
