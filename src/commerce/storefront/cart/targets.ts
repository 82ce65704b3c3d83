import { perSession } from '@/core/session/session';
import { getCachedBag, getLastLines, invalidateAndCatchUp } from './bagCache';
import { type BagLine, type BagRecord, type Goods, getGoodsKey, readLines } from './bagLines';

/**
 * How many pieces of each line the shopper wants: its target. The pending changes count from the quantity `before` them. With 1
 * shirt in the bag:
 *
 *   what happens                function          before   changes   the target
 *   2 more are pressed          addChange         1        add 2     3
 *   … and the bag has them      reachTarget       3        none      3
 *   … or there is no answer     leaveUnanswered   1 to 3   none      what the bag has, 1 at least and 3 at most
 *   and 2 more pressed again    addChange         1        add 2     3, since these are the same shirts
 *
 * A late request may change a line after its last press. So a line is in doubt from each request for it, and from the end of that,
 * until a bag has its target. `findMissedTargets` gives those that the last bag has not: `repairBag` corrects them.
 */

/** A change of a line's quantity, as it was pressed. */
export type QuantityChange =
  /**
   * "Add to Bag". After "There is no answer", the next addition with the same key means the same pieces: it adds none to a line that
   * has `enough`.
   */
  | { kind: 'add'; pieces: number; retryKey: string; enough?: number }
  /** "+", "−" and "Remove". The quantity holds only for the bag in which it was set. */
  | { kind: 'set'; pieces: number };

type Range = { least: number; most: number };

export type Target = {
  readonly key: string;
  /** The contents of the line, which may not be in the bag yet, or not any more. */
  goods: Goods;
  /** The pending changes, the newest last. */
  changes: readonly QuantityChange[];
  /** The quantities that are right without the pending changes. If it is missing, that of the next bag is. */
  before?: Range;
  /** How many requests for the line have not ended. */
  openRequests: number;
  /** The last addition, if it got no answer: its key, and the quantity that the line has if it is made. */
  unanswered?: { retryKey: string; enough: number };
};

const getState = perSession(() => ({
  /** The bag to which the targets belong. */
  bagId: undefined as string | undefined,
  targets: new Map<string, Target>(),
}));

const getTargets = (): Target[] => [...getState().targets.values()];

/** Gives the target of a line; a new one if nobody has changed it yet. */
export function getTarget({ attributes, merchandiseId }: Goods, lineId?: string): Target {
  const { targets } = getState();
  const goods = { attributes, merchandiseId };
  const goodsKey = getGoodsKey(goods);
  const inBag = getLastLines().filter((line) => getGoodsKey(line) === goodsKey);
  // Two lines of an older bag may differ in nothing but their proofs: their ids are their keys.
  const key = inBag.length > 1 ? (lineId ?? inBag[0]?.id ?? '') : goodsKey;
  const target = targets.get(key) ?? { changes: [], goods, key, openRequests: 0 };
  target.goods = goods;
  targets.set(key, target);
  return target;
}

export const findLine = (cart: BagRecord | undefined, { key }: Target): BagLine | undefined =>
  readLines(cart).find((line) => line.id === key || getGoodsKey(line) === key);

export const countPieces = (cart: BagRecord | undefined, target: Target): number =>
  findLine(cart, target)?.quantity ?? 0;

const exactly = (pieces: number): Range => ({ least: pieces, most: pieces });

function applyChange(quantity: number, change: QuantityChange): number {
  if (change.kind === 'set') return change.pieces;
  const { enough = Infinity, pieces } = change;
  return quantity < enough ? quantity + pieces : quantity;
}

/** Gives the quantity before the pending changes: the bag's, without what late requests have changed. */
function countBefore(cart: BagRecord | undefined, target: Target): number {
  const pieces = countPieces(cart, target);
  const { least, most } = target.before ?? exactly(pieces);
  return Math.min(Math.max(pieces, least), most);
}

/** How many pieces of a line the shopper wants in a bag. */
export const getQuantity = (cart: BagRecord | undefined, target: Target): number =>
  target.changes.reduce(applyChange, countBefore(cart, target));

export const isReached = (cart: BagRecord | undefined, target: Target): boolean =>
  countPieces(cart, target) === getQuantity(cart, target);

/** Ends all changes of a line: the bag has its target. Only a late request may still change that. */
export function reachTarget(target: Target, pieces: number): void {
  target.before = target.openRequests ? exactly(pieces) : undefined;
  target.changes = [];
  target.unanswered = undefined;
}

export function addChange(target: Target, change: QuantityChange): void {
  const { changes, unanswered } = target;
  if (change.kind === 'add' && change.retryKey === unanswered?.retryKey) change.enough = unanswered.enough;
  target.unanswered = undefined;
  target.changes = [...changes, change];
  const cart = getCachedBag();
  if (cart) target.before = exactly(countBefore(cart, target));
}

/** Takes back a change that was not made. */
export function dropChange(target: Target, change: QuantityChange): void {
  target.changes = target.changes.filter((other) => other !== change);
}

/** Ends the wait for a change that the shop may still make. */
export function leaveUnanswered(target: Target, change: QuantityChange): void {
  dropChange(target, change);
  if (!target.before) return;
  const { least } = target.before;
  const after = applyChange(least, change);
  // Others go on without it: its pieces aren't added with theirs, and what it may have taken out isn't put back.
  if (target.changes.length) target.before = exactly(Math.min(least, after));
  else {
    target.before = { least: Math.min(least, after), most: Math.max(least, after) };
    if (change.kind === 'add') target.unanswered = { enough: after, retryKey: change.retryKey };
  }
}

/** Compares the targets with a bag. In another one than before, additions are counted anew, and no set quantity holds. */
export function compareTargets(cart: BagRecord | undefined): void {
  const state = getState();
  const isOtherBag = state.bagId !== cart?.id;
  state.bagId = cart?.id;
  for (const target of getTargets()) {
    if (isOtherBag) {
      target.before = undefined;
      target.changes = target.changes.filter(({ kind }) => kind === 'add');
      target.unanswered = undefined;
    }
    if (target.changes.length) target.before = exactly(countBefore(cart, target));
    else if (target.openRequests) target.before ??= exactly(countPieces(cart, target));
    else if (isReached(cart, target)) target.before = undefined;
  }
}

/** Takes a new bag for the one to which the targets belong, unless they have another one by now. */
export function adoptNewBag({ id }: BagRecord): boolean {
  const state = getState();
  if (state.bagId) return false;
  state.bagId = id;
  return true;
}

/** Gives the lines of a bag that late requests have changed. */
export function findMissedTargets(cart: BagRecord | undefined): Target[] {
  compareTargets(cart);
  return getTargets().filter((target) => !target.changes.length && !isReached(cart, target));
}

/**
 * Follows a change in another tab, which names the variants that it has changed. Their lines count from the next bag. Only what
 * this tab has asked for itself, and not got yet, still counts from before.
 */
export function followOtherTab(variantIds: readonly string[]): void {
  for (const target of getTargets()) {
    const isOwn = target.openRequests > 0 && target.changes.length > 0;
    if (!isOwn && variantIds.includes(target.goods.merchandiseId)) target.before = undefined;
  }
  invalidateAndCatchUp();
}

/** Takes the targets from the bag that the shopper sees as the checkout opens. What lands later is taken out again. */
export function adoptBagAsTargets(cart: BagRecord): void {
  for (const target of getTargets())
    if (!target.changes.length) reachTarget(target, countPieces(cart, target));
}

/** Notes that a line has sold out: only "Add to Bag" asks for it again. */
export function noteSoldOut(line: BagLine): void {
  const target = getTarget(line, line.id);
  if (target.changes.every(({ kind }) => kind === 'set')) reachTarget(target, 0);
}
