import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { notifyTabs } from '@platform/device/tabs';
import { stampRequest } from '@/commerce/products/queries/productUpdates';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { withPressTimeout } from '@/core/changes/pressTimeout';
import { logInfo } from '@/core/logging/console';
import { duringSession } from '@/core/session/session';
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
  bindToBag,
  chooseNextBatch,
  findUnreached,
  hasUncheckedLines,
  isReached,
  type LineTarget,
  type Press,
} from './lineTargets';
import { getBagId, setBagId } from './ownBag';
import { applyAnswerToTarget, failPress, refuseLastPresses, settlePress } from './presses';
import {
  getKnownBag,
  type KnownBag,
  readBagOnce,
  removeSoldOutLines,
  type Shop,
  withoutSoldOut,
} from './readBag';
import { type Answer, isBagLost, NEW_BAG_REFUSED, requirePayload, sendLines } from './requests';
import { awaitUnlessHanging, requestUntilFound } from './requestUntilFound';
import { ShopifyError } from './ShopifyError';

type Cart = CartApiObjectFragment;

type Change = {
  /** The message of the error when the change is refused. */
  message: string;
  /** When the shopper has pressed, if something else came first. */
  pressedAt?: number;
  /** Changes something else than quantities, such as discount codes, if there is a bag. */
  sendOther?: (cart: Cart) => Promise<Answer>;
  /** Whether a bag has that other change already. */
  hasOther?: (cart: Cart) => boolean;
};

/** The state that the steps of one call of `reconcileBag` share. */
type Reconciliation = Change & {
  shop: Shop;
  presses: readonly Press[];
  /** The lines that the presses change. */
  targets: readonly LineTarget[];
  /** Whether the change of `sendOther` was made, or there is none. */
  isOtherDone: boolean;
  /** Whether the last comparison has found nothing left to do. Newer presses may have moved the targets since. */
  isSettled: boolean;
  /** The number of changes without an answer, those left behind included. */
  pendingChanges: number;
  /** The failures that leave a change's outcome unknown. After two, no other change is sent. Those that hang don't count. */
  failures: unknown[];
  /** The last refusal by the shop. The shopper is told of it if the bag can't be read in time. */
  refusal?: ShopifyError;
  /** The removal of sold-out lines, for which the next request waits. */
  removal?: Promise<unknown>;
};

/**
 * Makes the shop's bag match the targets of some presses, and ends these presses. They are done, or fail: with the shop's
 * refusal, after two failures that leave the outcome unknown, after any other failure, or with `NoAnswer` at their timeout.
 */
export async function reconcileBag(
  shop: Shop,
  presses: readonly Press[],
  change: Change,
): Promise<Cart | undefined> {
  const work: Reconciliation = {
    ...change,
    shop,
    presses,
    targets: [...new Set(presses.map(({ target }) => target))],
    isOtherDone: !change.sendOther,
    isSettled: false,
    pendingChanges: 0,
    failures: [],
  };
  try {
    const { cart } = await withPressTimeout(
      (inTime) =>
        requestUntilFound(
          inTime,
          () => findReached(work),
          (pressEnd) => takeTurn(work, pressEnd),
        ),
      change.pressedAt,
    );
    for (const press of presses) {
      settlePress(press, true);
      press.target.wasReportedDone = true;
    }
    if (hasUncheckedLines()) triggerCatchUp();
    return cart;
  } catch (failure) {
    const error = failure instanceof NoAnswer && work.refusal ? work.refusal : failure;
    for (const press of presses) failPress(press, error);
    // The bag on show may be older than the cached one. But a catch-up also repairs lines: after a failed repair, it would
    // never end.
    if (getCachedBag() && !hasUncheckedLines()) triggerCatchUp();
    throw error;
  } finally {
    // A request that is still pending notifies the other tabs once more as it ends.
    if (work.pendingChanges) notifyOtherTabs(work);
  }
}

const notifyOtherTabs = ({ targets }: Reconciliation): void =>
  notifyTabs(
    'bag',
    targets.map(({ goods }) => goods.merchandiseId),
  );

/** Gives the bag if it has all that the presses want. Fails if one of them was refused. */
async function findReached(work: Reconciliation): Promise<KnownBag | undefined> {
  const { hasOther, presses, targets } = work;
  const refusal = presses.find((press) => press.refusal)?.refusal;
  work.isSettled = refusal !== undefined;
  if (refusal) throw refusal;
  const known = await getKnownBag();
  work.isOtherDone ||= known !== undefined && (!known.cart || hasOther?.(known.cart) === true);
  // `every` stops at the first target that isn't reached. The others are bound as the request is made (`chooseNextBatch`): what
  // an older request adds until then was there before the press.
  const isMatch = (target: LineTarget) => {
    bindToBag(target, known?.cart);
    return isReached(target, known?.cart);
  };
  work.isSettled = work.isOtherDone && known !== undefined && targets.every(isMatch);
  return work.isSettled ? known : undefined;
}

/** Reads the bag if it isn't known, or else changes it. After a refusal, it also reads the bag. */
async function takeTurn(work: Reconciliation, pressEnd: Promise<void>): Promise<unknown> {
  const { failures, targets } = work;
  const known = await getKnownBag();
  if (!known) return readInTurn(work, pressEnd);
  const { cart } = known;
  if (failures.length > 1) {
    // Without its id, a new bag can't be found.
    throw cart ? new Error('The bag was not changed.', { cause: failures.at(-1) }) : new NoAnswer();
  }
  const linesBefore = JSON.stringify(getCachedLines());
  try {
    await changeInTurn(work, cart, pressEnd);
  } catch (error) {
    if (isOutcomeUnknown(error)) failures.push(error);
    if (isOutcomeUnknown(error) || error instanceof ShopifyError) noteBagChange();
    // The loop waits before the next attempt: the shop may be about to make the change all the same.
    if (!(error instanceof ShopifyError)) throw error;
    // A browser may send a request twice, and the shop then refuses the second one. If the lines have changed, the first one
    // was made: the loop compares again.
    await readInTurn(work, pressEnd).catch(logInfo);
    const now = await getKnownBag();
    if (!now) throw error;
    const unreached = findUnreached(targets, now.cart);
    if (JSON.stringify(getCachedLines()) === linesBefore) refuseLastPresses(unreached, error);
  }
}

/** Waits for an event, and then for a removal of sold-out lines that has begun by then. */
const afterRemoval = (work: Reconciliation, event: Promise<void>): Promise<unknown> =>
  event.then(() => work.removal);

/** Reads the bag. Any answer with a bag serves, whoever has asked for it. */
const readInTurn = (work: Reconciliation, pressEnd: Promise<void>): Promise<unknown> =>
  awaitUnlessHanging(readBagOnce(work.shop), afterRemoval(work, Promise.race([pressEnd, awaitNextBag()])));

/**
 * Changes the bag, or makes a new one. Another request's answer ends this turn only if its bag has all that the presses want. A
 * request that hangs is left behind; its answer still counts when it comes.
 */
async function changeInTurn(
  work: Reconciliation,
  before: Cart | undefined,
  pressEnd: Promise<void>,
): Promise<void> {
  const request = { isLeftBehind: false };
  const made = makeChange(work, before, request).catch(async (error) => {
    if (before && isBagLost(error)) return forgetLostBag(before.id);
    if (error instanceof ShopifyError) work.refusal = error;
    if (!request.isLeftBehind) throw error;
    // The change may have been made all the same. A new bag can't be found without its id.
    if (before && isOutcomeUnknown(error)) invalidateAndCatchUp();
  });
  if (await awaitUnlessHanging(made, afterRemoval(work, pressEnd))) return;
  request.isLeftBehind = true;
  invalidateBag({ keepsCached: work.isSettled });
}

/** Sends a change, caches the bag in its answer, and compares the lines with it. */
async function makeChange(
  work: Reconciliation,
  before: Cart | undefined,
  request: { isLeftBehind: boolean },
): Promise<unknown> {
  const { sendOther, shop, targets } = work;
  const message = before ? work.message : NEW_BAG_REFUSED;
  const stamp = stampRequest();
  const batch = chooseNextBatch(targets, before);
  work.pendingChanges += 1;
  const sent = sendOther && before ? sendOther(before) : sendLines(shop, before, batch);
  const { headers, payload } = await duringSession(sent).finally(() => {
    // If no press is pending, this request has ended later than its press.
    for (const target of batch) target.needsCheck = !target.presses.length;
    work.pendingChanges -= 1;
    notifyOtherTabs(work);
  });
  const { cart, warnings } = requirePayload(message, { headers, payload });
  // By the time of a late answer, the shopper may have another bag, or have paid for one.
  if ([await getBagId(), ...targets.map(({ bagId }) => bagId)].some((id) => id !== before?.id)) return;
  if (!before) await setBagId(cart.id);
  // The targets were meant for the new bag. Otherwise `bindToBag` would take it for another one.
  for (const target of targets) target.bagId ??= cart.id;
  work.isOtherDone = true;
  // Also for an answer that is not cached below.
  noteShortages({ cart, warnings }, request.isLeftBehind);
  work.removal = duringSession(removeSoldOutLines(shop, cart, stamp));
  const rest = withoutSoldOut(cart);
  // This wakes presses that wait for a bag. No `await` may follow until the targets have the answer, too.
  if (!cacheChangedBag(stamp, { cart: rest, warnings })) return work.removal;
  if (request.isLeftBehind) triggerCatchUp();
  const shortage = new ShopifyError(warnings.filter(isShortage), message, headers);
  for (const target of targets) applyAnswerToTarget(target, before, rest, shortage);
  return work.removal;
}
