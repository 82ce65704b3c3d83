import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { triggerCatchUp } from './bagCache';
import {
  bindToBag,
  countPieces,
  getTargetQuantity,
  isReached,
  type LineTarget,
  type Press,
} from './lineTargets';
import { ShopifyError } from './ShopifyError';

/** How a press changes the target of its line: as it begins, as the shop answers, and as it ends. */

export function addPress(press: Press): Press {
  const { additionKey, target } = press;
  const { needsCheck, presses, uncertainAddition, wasReportedDone } = target;
  // With other presses pending, or late pieces about to be taken out, the quantity before them still holds.
  const keepsBase = presses.length > 0 || (needsCheck && wasReportedDone);
  if (uncertainAddition && uncertainAddition.additionKey === additionKey) {
    target.baseQuantity = uncertainAddition.baseQuantity;
  } else if (!keepsBase) {
    target.requestedQuantity = undefined;
    target.baseQuantity = undefined;
  }
  target.uncertainAddition = undefined;
  target.presses = [...presses, press];
  return press;
}

/**
 * Ends a press. If it `isKept`, the target keeps what this press and older ones have changed; otherwise it loses what this
 * press has changed. Does nothing if the press has ended already.
 */
export function settlePress(press: Press, isKept: boolean): void {
  const { target } = press;
  const { baseQuantity, presses } = target;
  const next = presses.indexOf(press) + 1;
  if (isKept && baseQuantity !== undefined) {
    target.baseQuantity = getTargetQuantity({ baseQuantity, presses: presses.slice(0, next) });
    target.presses = presses.slice(next);
  } else target.presses = presses.filter((other) => other !== press);
}

/**
 * Ends a press that has failed, unless it was itself refused (`refuseLastPresses`). After `NoAnswer`, or a refusal that the bag
 * could not confirm, its change may have been made. The target keeps it if no other press is pending, or if it takes pieces
 * away. An addition is kept as an uncertain one.
 */
export function failPress(press: Press, error: unknown): void {
  const { additionKey, change, isRepair, refusal, target } = press;
  const { baseQuantity = 0, presses } = target;
  if (refusal) return;
  const gained = change(baseQuantity) - baseQuantity;
  const mayBeMade = error instanceof NoAnswer || error instanceof ShopifyError;
  const isOnly = mayBeMade && presses.every((other) => other === press);
  // A repair gains nothing: the target stays as the shopper was told.
  if (mayBeMade) target.wasReportedDone &&= gained === 0;
  if (additionKey !== undefined && isOnly) {
    // If the shop has given all it has, no press is pending any more: the same addition then asks for no more.
    const start = presses.length ? target.baseQuantity : baseQuantity - gained;
    target.uncertainAddition = { additionKey, baseQuantity: start };
  }
  target.needsCheck ||= isRepair;
  settlePress(press, isOnly || (mayBeMade && gained < 0));
}

/** Refuses the last press of each line. If none has a press, the refusal is thrown to the caller. */
export function refuseLastPresses(targets: readonly LineTarget[], refusal: ShopifyError): void {
  const refused = targets.flatMap(({ presses }) => presses.slice(-1));
  if (!refused.length) throw refusal;
  for (const press of refused) {
    press.refusal = refusal;
    settlePress(press, false);
  }
}

/**
 * Compares a line with the bags before and after a request. If stock is short, what the shop has given becomes the target.
 * A press is refused only if its last request has gained nothing.
 */
export function applyAnswerToTarget(
  target: LineTarget,
  before: CartApiObjectFragment | undefined,
  after: CartApiObjectFragment,
  shortage: ShopifyError,
): void {
  bindToBag(target, after);
  if (isReached(target, after)) return;
  // A press that is refused gives no bag to the store.
  triggerCatchUp();
  // The shopper has pressed again since the request was sent: the next one has the new quantity.
  if (getTargetQuantity(target) !== target.requestedQuantity) return;
  const pieces = countPieces(after, target);
  // Pieces that an older request has added or taken out meanwhile are no gain of this one.
  const gained = pieces - Math.max(countPieces(before, target), target.baseQuantity ?? 0);
  const isAddition = target.presses.some(({ additionKey }) => additionKey !== undefined);
  if (isAddition ? gained <= 0 : !gained) refuseLastPresses([target], shortage);
  else if (shortage.userErrors.length && pieces < getTargetQuantity(target)) {
    target.baseQuantity = pieces;
    target.presses = [];
  }
}
