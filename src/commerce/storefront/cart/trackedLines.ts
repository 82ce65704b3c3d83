import { perSession } from '@/core/session/session';
import { getLastLines, invalidateAndCatchUp } from './bagCache';
import { type BagLine, type BagRecord, type Goods, getGoodsKey, readLines } from './bagLines';
import type { LineChange, LineTask } from './tasks';

/**
 * The lines that the shopper has changed, and how many pieces they want of each. For example, they press for 2 shirts:
 *
 *   what happens                           tasks   openRequests   expected   the shopper wants (`getWanted`)
 *   nothing yet                            none    0              anything   whatever the bag has
 *   it is pressed (`addTask`)              add 2   0              anything   2 more than the bag has
 *   it is sent, but the answer is late     add 2   1              0          2
 *   so it is sent once more                add 2   2              0          2
 *   a bag has 2 (`settleTasks`)            none    1              2          2, though the late request may add 2 more
 *   then a bag has 4                       none    0              2          2, so `repairBag` takes out 2
 *   and then a bag has 2                   none    0              anything   whatever the next bag has
 *
 * `settleTasks` sets what is expected from each bag that comes (`updateExpected`). If there is no answer in ten seconds
 * (`giveUp`), 0 to 2 are expected: the shirts may still come, but only once.
 */

type Range = { least: number; most: number };

export type TrackedLine = {
  readonly key: string;
  /** The contents of the line, which may not be in the bag yet, or not any more. */
  goods: Goods;
  /** The pending tasks for the line, the newest last. */
  tasks: readonly LineTask[];
  /** The quantities that the line may have without the pending tasks; any, if this is missing. */
  expected?: Range;
  /** How many requests for the line may still reach the shop. */
  openRequests: number;
  /** The last addition, if it got no answer: the same one again brings the line to `atMost` so many. */
  unanswered?: { atMost: number; repeatKey: string };
};

const getState = perSession(() => ({
  /** The bag to which the lines belong. */
  bagId: undefined as string | undefined,
  lines: new Map<string, TrackedLine>(),
}));

export const getTrackedLines = (): TrackedLine[] => [...getState().lines.values()];

/** Gives what is known of a line, and tracks it from now on. */
export function trackLine({ attributes, merchandiseId }: Goods, lineId?: string): TrackedLine {
  const { lines } = getState();
  const goods = { attributes, merchandiseId };
  const goodsKey = getGoodsKey(goods);
  const inBag = getLastLines().filter((line) => getGoodsKey(line) === goodsKey);
  // Two lines of an older bag may differ in nothing but their proofs: their ids are their keys.
  const key = inBag.length > 1 ? (lineId ?? inBag[0]?.id ?? '') : goodsKey;
  const line = lines.get(key) ?? { goods, key, openRequests: 0, tasks: [] };
  // An open request may still bring the goods with their former proof.
  if (!line.openRequests) line.goods = goods;
  lines.set(key, line);
  return line;
}

export const findLine = (cart: BagRecord | undefined, { key }: TrackedLine): BagLine | undefined =>
  readLines(cart).find((line) => line.id === key || getGoodsKey(line) === key);

export const countPieces = (cart: BagRecord | undefined, line: TrackedLine): number =>
  findLine(cart, line)?.quantity ?? 0;

const exactly = (pieces: number): Range => ({ least: pieces, most: pieces });

function applyChange(quantity: number, change: LineChange): number {
  if (change.kind === 'repair') return quantity;
  if (change.kind === 'set') return change.quantity;
  const { atMost = Infinity, pieces } = change;
  return Math.max(quantity, Math.min(quantity + pieces, atMost));
}

/** The quantity without the pending tasks: of several that are expected, the nearest to the bag's. */
function getExpected(cart: BagRecord | undefined, line: TrackedLine): number {
  const pieces = countPieces(cart, line);
  const { least, most } = line.expected ?? exactly(pieces);
  return Math.min(Math.max(pieces, least), most);
}

/** The quantities to which the pending tasks bring a line, one after the other. The first one is that without them. */
export function getSteps(cart: BagRecord | undefined, line: TrackedLine): number[] {
  let quantity = getExpected(cart, line);
  const after = line.tasks.map(({ change }) => {
    quantity = applyChange(quantity, change);
    return quantity;
  });
  return [getExpected(cart, line), ...after];
}

/** How many pieces of a line the shopper wants in a bag. */
export const getWanted = (cart: BagRecord | undefined, line: TrackedLine): number =>
  getSteps(cart, line).at(-1) ?? 0;

/** Accepts whatever the next bag has of a line. */
export function expectAnything(line: TrackedLine): void {
  line.expected = undefined;
}

/** Adds a task to those of its line. The same addition after "There is no answer" means the same pieces. */
export function addToLine(task: LineTask): void {
  const { change, line } = task;
  const { unanswered } = line;
  if (change.kind === 'add' && change.repeatKey === unanswered?.repeatKey) {
    change.atMost = unanswered.atMost;
  }
  if (change.kind !== 'repair') line.unanswered = undefined;
  line.tasks = [...line.tasks, task];
}

/**
 * Notes that a task has ended without an answer: the shop may still make its change. With 1 shirt in the bag, and 2 more that have
 * got no answer, 1 to 3 are right. If another task for the line goes on, it counts from 1: the 2 aren't added with its own.
 */
export function leaveUnanswered(line: TrackedLine, change: LineChange): void {
  // If nothing is known of the line, the shop was never asked.
  if (!line.expected || change.kind === 'repair') return;
  const before = line.expected.least;
  const after = applyChange(before, change);
  const least = Math.min(before, after);
  if (line.tasks.length) {
    line.expected = exactly(least);
    return;
  }
  line.expected = { least, most: Math.max(before, after) };
  if (change.kind === 'add') line.unanswered = { atMost: after, repeatKey: change.repeatKey };
}

/** Whether the lines belong to another bag, or to none. */
export const isOtherBag = (cart: BagRecord | undefined): boolean => getState().bagId !== cart?.id;

/** Has the lines belong to another bag, of which nothing is known yet. */
export function resetLines(cart: BagRecord | undefined): void {
  getState().bagId = cart?.id;
  for (const line of getTrackedLines()) {
    expectAnything(line);
    line.unanswered = undefined;
  }
}

/** Has the lines belong to a bag that was made for them; not if they have another one by now. */
export function bindToNewBag({ id }: BagRecord): boolean {
  const state = getState();
  if (state.bagId) return false;
  state.bagId = id;
  return true;
}

const isAsExpected = (cart: BagRecord | undefined, line: TrackedLine): boolean =>
  countPieces(cart, line) === getExpected(cart, line);

/**
 * Sets what is expected of each line, after a bag has come. With pending tasks, these count from the same quantity as before. With
 * open requests, the line is to stay as it is. Otherwise anything may come next, once the line is as expected.
 */
export function updateExpected(cart: BagRecord | undefined): void {
  for (const line of getTrackedLines()) {
    if (line.tasks.length || (line.openRequests && !line.expected)) {
      line.expected = exactly(getExpected(cart, line));
    } else if (!line.openRequests && isAsExpected(cart, line)) expectAnything(line);
  }
}

/** Gives the lines of a bag that late requests have changed, also those that are being repaired. */
export const findWrongLines = (cart: BagRecord | undefined): TrackedLine[] =>
  getTrackedLines().filter(
    (line) => line.tasks.every(({ change }) => change.kind === 'repair') && !isAsExpected(cart, line),
  );

/**
 * Follows a change in another tab, which names the variants that it has changed. Their lines count from the next bag. Only what
 * this tab has asked for itself, and not got yet, still counts from before.
 */
export function followOtherTab(variantIds: readonly string[]): void {
  for (const line of getTrackedLines()) {
    const isOwn = line.tasks.some(({ change, isSent }) => isSent && change.kind !== 'repair');
    if (!isOwn && variantIds.includes(line.goods.merchandiseId)) expectAnything(line);
  }
  invalidateAndCatchUp();
}

/** Notes that the shopper sees this bag as the checkout opens. What lands later is taken out again. */
export function noteCheckoutBag(cart: BagRecord): void {
  for (const line of getTrackedLines()) {
    if (line.expected && !line.tasks.length) line.expected = exactly(countPieces(cart, line));
  }
}

/** After a line has sold out, only a new press asks for it again. A "+" that was sent counts as done: a notice tells the shopper. */
export function stopAskingFor(soldOut: BagLine): void {
  const line = trackLine(soldOut, soldOut.id);
  expectAnything(line);
  for (const task of line.tasks) {
    if (task.isSent && task.change.kind === 'set') task.change = { kind: 'set', quantity: 0 };
  }
}
