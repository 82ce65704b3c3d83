import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { runExclusive } from '@framework/storage/runExclusive';
import { notifyTabs, runExclusiveAcrossTabs } from '@platform/device/tabs';
import { stampRequest } from '@/commerce/products/queries/productUpdates';
import { HANGING_MS } from '@/core/changes/hedgeRequest';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { type InTime, withPressTimeout } from '@/core/changes/queueChange';
import { logInfo } from '@/core/logging/console';
import { createBackoff } from '@/core/query/resume';
import { duringSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import {
  awaitNextBag,
  cacheChangedBag,
  forgetLostBag,
  getCachedBag,
  getCachedLines,
  invalidateAndCatchUp,
  invalidateBag,
  isShortage,
  noteBagChange,
  noteShortages,
  triggerCatchUp,
} from './bagCache';
import {
  applyAnswerToTarget,
  chooseNextBatch,
  failPress,
  hasUncheckedLines,
  isReached,
  type Press,
  refuseLastPresses,
  settlePress,
} from './lineTargets';
import { getBagId, setBagId } from './ownBag';
import { getKnownBag, readBagOnce, removeSoldOutLines, type Shop, withoutSoldOut } from './readBag';
import { type Answer, isBagLost, NEW_BAG_REFUSED, requirePayload, sendLines } from './requests';
import { ShopifyError } from './ShopifyError';

/** How a press brings the bag to where the shopper wants it. Presses take turns for each request. */

type Cart = CartApiObjectFragment;

/**
 * Waits for the end of a request, and tells whether it has ended. One that hangs is left behind, and so is one without which
 * its press could `goOn`.
 */
export const awaitUnlessHanging = (request: Promise<unknown>, goOn: Promise<unknown>): Promise<boolean> =>
  Promise.race([request.then(() => true), Promise.race([goOn, delay(HANGING_MS)]).then(() => false)]);

/**
 * Asks until `find` has what the press waits for, which may also come with the answer to another one. Failures without a
 * refusal pass. `ask` gets the end of the press: its turn is over then, too.
 */
export async function requestUntilFound<T>(
  inTime: InTime,
  find: () => Promise<T | undefined>,
  ask: (pressEnd: Promise<void>) => Promise<unknown>,
): Promise<T> {
  const wait = createBackoff();
  let turn: Promise<unknown> | undefined;
  let isOver = false;
  let finish = () => {};
  const pressEnd = new Promise<void>((resolve) => {
    finish = resolve;
  });
  // Others have had their turns since this one was asked for. Tabs take turns, too, so that they don't make a bag each.
  const take = async () => (await inTime(find())) ?? (isOver || ask(pressEnd));
  const passFailure = (error: unknown) => {
    if (isOutcomeUnknown(error)) return wait();
    throw error;
  };
  try {
    for (;;) {
      const answer = awaitNextBag();
      const found = await inTime(find());
      if (found !== undefined) return found;
      turn ??= runExclusive('bag', () => runExclusiveAcrossTabs('bag', take))
        .catch(passFailure)
        .finally(() => {
          turn = undefined;
        });
      await inTime(Promise.race([turn, answer]));
    }
  } finally {
    isOver = true;
    finish();
  }
}

type Change = {
  /** The message of the error when the change is refused. */
  message: string;
  /** When the shopper has pressed, if something else came first. */
  pressedAt?: number;
  /** Changes something else than numbers of pieces, if there is a bag; `isShown` tells whether a bag has it. */
  send?: (cart: Cart) => Promise<Answer>;
  isShown?: (cart: Cart) => boolean;
};

/**
 * Brings the bag to where some presses want it: reads it if it isn't known, compares, sends the change, and compares again. A
 * request that has failed without a refusal is sent once more. A refused one is told once the bag shows that it wasn't made
 * before: browsers may send a request twice.
 */
export async function reconcileBag(
  shop: Shop,
  presses: readonly Press[],
  { isShown, message, pressedAt, send }: Change,
): Promise<Cart | undefined> {
  const targets = [...new Set(presses.map(({ target }) => target))];
  const variantIds = targets.map(({ goods }) => goods.merchandiseId);
  /** The number of requests that have not ended yet. */
  let underWay = 0;
  const failures: unknown[] = [];
  let isMade = !send;
  /** Whether the last comparison has left something to do. */
  let isMissed = true;
  /** The removal of what has sold out, for which the next request waits. */
  let removal: Promise<unknown> | undefined;
  /** Why the shop has refused a request: this is told if the bag can't be read in time. */
  let reason: ShopifyError | undefined;

  const find = async () => {
    const refusal = presses.find((press) => press.refusal)?.refusal;
    isMissed = !refusal;
    if (refusal) throw refusal;
    const known = await getKnownBag();
    isMade ||= known !== undefined && (!known.cart || isShown?.(known.cart) === true);
    isMissed = !isMade || !known || !targets.every((target) => isReached(target, known.cart));
    return isMissed ? undefined : known;
  };

  /** Sends the change. Its answer is remembered, also when nobody waits for it any more. */
  const change = async (before: Cart | undefined, goOn: Promise<unknown>) => {
    let isLeft = false;
    const question = stampRequest();
    const missed = chooseNextBatch(targets, before);
    const errorMessage = before ? message : NEW_BAG_REFUSED;
    const make = async () => {
      underWay += 1;
      const sent = send && before ? send(before) : sendLines(shop, before, missed);
      const { headers, payload } = await duringSession(sent).finally(() => {
        for (const target of missed) target.needsCheck = !target.presses.length;
        underWay -= 1;
        notifyTabs('bag', variantIds);
      });
      const { cart, warnings } = requirePayload(errorMessage, { headers, payload });
      // By the time of a late answer, the shopper may have another bag, or have paid for one.
      if ([await getBagId(), ...targets.map(({ bagId }) => bagId)].some((id) => id !== before?.id)) return;
      if (!before) await setBagId(cart.id);
      // The numbers were meant for the new bag, also if another change makes this answer outdated.
      for (const target of targets) target.bagId ??= cart.id;
      isMade = true;
      noteShortages({ cart, warnings }, isLeft);
      removal = duringSession(removeSoldOutLines(shop, cart, question));
      const rest = withoutSoldOut(cart);
      if (!cacheChangedBag(question, { cart: rest, warnings })) return removal;
      if (isLeft) triggerCatchUp();
      const shortage = new ShopifyError(warnings.filter(isShortage), errorMessage, headers);
      for (const target of targets) applyAnswerToTarget(target, before, rest, shortage);
      return removal;
    };
    const made = make().catch(async (error) => {
      if (before && isBagLost(error)) return forgetLostBag(before.id);
      if (error instanceof ShopifyError) reason = error;
      if (!isLeft) throw error;
      // The change may have been made all the same, but a new bag that nobody knows is no change.
      if (before && isOutcomeUnknown(error)) invalidateAndCatchUp();
    });
    if (await awaitUnlessHanging(made, goOn)) return;
    isLeft = true;
    invalidateBag(!isMissed);
  };

  const ask = async (pressEnd: Promise<void>) => {
    const afterRemoval = (event: Promise<void>) => event.then(() => removal);
    // Any answer tells what is in the bag, but only its own whether a change was made.
    const read = () =>
      awaitUnlessHanging(readBagOnce(shop), afterRemoval(Promise.race([pressEnd, awaitNextBag()])));
    const known = await getKnownBag();
    if (!known) return read();
    const { cart } = known;
    if (failures.length > 1) {
      // Without its id, a new bag can't be found.
      throw cart ? new Error('The bag was not changed.', { cause: failures.at(-1) }) : new NoAnswer();
    }
    const before = JSON.stringify(getCachedLines());
    try {
      await change(cart, afterRemoval(pressEnd));
    } catch (error) {
      if (isOutcomeUnknown(error)) failures.push(error);
      if (isOutcomeUnknown(error) || error instanceof ShopifyError) noteBagChange();
      // The next attempt has a pause before it: the shop may be about to make the change all the same.
      if (!(error instanceof ShopifyError)) throw error;
      await read().catch(logInfo);
      const now = await getKnownBag();
      if (!now) throw error;
      const missed = targets.filter((target) => !isReached(target, now.cart));
      if (JSON.stringify(getCachedLines()) === before) refuseLastPresses(missed, error);
    }
  };

  try {
    const { cart } = await withPressTimeout((inTime) => requestUntilFound(inTime, find, ask), pressedAt);
    for (const press of presses) {
      settlePress(press, true);
      press.target.wasReportedDone = true;
    }
    if (hasUncheckedLines()) triggerCatchUp();
    return cart;
  } catch (failure) {
    const error = failure instanceof NoAnswer && reason ? reason : failure;
    for (const press of presses) failPress(press, error);
    // The bag on show may be older.
    if (getCachedBag() && !hasUncheckedLines()) triggerCatchUp();
    throw error;
  } finally {
    // The end of each request tells them, too.
    if (underWay) notifyTabs('bag', variantIds);
  }
}
