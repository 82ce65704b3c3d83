import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import type { AttributeInput } from '@framework/storefront-api/schema.generated';
import { ENTRY_CHECKOUT_TOKEN_KEY } from '@/core/constants';
import { perSession } from '@/core/session/session';
import { type BagLine, getCachedLines, invalidateAndCatchUp, readLines } from './bagCache';
import type { ShopifyError } from './ShopifyError';

/** How many pieces of each line the shopper wants. `reconcileBag` makes the shop's bag match. */

type Cart = CartApiObjectFragment;

/** A press of "Add to Bag", "+", "−" or "Remove" that has not ended yet. */
export type Press = {
  /** Gives the line's quantity after this press. */
  change: (before: number) => number;
  /** Only additions have one. After "There is no answer", an addition with the same key means the same pieces. */
  additionKey?: string;
  /** Set if nobody has pressed: the line is brought back to its target, which a late request has missed. */
  isRepair?: boolean;
  refusal?: ShopifyError;
  target: LineTarget;
};

/** The contents of a line. */
export type Goods = { attributes: AttributeInput[]; merchandiseId: string };

export type LineTarget = {
  key: string;
  goods: Goods;
  /** The bag to which the quantities belong. */
  bagId?: string;
  /** The quantity before the pending presses; unknown until the bag was read. */
  baseQuantity?: number;
  /** The quantity in the last request; unknown until one was sent for the pending presses. */
  requestedQuantity?: number;
  /** The pending presses, the newest one last. */
  presses: readonly Press[];
  /** An addition that the shop may have made, though its press has failed. */
  uncertainAddition?: Pick<LineTarget, 'baseQuantity'> & { additionKey: string };
  /** Whether the shopper was told that the last press is done. */
  wasReportedDone?: boolean;
  /** A request has ended later than its press, or a repair has failed: the next bag that is read tells what is to be done. */
  needsCheck?: boolean;
};

/** The quantity that the shopper wants: the one before the pending presses, changed by each of them. */
export const getTargetQuantity = ({
  baseQuantity = 0,
  presses,
}: Pick<LineTarget, 'baseQuantity' | 'presses'>): number =>
  presses.reduce((quantity, { change }) => change(quantity), baseQuantity);

const getLineTargets = perSession(() => new Map<string, LineTarget>());

/** Names a line by its contents. The value of a proof makes no difference: it is another one each time. */
const getContentKey = ({ attributes, merchandiseId }: Goods): string =>
  JSON.stringify([
    merchandiseId,
    attributes.map(({ key, value }) => (key === ENTRY_CHECKOUT_TOKEN_KEY ? key : [key, value])),
  ]);

export function getLineTarget({ attributes, merchandiseId }: Goods, lineId?: string): LineTarget {
  const goods = { attributes, merchandiseId };
  const targets = getLineTargets();
  const lines = getCachedLines().filter((line) => getContentKey(line) === getContentKey(goods));
  // Two lines of an older bag may differ in nothing but their proofs: their ids are their keys.
  const key = lines.length > 1 ? (lineId ?? lines[0]?.id ?? '') : getContentKey(goods);
  const target: LineTarget = targets.get(key) ?? { goods, key, presses: [] };
  target.goods = goods;
  targets.set(key, target);
  return target;
}

export const findLine = (cart: Cart | undefined, { key }: LineTarget): BagLine | undefined =>
  cart && readLines(cart).find((line) => line.id === key || getContentKey(line) === key);

export const countPieces = (cart: Cart | undefined, target: LineTarget): number =>
  findLine(cart, target)?.quantity ?? 0;

/**
 * Lets a target count from what is in a bag. For another bag than before, additions are counted anew, and a quantity that
 * was set no longer holds.
 */
export function bindToBag(target: LineTarget, cart: Cart | undefined): void {
  if (target.bagId !== cart?.id) {
    target.bagId = cart?.id;
    target.baseQuantity = undefined;
    target.presses = target.presses.filter(({ additionKey }) => additionKey !== undefined);
  }
  target.baseQuantity ??= countPieces(cart, target);
}

/** Whether a bag has the quantity that the shopper wants. The target is bound to that bag. */
export const isReached = (target: LineTarget, cart: Cart | undefined): boolean =>
  countPieces(cart, target) === getTargetQuantity(target);

/** Binds all targets to a bag, and gives those that it doesn't match. */
export function findUnreached(targets: readonly LineTarget[], cart: Cart | undefined): LineTarget[] {
  for (const target of targets) bindToBag(target, cart);
  return targets.filter((target) => !isReached(target, cart));
}

function getRequestKind(target: LineTarget, cart: Cart | undefined): 'add' | 'change' | 'remove' {
  if (!findLine(cart, target)) return 'add';
  return getTargetQuantity(target) > 0 ? 'change' : 'remove';
}

/** Chooses lines for the next request, which can only do one kind of thing. */
export function chooseNextBatch(targets: readonly LineTarget[], cart: Cart | undefined): LineTarget[] {
  const unreached = findUnreached(targets, cart);
  const [kind] = unreached.map((target) => getRequestKind(target, cart));
  const batch = unreached.filter((target) => getRequestKind(target, cart) === kind);
  for (const target of unreached) {
    target.requestedQuantity = batch.includes(target) ? getTargetQuantity(target) : undefined;
  }
  return batch;
}

/** Whether a late request has left lines to be compared with the bag. */
export const hasUncheckedLines = (): boolean =>
  [...getLineTargets().values()].some(({ needsCheck }) => needsCheck);

/** Whether no press of the shopper is pending. */
const isIdle = ({ presses }: LineTarget): boolean => presses.every(({ isRepair }) => isRepair);

/**
 * Begins a repair of each line that a late request has changed. Pieces too many are taken out. Missing ones are put back only
 * if the shopper was told that the last press is done.
 */
export const addRepairs = (cart: Cart): Press[] =>
  [...getLineTargets().values()].filter(isIdle).flatMap((target): Press[] => {
    bindToBag(target, cart);
    if (!target.needsCheck) return [];
    const isTooMuch = countPieces(cart, target) > getTargetQuantity(target);
    target.needsCheck = !isReached(target, cart) && (target.wasReportedDone || isTooMuch);
    if (!target.needsCheck) return [];
    const repair: Press = { change: (quantity) => quantity, isRepair: true, target };
    // Other readings of the bag wait for the same quantity until the repair has ended.
    target.presses = [...target.presses, repair];
    return [repair];
  });

/**
 * Follows a change in another tab: the lines that it has changed take their quantities from the next bag that is read. Only
 * a press that may already have reached the shop keeps its own.
 */
export function followOtherTab(variantIds: readonly string[]): void {
  for (const target of getLineTargets().values()) {
    const isOlder = isIdle(target) || target.requestedQuantity === undefined;
    if (isOlder && variantIds.includes(target.goods.merchandiseId)) target.baseQuantity = undefined;
  }
  invalidateAndCatchUp();
}

/** Takes the targets from the bag that the shopper sees as the checkout opens. What lands later is taken out again. */
export function adoptBagAsTargets(cart: Cart): void {
  for (const target of getLineTargets().values()) {
    if (target.presses.length) continue;
    target.baseQuantity = countPieces(cart, target);
    target.uncertainAddition = undefined;
  }
}
