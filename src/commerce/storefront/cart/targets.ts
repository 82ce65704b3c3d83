import { perSession } from '@/core/session/session';
import { getCachedBag, getLastLines, invalidateAndCatchUp } from './bagCache';
import { type BagLine, type BagRecord, type Goods, getGoodsKey, readLines } from './bagLines';

/**
 * How many pieces of each line the shopper wants: its target. That is the quantity `before` the pending changes, changed by each
 * of them. With 1 shirt in the bag:
 *
 *   what happens                function          before   changes   unanswered   the target
 *                                                 1        none                   1
 *   2 more are pressed          addChange         1        add 2                  3
 *   … and the bag has them      setTarget         3        none                   3
 *   … or there is no answer     leaveUnanswered   3        none      1 before     3, since the shirts may still come
 *   and 2 more pressed again    addChange         1        add 2                  3, since these are the same shirts
 *
 * A request may reach the shop after its press has ended. Then the line `needsCheck`: `checkTargets` compares it with the next bag
 * that is read, and `repairBag` brings it back to its target.
 */

/** A change of a line's quantity, as it was pressed. */
export type QuantityChange =
  /** "Add to Bag". After "There is no answer", the next addition with the same key means the same pieces. */
  | { kind: 'add'; pieces: number; retryKey: string }
  /** "+", "−" and "Remove". The quantity holds only for the bag in which it was set. */
  | { kind: 'set'; pieces: number }
  /** A repair, without a press: the line is brought back to its target, which a late request has missed. */
  | { kind: 'repair' };

export type Target = {
  readonly key: string;
  /** The contents of the line, which may not be in the bag yet, or not any more. */
  goods: Goods;
  /** If it is missing, the quantity in the next bag counts. */
  before?: number;
  /** The pending changes, the newest last. */
  changes: readonly QuantityChange[];
  /** The last change, if it got no answer: the shop may still make it. */
  unanswered?: { before: number; retryKey?: string };
  /** Whether the shop was asked for any of the changes. */
  isRequested: boolean;
  /** Whether a request may have changed the line after its press. */
  needsCheck: boolean;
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
  const target = targets.get(key) ?? { changes: [], goods, isRequested: false, key, needsCheck: false };
  target.goods = goods;
  targets.set(key, target);
  return target;
}

export const findLine = (cart: BagRecord | undefined, { key }: Target): BagLine | undefined =>
  readLines(cart).find((line) => line.id === key || getGoodsKey(line) === key);

export const countPieces = (cart: BagRecord | undefined, target: Target): number =>
  findLine(cart, target)?.quantity ?? 0;

function applyChange(quantity: number, change: QuantityChange): number {
  if (change.kind === 'add') return quantity + change.pieces;
  return change.kind === 'set' ? change.pieces : quantity;
}

/** How many pieces the shopper wants. A bag was compared before (`compareTargets`). */
export const getQuantity = ({ before = 0, changes }: Target): number => changes.reduce(applyChange, before);

/** Gives a line a new target, which a bag has. Nothing that was pressed before matters any more. */
export function setTarget(target: Target, quantity: number): void {
  target.before = quantity;
  target.changes = [];
  target.unanswered = undefined;
  target.needsCheck = false;
}

export function addChange(target: Target, change: QuantityChange): void {
  if (change.kind !== 'repair') {
    if (!target.changes.length) target.isRequested = false;
    target.before = isRetry(target, change) ? countBeforeRetry(target, change.pieces) : countBefore(target);
    target.unanswered = undefined;
  }
  target.changes = [...target.changes, change];
}

/** Gives the quantity from which a new change counts. */
function countBefore(target: Target): number | undefined {
  const { before, changes, needsCheck, unanswered } = target;
  // Late pieces in the bag don't count: they will be taken out.
  const hasLatePieces = needsCheck && !unanswered;
  if (changes.length || hasLatePieces) return before;
  const cart = getCachedBag();
  return cart && countPieces(cart, target);
}

const isRetry = (
  { unanswered }: Target,
  change: QuantityChange,
): change is Extract<QuantityChange, { kind: 'add' }> =>
  change.kind === 'add' && change.retryKey === unanswered?.retryKey;

/**
 * The same pieces count once. With 1 shirt and 2 more without an answer, 3 are expected, so that "2 more" counts from 1 again. But if
 * another tab has removed them, and there are 0, it counts from there.
 */
function countBeforeRetry({ before, unanswered }: Target, pieces: number): number {
  const expected = (unanswered?.before ?? 0) + pieces;
  const there = before ?? expected;
  return there < expected ? there : there - pieces;
}

/** Takes back a change that was not made, or one of a press that has ended. */
export function dropChange(target: Target, change: QuantityChange): void {
  target.changes = target.changes.filter((other) => other !== change);
  target.needsCheck ||= target.isRequested && change.kind !== 'repair';
}

/** Ends the wait for a change that the shop may still make. */
export function leaveUnanswered(target: Target, change: QuantityChange): void {
  const { before, changes } = target;
  const place = changes.indexOf(change);
  // Without a bag to compare, the shop was never asked.
  if (before === undefined || place < 0 || change.kind === 'repair') {
    dropChange(target, change);
    return;
  }
  const former = changes.slice(0, place).reduce(applyChange, before);
  const quantity = applyChange(former, change);
  if (changes.length === 1) {
    setTarget(target, quantity);
    target.unanswered = { before, ...(change.kind === 'add' && { retryKey: change.retryKey }) };
  } else if (quantity < former) {
    // The other changes go on from there: what this one may have taken out isn't put back.
    target.before = quantity;
    target.changes = changes.slice(place + 1);
  } else dropChange(target, change);
  target.needsCheck = target.isRequested;
}

/** Notes that a request for a line has ended. If nobody waits for that any more, it has ended late. */
export function noteRequestEnd(target: Target): void {
  if (!target.changes.length) target.needsCheck = true;
}

/** Lets the targets count from a bag. In another one than before, additions are counted anew, and no set quantity holds. */
export function compareTargets(cart: BagRecord | undefined): void {
  const state = getState();
  const isSameBag = state.bagId === cart?.id;
  state.bagId = cart?.id;
  for (const target of getTargets()) {
    if (!isSameBag) {
      target.before = undefined;
      target.changes = target.changes.filter(({ kind }) => kind === 'add');
      target.unanswered = undefined;
    }
    target.before ??= countPieces(cart, target);
  }
}

/** Takes a new bag for the one to which the targets belong, unless they have another one by now. */
export function adoptNewBag({ id }: BagRecord): boolean {
  const state = getState();
  if (state.bagId) return false;
  state.bagId = id;
  return true;
}

const isRepair = ({ kind }: QuantityChange): boolean => kind === 'repair';

/** Whether late requests have left lines to be compared with the bag. */
export const hasUncheckedLines = (): boolean => getTargets().some(({ needsCheck }) => needsCheck);

/**
 * Checks the lines that late requests may have changed, and gives those to be repaired. Too many pieces are taken out. Missing ones
 * come back only if the shopper was told that the last change is done.
 */
export function checkTargets(cart: BagRecord): Target[] {
  compareTargets(cart);
  const unchecked = getTargets().filter(({ changes, needsCheck }) => needsCheck && changes.every(isRepair));
  for (const target of unchecked) {
    const pieces = countPieces(cart, target);
    const quantity = getQuantity(target);
    // After "There is no answer", the quantity before the last change is right, too.
    const most = Math.max(quantity, target.unanswered?.before ?? 0);
    target.needsCheck = pieces > most || (pieces < quantity && !target.unanswered);
  }
  return unchecked.filter(({ needsCheck }) => needsCheck);
}

/**
 * Follows a change in another tab, which names the variants that it has changed. Their lines count from the next bag. Only what
 * this tab has asked for itself, and not got yet, still counts from before.
 */
export function followOtherTab(variantIds: readonly string[]): void {
  for (const target of getTargets()) {
    const isOwn = target.isRequested && !target.changes.every(isRepair);
    if (!isOwn && variantIds.includes(target.goods.merchandiseId)) target.before = undefined;
  }
  invalidateAndCatchUp();
}

/** Takes the targets from the bag that the shopper sees as the checkout opens. What lands later is taken out again. */
export function adoptBagAsTargets(cart: BagRecord): void {
  for (const target of getTargets()) if (!target.changes.length) setTarget(target, countPieces(cart, target));
}

/** Notes that a line has sold out: it must not be put back. */
export function noteSoldOut(line: BagLine): void {
  const target = getTarget(line, line.id);
  if (!target.changes.length) setTarget(target, 0);
}
