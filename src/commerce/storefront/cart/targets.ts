import { perSession } from '@/core/session/session';
import { getLastLines, invalidateAndCatchUp } from './bagCache';
import { type BagLine, type BagRecord, type Goods, getGoodsKey, readLines } from './bagLines';
import type { LineChange, LineTask } from './tasks';

/**
 * How many pieces of each line the shopper wants: its target. With 1 shirt in the bag:
 *
 *   what happens               function       tasks   expected   the target
 *                                             none    any        whatever the bag has
 *   2 more are pressed         addTask        add 2   any        2 more than the bag has
 *   … and are being sent       settleTasks    add 2   1          3: the tasks count from what is expected without them
 *   … and a bag has 3          settleTasks    none    any        whatever the bag has
 *   … or there is no answer    giveUp         none    1 to 3     any of these: the shirts may still come, but once
 *
 * While a request is open, it may reach the shop late, and add the shirts twice. So as long as a line has open requests, only the
 * quantity that a bag had last is expected. `repairBag` corrects the lines that have another one (`findMissedTargets`).
 */

type Range = { least: number; most: number };

export type Target = {
  readonly key: string;
  /** The contents of the line, which may not be in the bag yet, or not any more. */
  goods: Goods;
  /** The pending tasks for the line, the newest last. */
  tasks: readonly LineTask[];
  /** The quantities that are right without the pending tasks; if it is missing, whatever the next bag has. */
  expected?: Range;
  /** How many requests for the line have not ended. */
  openRequests: number;
  /** The last addition, if it got no answer: its key, and the quantity that the line has if it is made. */
  unanswered?: { retryKey: string; before: number };
};

const getState = perSession(() => ({
  /** The bag to which the targets belong. */
  bagId: undefined as string | undefined,
  targets: new Map<string, Target>(),
}));

export const getTargets = (): Target[] => [...getState().targets.values()];

/** Gives the target of a line; a new one if nobody has changed it yet. */
export function getTarget({ attributes, merchandiseId }: Goods, lineId?: string): Target {
  const { targets } = getState();
  const goods = { attributes, merchandiseId };
  const goodsKey = getGoodsKey(goods);
  const inBag = getLastLines().filter((line) => getGoodsKey(line) === goodsKey);
  // Two lines of an older bag may differ in nothing but their proofs: their ids are their keys.
  const key = inBag.length > 1 ? (lineId ?? inBag[0]?.id ?? '') : goodsKey;
  const target = targets.get(key) ?? { goods, key, openRequests: 0, tasks: [] };
  if (!target.openRequests) target.goods = goods;
  targets.set(key, target);
  return target;
}

export const findLine = (cart: BagRecord | undefined, { key }: Target): BagLine | undefined =>
  readLines(cart).find((line) => line.id === key || getGoodsKey(line) === key);

export const countPieces = (cart: BagRecord | undefined, target: Target): number =>
  findLine(cart, target)?.quantity ?? 0;

const exactly = (pieces: number): Range => ({ least: pieces, most: pieces });

function applyChange(quantity: number, change: LineChange): number {
  if (change.kind === 'repair') return quantity;
  if (change.kind === 'set') return change.pieces;
  const { enough = Infinity, pieces } = change;
  return Math.max(quantity, Math.min(quantity + pieces, enough));
}

/** The expected quantity that is nearest to the bag's. */
function countExpected(cart: BagRecord | undefined, target: Target): number {
  const pieces = countPieces(cart, target);
  const { least, most } = target.expected ?? exactly(pieces);
  return Math.min(Math.max(pieces, least), most);
}

/** How many pieces of a line the shopper wants in a bag. */
export const getWanted = (cart: BagRecord | undefined, target: Target): number =>
  target.tasks.reduce((quantity, { change }) => applyChange(quantity, change), countExpected(cart, target));

/** Adds a task to those of its line. The same addition after "There is no answer" means the same pieces. */
export function addToLine(task: LineTask): void {
  const { change, target } = task;
  const { unanswered } = target;
  if (change.kind === 'add' && change.retryKey === unanswered?.retryKey)
    change.enough = unanswered.before + change.pieces;
  if (change.kind !== 'repair') target.unanswered = undefined;
  target.tasks = [...target.tasks, task];
}

/** Notes that a task has ended without an answer: the shop may still make its change. */
export function leaveUnanswered(target: Target, change: LineChange): void {
  // Without a bag to compare, the shop was never asked.
  if (!target.expected || change.kind === 'repair') return;
  const before = target.expected.least;
  const after = applyChange(before, change);
  const least = Math.min(before, after);
  // Other tasks go on without it: its pieces aren't added with theirs, and what it may have taken out isn't put back.
  target.expected = target.tasks.length ? exactly(least) : { least, most: Math.max(before, after) };
  if (change.kind === 'add' && !target.tasks.length) {
    target.unanswered = { before: (change.enough ?? after) - change.pieces, retryKey: change.retryKey };
  }
}

/** Gives the tasks for a line whose changes a bag has: after two quick ones on "+", it may have only the first. */
export function findMadeTasks(cart: BagRecord | undefined, target: Target): readonly LineTask[] {
  const pieces = countPieces(cart, target);
  let quantity = countExpected(cart, target);
  let made = 0;
  for (const [place, { change }] of target.tasks.entries()) {
    quantity = applyChange(quantity, change);
    if (quantity === pieces) made = place + 1;
  }
  return target.tasks.slice(0, made);
}

/** Whether the targets belong to another bag, or to none. */
export const isOtherBag = (cart: BagRecord | undefined): boolean => getState().bagId !== cart?.id;

/** Has the targets belong to another bag, of whose lines nothing is known. */
export function resetTargets(cart: BagRecord | undefined): void {
  getState().bagId = cart?.id;
  for (const target of getTargets()) {
    target.expected = undefined;
    target.unanswered = undefined;
  }
}

/** Has the targets belong to a bag that was made for them; not if they have another one by now. */
export function bindToNewBag({ id }: BagRecord): boolean {
  const state = getState();
  if (state.bagId) return false;
  state.bagId = id;
  return true;
}

/** Keeps what a bag has: pending tasks count from it, and a late request may add to it. */
export function keepExpected(cart: BagRecord | undefined): void {
  for (const target of getTargets()) {
    if (target.tasks.length || (target.openRequests && !target.expected)) {
      target.expected = exactly(countExpected(cart, target));
    } else if (!target.openRequests && isReached(cart, target)) target.expected = undefined;
  }
}

const isReached = (cart: BagRecord | undefined, target: Target): boolean =>
  countPieces(cart, target) === getWanted(cart, target);

/** Gives the lines of a bag that late requests have changed, also those that are being repaired. */
export const findMissedTargets = (cart: BagRecord | undefined): Target[] =>
  getTargets().filter(
    (target) => target.tasks.every(({ change }) => change.kind === 'repair') && !isReached(cart, target),
  );

/**
 * Follows a change in another tab, which names the variants that it has changed. Their lines count from the next bag. Only what
 * this tab has asked for itself, and not got yet, still counts from before.
 */
export function followOtherTab(variantIds: readonly string[]): void {
  for (const target of getTargets()) {
    const isOwn = target.tasks.some(({ change, isSent }) => isSent && change.kind !== 'repair');
    if (!isOwn && variantIds.includes(target.goods.merchandiseId)) target.expected = undefined;
  }
  invalidateAndCatchUp();
}

/** Notes that the shopper sees this bag as the checkout opens. What lands later is taken out again. */
export function noteCheckoutBag(cart: BagRecord): void {
  for (const target of getTargets()) {
    if (target.expected && !target.tasks.length) target.expected = exactly(countPieces(cart, target));
  }
}

/** Notes that a line has sold out: only "Add to Bag" asks for it again. */
export function noteSoldOut(line: BagLine): void {
  const target = getTarget(line, line.id);
  target.expected = undefined;
  for (const task of target.tasks) {
    if (task.change.kind === 'set') task.change = { kind: 'set', pieces: 0 };
  }
}
