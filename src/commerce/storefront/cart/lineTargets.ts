import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import type { AttributeInput } from '@framework/storefront-api/schema.generated';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { ENTRY_CHECKOUT_TOKEN_KEY } from '@/core/constants';
import { perSession } from '@/core/session/session';
import { type BagLine, getCachedLines, invalidateAndCatchUp, readLines, triggerCatchUp } from './bagCache';
import { ShopifyError } from './ShopifyError';

/** How many pieces of each line the shopper wants. Each press changes the number, and `bring` brings the bag there. */

type Cart = CartApiObjectFragment;

export type Press = {
  /** Gives the line's number after this press. */
  change: (before: number) => number;
  /** Only additions have one. */
  additionKey?: string;
  refusal?: ShopifyError;
  target: LineTarget;
};

/** The contents of a line. */
export type Goods = { attributes: AttributeInput[]; merchandiseId: string };

export type LineTarget = {
  /** The line's name. */
  key: string;
  goods: Goods;
  /** The bag for which the number holds. */
  bagId?: string;
  /** The line's number before the presses that wait; unknown until the bag is known. */
  baseQuantity?: number;
  /** The number in the last request; nothing until one was sent for the presses that wait. */
  requestedQuantity?: number;
  presses: readonly Press[];
  /** An addition of which nobody knows whether it was made. The next one of this name means the same pieces. */
  uncertainAddition?: Pick<LineTarget, 'baseQuantity'> & { additionKey: string };
  /** Whether the last press was told as done. */
  wasReportedDone?: boolean;
  /** A request has ended after its press: the next reading is compared with the number. */
  needsCheck?: boolean;
};

/** How many pieces the line is to have. */
export const getTargetQuantity = ({
  baseQuantity = 0,
  presses,
}: Pick<LineTarget, 'baseQuantity' | 'presses'>): number =>
  presses.reduce((number, { change }) => change(number), baseQuantity);

const getLineTargets = perSession(() => new Map<string, LineTarget>());

/** Names a line by what is in it. The value of a proof makes no difference: it is another one each time. */
const getContentKey = ({ attributes, merchandiseId }: Goods): string =>
  JSON.stringify([
    merchandiseId,
    attributes.map(({ key, value }) => (key === ENTRY_CHECKOUT_TOKEN_KEY ? key : [key, value])),
  ]);

export function getLineTarget({ attributes, merchandiseId }: Goods, lineId?: string): LineTarget {
  const goods = { attributes, merchandiseId };
  const targets = getLineTargets();
  const lines = getCachedLines().filter((line) => getContentKey(line) === getContentKey(goods));
  // In bags that were filled before, two lines may differ in nothing but their proofs: these have their ids as names.
  const key = lines.length > 1 ? (lineId ?? lines[0]?.id ?? '') : getContentKey(goods);
  const target: LineTarget = targets.get(key) ?? { goods, key, presses: [] };
  target.goods = goods;
  targets.set(key, target);
  return target;
}

export const findLine = (cart: Cart | undefined, { key }: LineTarget): BagLine | undefined =>
  cart && readLines(cart).find((line) => line.id === key || getContentKey(line) === key);

const countPieces = (cart: Cart | undefined, target: LineTarget): number =>
  findLine(cart, target)?.quantity ?? 0;

/** Whether the line has its number. In another bag, additions are counted anew, and a number that was set doesn't hold. */
export function isReached(target: LineTarget, cart: Cart | undefined): boolean {
  if (target.bagId !== cart?.id) {
    target.bagId = cart?.id;
    target.baseQuantity = undefined;
    target.presses = target.presses.filter(({ additionKey }) => additionKey !== undefined);
  }
  const pieces = countPieces(cart, target);
  target.baseQuantity ??= pieces;
  return pieces === getTargetQuantity(target);
}

/** Chooses lines for the next request, which either adds, removes or changes them. */
export function chooseNextBatch(
  targets: readonly LineTarget[],
  cart: Cart | undefined,
): readonly LineTarget[] {
  const unmet = targets.filter((target) => !isReached(target, cart));
  const toKind = (target?: LineTarget) => target && findLine(cart, target) && getTargetQuantity(target) > 0;
  const chosen = unmet.filter((target) => toKind(target) === toKind(unmet[0]));
  for (const target of unmet)
    target.requestedQuantity = chosen.includes(target) ? getTargetQuantity(target) : undefined;
  return chosen;
}

/** Adds a press to those that wait for the line's number. */
export function addPress(press: Press): Press {
  const { additionKey, target } = press;
  // The line is counted anew, unless what has landed late is just being taken out again.
  const isCounted = target.presses.length > 0 || (target.needsCheck && target.wasReportedDone);
  if (target.uncertainAddition && target.uncertainAddition.additionKey === additionKey)
    target.baseQuantity = target.uncertainAddition.baseQuantity;
  else if (!isCounted) {
    target.requestedQuantity = undefined;
    target.baseQuantity = undefined;
  }
  target.uncertainAddition = undefined;
  target.presses = [...target.presses, press];
  return press;
}

/** Ends a press. The line's number keeps what the press and older ones have changed, or goes back by this press. */
export function settlePress(press: Press, isKept: boolean): void {
  const { target } = press;
  const { baseQuantity, presses } = target;
  const next = presses.indexOf(press) + 1;
  if (isKept && baseQuantity !== undefined) {
    target.baseQuantity = getTargetQuantity({ baseQuantity, presses: presses.slice(0, next) });
    target.presses = presses.slice(next);
  } else target.presses = presses.filter((other) => other !== press);
}

/** Ends a press that has failed. If it may have been made, alone or beside a refused one, nothing more is added for it. */
export function failPress(press: Press, error: unknown): void {
  const { change, additionKey, refusal, target } = press;
  const { baseQuantity = 0, presses } = target;
  const mayBeMade = error instanceof NoAnswer || error instanceof ShopifyError;
  const isOnly = mayBeMade && presses.every((other) => other === press);
  if (refusal) return;
  // Taking out late pieces leaves the number as it was told.
  if (mayBeMade) target.wasReportedDone &&= change(baseQuantity) === baseQuantity;
  // If the shop has given what it has, the press has ended before, and the same addition asks for nothing more.
  const start = presses.length ? target.baseQuantity : 2 * baseQuantity - change(baseQuantity);
  if (additionKey !== undefined && isOnly) target.uncertainAddition = { baseQuantity: start, additionKey };
  // The next reading leads to the mend again.
  target.needsCheck ||= change === keepQuantity;
  settlePress(press, isOnly || (mayBeMade && change(baseQuantity) < baseQuantity));
}

/** Of several presses for a line, the last one is refused. */
export function refuseLastPresses(targets: readonly LineTarget[], refusal: ShopifyError): void {
  const refused = targets.flatMap(({ presses }) => presses.slice(-1));
  if (!refused.length) throw refusal;
  for (const press of refused) {
    press.refusal = refusal;
    settlePress(press, false);
  }
}

/** Compares a line with the bag before and after a request. Only a press that has gained nothing is refused. */
export function applyAnswerToTarget(
  target: LineTarget,
  before: Cart | undefined,
  cart: Cart,
  shortage: ShopifyError,
): void {
  if (isReached(target, cart)) return;
  // The shopper wants another number by now, and sees this one until then.
  triggerCatchUp();
  if (getTargetQuantity(target) !== target.requestedQuantity) return;
  const pieces = countPieces(cart, target);
  // An older request may have changed the line meanwhile.
  const gained = pieces - Math.max(countPieces(before, target), target.baseQuantity ?? 0);
  const isAddition = target.presses.some(({ additionKey }) => additionKey !== undefined);
  if (isAddition ? gained <= 0 : !gained) refuseLastPresses([target], shortage);
  // The number becomes what the shop gives.
  else if (shortage.userErrors.length && pieces < getTargetQuantity(target)) {
    target.baseQuantity = pieces;
    target.presses = [];
  }
}

/** Whether some lines are to be mended. */
export const hasUncheckedLines = (): boolean =>
  [...getLineTargets().values()].some(({ needsCheck }) => needsCheck);

/** The press of nobody, which mends a line. */
const keepQuantity = (number: number): number => number;

/** Whether no shopper's press waits for a line. */
const isIdle = ({ presses }: LineTarget): boolean => presses.every(({ change }) => change === keepQuantity);

/**
 * Follows a change in another tab. For what was changed there, no older number of this one counts: the next reading gives
 * these lines theirs. Only a press whose request may have been made keeps its number.
 */
export function followOtherTab(variantIds: readonly string[]): void {
  for (const target of getLineTargets().values()) {
    const isOlder = isIdle(target) || target.requestedQuantity === undefined;
    if (isOlder && variantIds.includes(target.goods.merchandiseId)) target.baseQuantity = undefined;
  }
  invalidateAndCatchUp();
}

/**
 * Finds the lines that a request has changed after its press, and enters a press for each. What is too much is taken out, but
 * what is missing is put back only if the last press was told as done.
 */
export const addRepairs = (cart: Cart): Press[] =>
  [...getLineTargets().values()].filter(isIdle).flatMap((target) => {
    // Also gives the number that was read to a line that has none.
    const isMissed = !isReached(target, cart);
    if (!target.needsCheck) return [];
    target.needsCheck =
      isMissed && (target.wasReportedDone || countPieces(cart, target) > getTargetQuantity(target));
    if (!target.needsCheck) return [];
    const press = { change: keepQuantity, target };
    // Until then, whoever reads the bag waits for the same number.
    target.presses = [...target.presses, press];
    return press;
  });

/** Makes what the shopper sees as the checkout opens the number of each line: what comes later is taken out again. */
export function adoptBagAsTargets(cart: Cart): void {
  for (const target of getLineTargets().values()) {
    if (target.presses.length) continue;
    target.baseQuantity = countPieces(cart, target);
    target.uncertainAddition = undefined;
  }
}
