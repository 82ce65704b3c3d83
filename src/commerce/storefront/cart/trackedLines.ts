import { perSession } from '@/core/session/session';
import { getLastLines, invalidateAndCatchUp } from './bagCache';
import { type BagLine, type BagRecord, type Goods, getGoodsKey, readLines } from './bagLines';
import type { LineChange, LineTask } from './tasks';

/**
 * The lines that the shopper has changed, and how many pieces they want of each. With 1 shirt in the bag, they press for 2 more:
 *
 *   what happens                             tasks   openRequests   rightQuantities   the shopper wants (`getWanted`)
 *   nothing yet                              none    0              missing           whatever the bag has
 *   it is pressed (`addTask`)                add 2   0              missing           2 more than the bag has
 *   it is sent, but the answer is late       add 2   1              1                 3
 *   so it is sent once more                  add 2   2              1                 3
 *   a bag has 3 (`settleTasks`)              none    1              3                 3, though the late request may add 2 more
 *   then a bag has 5                         none    0              3                 3, so `repairBag` takes out 2
 *   and then a bag has 3                     none    0              missing           whatever the next bag has
 *
 * `settleTasks` keeps the right quantity of each bag that comes (`keepQuantities`). If there is no answer in ten seconds
 * (`giveUp`), 1 to 3 are right: the shirts may still come, but only once.
 */

type Range = { least: number; most: number };

export type TrackedLine = {
  readonly key: string;
  /** The contents of the line, which may not be in the bag yet, or not any more. */
  goods: Goods;
  /** The pending tasks for the line, the newest last. */
  tasks: readonly LineTask[];
  /** What the line may have without the pending tasks. If this is missing, whatever the next bag has is right. */
  rightQuantities?: Range;
  /** How many requests for the line may still reach the shop. */
  openRequests: number;
  /** The last addition, if it got no answer: its key, and the quantity that the line has without it. */
  unanswered?: { repeatKey: string; without: number };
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
  if (change.kind === 'set') return change.pieces;
  const { atMost = Infinity, pieces } = change;
  return Math.max(quantity, Math.min(quantity + pieces, atMost));
}

/** The quantity without the pending tasks: of several that are right, the nearest to the bag's. */
function getRightQuantity(cart: BagRecord | undefined, line: TrackedLine): number {
  const pieces = countPieces(cart, line);
  const { least, most } = line.rightQuantities ?? exactly(pieces);
  return Math.min(Math.max(pieces, least), most);
}

/** How many pieces of a line the shopper wants in a bag. */
export const getWanted = (cart: BagRecord | undefined, line: TrackedLine): number =>
  line.tasks.reduce((quantity, { change }) => applyChange(quantity, change), getRightQuantity(cart, line));

/** Has whatever the next bag has of a line be right. */
export function forgetRightQuantities(line: TrackedLine): void {
  line.rightQuantities = undefined;
}

/** Adds a task to those of its line. The same addition after "There is no answer" means the same pieces. */
export function addToLine(task: LineTask): void {
  const { change, line } = task;
  const { unanswered } = line;
  if (change.kind === 'add' && change.repeatKey === unanswered?.repeatKey) {
    change.atMost = unanswered.without + change.pieces;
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
  if (!line.rightQuantities || change.kind === 'repair') return;
  const before = line.rightQuantities.least;
  const after = applyChange(before, change);
  const least = Math.min(before, after);
  line.rightQuantities = line.tasks.length ? exactly(least) : { least, most: Math.max(before, after) };
  if (change.kind === 'add' && !line.tasks.length) {
    line.unanswered = {
      repeatKey: change.repeatKey,
      without: (change.atMost ?? after) - change.pieces,
    };
  }
}

/** Gives the tasks for a line whose changes a bag has: after two quick ones on "+", it may have only the first. */
export function findMadeTasks(cart: BagRecord | undefined, line: TrackedLine): readonly LineTask[] {
  const pieces = countPieces(cart, line);
  let quantity = getRightQuantity(cart, line);
  let made = 0;
  for (const [place, { change }] of line.tasks.entries()) {
    quantity = applyChange(quantity, change);
    if (quantity === pieces) made = place + 1;
  }
  return line.tasks.slice(0, made);
}

/** Whether the lines belong to another bag, or to none. */
export const isOtherBag = (cart: BagRecord | undefined): boolean => getState().bagId !== cart?.id;

/** Has the lines belong to another bag, of which nothing is known yet. */
export function resetLines(cart: BagRecord | undefined): void {
  getState().bagId = cart?.id;
  for (const line of getTrackedLines()) {
    forgetRightQuantities(line);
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

const isRight = (cart: BagRecord | undefined, line: TrackedLine): boolean =>
  countPieces(cart, line) === getRightQuantity(cart, line);

/** Keeps what a bag has: pending tasks count from it, and a late request may add to it. */
export function keepQuantities(cart: BagRecord | undefined): void {
  for (const line of getTrackedLines()) {
    if (line.tasks.length || (line.openRequests && !line.rightQuantities))
      line.rightQuantities = exactly(getRightQuantity(cart, line));
    else if (!line.openRequests && isRight(cart, line)) forgetRightQuantities(line);
  }
}

/** Gives the lines of a bag that late requests have changed, also those that are being repaired. */
export const findWrongLines = (cart: BagRecord | undefined): TrackedLine[] =>
  getTrackedLines().filter(
    (line) => line.tasks.every(({ change }) => change.kind === 'repair') && !isRight(cart, line),
  );

/**
 * Follows a change in another tab, which names the variants that it has changed. Their lines count from the next bag. Only what
 * this tab has asked for itself, and not got yet, still counts from before.
 */
export function followOtherTab(variantIds: readonly string[]): void {
  for (const line of getTrackedLines()) {
    const isOwn = line.tasks.some(({ change, isSent }) => isSent && change.kind !== 'repair');
    if (!isOwn && variantIds.includes(line.goods.merchandiseId)) forgetRightQuantities(line);
  }
  invalidateAndCatchUp();
}

/** Notes that the shopper sees this bag as the checkout opens. What lands later is taken out again. */
export function noteCheckoutBag(cart: BagRecord): void {
  for (const line of getTrackedLines()) {
    if (line.rightQuantities && !line.tasks.length) line.rightQuantities = exactly(countPieces(cart, line));
  }
}

/** After a line has sold out, only a new press asks for it again. */
export function stopAskingFor(soldOut: BagLine): void {
  const line = trackLine(soldOut, soldOut.id);
  forgetRightQuantities(line);
  for (const task of line.tasks) {
    if (task.isSent && task.change.kind === 'set') task.change = { kind: 'set', pieces: 0 };
  }
}
