import { perSession } from '@/core/session/session';
import { getLastLines, invalidateAndCatchUp } from './bagCache';
import { type BagLine, type BagRecord, type Goods, getGoodsKey, readLines } from './bagLines';

/**
 * How many pieces of each line the shopper wants: its target. With 1 shirt in the bag:
 *
 *   what happens               function           changes   allowed   the target
 *                                                 none      any       whatever the bag has
 *   2 more are pressed         addChange          add 2     1         3: the changes count from what was allowed before them
 *   … and a bag has 3          compareTargets     none      any       whatever the bag has
 *   … or there is no answer    leaveUnanswered    none      1 to 3    the shirts may still come, but only once
 *
 * While a request is open, it may reach the shop late, and add the shirts twice. So as long as a line has open requests, only the
 * quantity that a bag had last is allowed. `repairBag` corrects the lines that have another one (`findMissedTargets`).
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
  /** The quantities that the line may have without the pending changes. If it is missing, any is right that the next bag has. */
  allowed?: Range;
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

/** The allowed quantity that is nearest to the bag's. */
function countAllowed(cart: BagRecord | undefined, target: Target): number {
  const pieces = countPieces(cart, target);
  const { least, most } = target.allowed ?? exactly(pieces);
  return Math.min(Math.max(pieces, least), most);
}

/** How many pieces of a line the shopper wants in a bag. */
export const getWanted = (cart: BagRecord | undefined, target: Target): number =>
  target.changes.reduce(applyChange, countAllowed(cart, target));

export const isReached = (cart: BagRecord | undefined, target: Target): boolean =>
  countPieces(cart, target) === getWanted(cart, target);

export function addChange(target: Target, change: QuantityChange): void {
  const { changes, unanswered } = target;
  if (change.kind === 'add' && change.retryKey === unanswered?.retryKey) change.enough = unanswered.enough;
  target.unanswered = undefined;
  target.changes = [...changes, change];
}

/** Takes back a change that was not made. */
export function dropChange(target: Target, change: QuantityChange): void {
  target.changes = target.changes.filter((other) => other !== change);
}

/** Ends the wait for a change that the shop may still make. */
export function leaveUnanswered(target: Target, change: QuantityChange): void {
  dropChange(target, change);
  // Without a bag to compare, the shop was never asked.
  if (!target.allowed) return;
  const before = target.allowed.least;
  const after = applyChange(before, change);
  const least = Math.min(before, after);
  // Other changes go on without it: its pieces aren't added with theirs, and what it may have taken out isn't put back.
  target.allowed = target.changes.length ? exactly(least) : { least, most: Math.max(before, after) };
  if (change.kind === 'add' && !target.changes.length) {
    target.unanswered = { enough: after, retryKey: change.retryKey };
  }
}

/** Ends all changes of a line: what the next bag has is right. */
export function adoptNextBag(target: Target): void {
  target.changes = [];
  target.allowed = undefined;
}

/** Counts the pending changes that a bag has: after two quick presses on "+", it may have only the first one. */
function countMade(cart: BagRecord | undefined, target: Target): number {
  const pieces = countPieces(cart, target);
  let quantity = countAllowed(cart, target);
  let made = 0;
  for (const [place, change] of target.changes.entries()) {
    quantity = applyChange(quantity, change);
    if (quantity === pieces) made = place + 1;
  }
  return made;
}

/** Compares the targets with a bag. In another one than before, additions are counted anew, and no set quantity holds. */
export function compareTargets(cart: BagRecord | undefined): void {
  const state = getState();
  const isOtherBag = state.bagId !== cart?.id;
  state.bagId = cart?.id;
  for (const target of getTargets()) {
    if (isOtherBag) {
      target.changes = target.changes.filter(({ kind }) => kind === 'add');
      target.allowed = undefined;
      target.unanswered = undefined;
    }
    const made = countMade(cart, target);
    if (made) {
      target.changes = target.changes.slice(made);
      target.allowed = undefined;
    }
    if (target.changes.length) target.allowed = exactly(countAllowed(cart, target));
    else if (target.openRequests) target.allowed ??= exactly(countPieces(cart, target));
    else if (isReached(cart, target)) target.allowed = undefined;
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
export const findMissedTargets = (cart: BagRecord | undefined): Target[] =>
  getTargets().filter((target) => !target.changes.length && !isReached(cart, target));

/**
 * Follows a change in another tab, which names the variants that it has changed. Their lines count from the next bag. Only what
 * this tab has asked for itself, and not got yet, still counts from before.
 */
export function followOtherTab(variantIds: readonly string[]): void {
  for (const target of getTargets()) {
    const isOwn = target.openRequests > 0 && target.changes.length > 0;
    if (!isOwn && variantIds.includes(target.goods.merchandiseId)) target.allowed = undefined;
  }
  invalidateAndCatchUp();
}

/** Notes that the shopper sees this bag as the checkout opens. What lands later is taken out again. */
export function adoptBagAsTargets(cart: BagRecord): void {
  for (const target of getTargets()) {
    if (target.allowed && !target.changes.length) target.allowed = exactly(countPieces(cart, target));
  }
}

/** Notes that a line has sold out: only "Add to Bag" asks for it again. */
export function noteSoldOut(line: BagLine): void {
  const target = getTarget(line, line.id);
  if (target.changes.every(({ kind }) => kind === 'set')) adoptNextBag(target);
}
