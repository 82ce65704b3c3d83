import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { runExclusive } from '@framework/storage/runExclusive';
import { takeTurns, tellTabs } from '@platform/device/tabs';
import { askShop } from '@/commerce/products/queries/productNews';
import { HANGING_MS } from '@/core/changes/askTwice';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { type InTime, withPatience } from '@/core/changes/takeTurn';
import { logInfo } from '@/core/logging/console';
import { createWaits } from '@/core/query/returns';
import { during } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { getBagId, setBagId } from './ownBag';
import { readOnce, recall, type Shop, takeOutSoldOut, withoutSoldOut } from './readBag';
import {
  awaitAnswer,
  forgetLostBag,
  isShortage,
  noteChange,
  noteDoubt,
  noteMissedChange,
  noteShortages,
  recallBag,
  recallLines,
  rememberChanged,
  tellMissedChange,
} from './rememberedBag';
import { type Answer, accept, isLoss, NEW_BAG_REFUSED, sendLines } from './requests';
import { ShopifyError } from './ShopifyError';
import { chooseNext, end, giveUp, hasDue, isReached, type Press, refuseLast, takeIn } from './wishes';

/** How a press brings the bag to where the shopper wants it. Presses take turns for each request. */

type Cart = CartApiObjectFragment;

/**
 * Waits for the end of a request, and tells whether it has ended. One that hangs is left behind, and so is one without which
 * its press could `goOn`.
 */
export const awaitShortly = (request: Promise<unknown>, goOn: Promise<unknown>): Promise<boolean> =>
  Promise.race([request.then(() => true), Promise.race([goOn, delay(HANGING_MS)]).then(() => false)]);

/**
 * Asks until `find` has what the press waits for, which may also come with the answer to another one. Failures without a
 * refusal pass. `ask` gets the end of the press: its turn is over then, too.
 */
export async function pursue<T>(
  inTime: InTime,
  find: () => Promise<T | undefined>,
  ask: (pressEnd: Promise<void>) => Promise<unknown>,
): Promise<T> {
  const wait = createWaits();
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
      const answer = awaitAnswer();
      const found = await inTime(find());
      if (found !== undefined) return found;
      turn ??= runExclusive('bag', () => takeTurns('bag', take))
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
export async function bring(
  shop: Shop,
  presses: readonly Press[],
  { isShown, message, pressedAt, send }: Change,
): Promise<Cart | undefined> {
  const wishes = [...new Set(presses.map(({ wish }) => wish))];
  const variantIds = wishes.map(({ goods }) => goods.merchandiseId);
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
    const known = await recall();
    isMade ||= known !== undefined && (!known.cart || isShown?.(known.cart) === true);
    isMissed = !isMade || !known || !wishes.every((wish) => isReached(wish, known.cart));
    return isMissed ? undefined : known;
  };

  /** Sends the change. Its answer is remembered, also when nobody waits for it any more. */
  const change = async (before: Cart | undefined, goOn: Promise<unknown>) => {
    let isLeft = false;
    const question = askShop();
    const missed = chooseNext(wishes, before);
    const errorMessage = before ? message : NEW_BAG_REFUSED;
    const make = async () => {
      underWay += 1;
      const sent = send && before ? send(before) : sendLines(shop, before, missed);
      const { headers, payload } = await during(sent).finally(() => {
        for (const wish of missed) wish.isDue = !wish.presses.length;
        underWay -= 1;
        tellTabs('bag', variantIds);
      });
      const { cart, warnings } = accept(errorMessage, { headers, payload });
      // By the time of a late answer, the shopper may have another bag, or have paid for one.
      if ([await getBagId(), ...wishes.map(({ bagId }) => bagId)].some((id) => id !== before?.id)) return;
      if (!before) await setBagId(cart.id);
      // The numbers were meant for the new bag, also if another change makes this answer outdated.
      for (const wish of wishes) wish.bagId ??= cart.id;
      isMade = true;
      noteShortages({ cart, warnings }, isLeft);
      removal = during(takeOutSoldOut(shop, cart, question));
      const rest = withoutSoldOut(cart);
      if (!rememberChanged(question, { cart: rest, warnings })) return removal;
      if (isLeft) tellMissedChange();
      const shortage = new ShopifyError(warnings.filter(isShortage), errorMessage, headers);
      for (const wish of wishes) takeIn(wish, before, rest, shortage);
      return removal;
    };
    const made = make().catch(async (error) => {
      if (before && isLoss(error)) return forgetLostBag(before.id);
      if (error instanceof ShopifyError) reason = error;
      if (!isLeft) throw error;
      // The change may have been made all the same, but a new bag that nobody knows is no change.
      if (before && isOutcomeUnknown(error)) noteMissedChange();
    });
    if (await awaitShortly(made, goOn)) return;
    isLeft = true;
    noteDoubt(!isMissed);
  };

  const ask = async (pressEnd: Promise<void>) => {
    const afterRemoval = (event: Promise<void>) => event.then(() => removal);
    // Any answer tells what is in the bag, but only its own whether a change was made.
    const read = () => awaitShortly(readOnce(shop), afterRemoval(Promise.race([pressEnd, awaitAnswer()])));
    const known = await recall();
    if (!known) return read();
    const { cart } = known;
    if (failures.length > 1) {
      // Without its id, a new bag can't be found.
      throw cart ? new Error('The bag was not changed.', { cause: failures.at(-1) }) : new NoAnswer();
    }
    const before = JSON.stringify(recallLines());
    try {
      await change(cart, afterRemoval(pressEnd));
    } catch (error) {
      if (isOutcomeUnknown(error)) failures.push(error);
      if (isOutcomeUnknown(error) || error instanceof ShopifyError) noteChange();
      // The next attempt has a pause before it: the shop may be about to make the change all the same.
      if (!(error instanceof ShopifyError)) throw error;
      await read().catch(logInfo);
      const now = await recall();
      if (!now) throw error;
      const missed = wishes.filter((wish) => !isReached(wish, now.cart));
      if (JSON.stringify(recallLines()) === before) refuseLast(missed, error);
    }
  };

  try {
    const { cart } = await withPatience((inTime) => pursue(inTime, find, ask), pressedAt);
    for (const press of presses) {
      end(press, true);
      press.wish.isDone = true;
    }
    if (hasDue()) tellMissedChange();
    return cart;
  } catch (failure) {
    const error = failure instanceof NoAnswer && reason ? reason : failure;
    for (const press of presses) giveUp(press, error);
    // The bag on show may be older.
    if (recallBag() && !hasDue()) tellMissedChange();
    throw error;
  } finally {
    // The end of each request tells them, too.
    if (underWay) tellTabs('bag', variantIds);
  }
}
