import {
  type CartPayload,
  isCartLost,
  type SuccessfulCartPayload,
} from '@framework/commerce-datasource/cart/cartPayload';
import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { ShopifyAPIError } from '@framework/commerce-datasource/records/ShopifyAPIError';
import { runExclusive } from '@framework/storage/runExclusive';
import { takeTurns, tellTabs } from '@platform/device/tabs';
import { askShop } from '@/commerce/products/queries/productNews';
import { HANGING_MS } from '@/core/changes/askTwice';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { type InTime, withPatience } from '@/core/changes/takeTurn';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logInfo } from '@/core/logging/console';
import { awaitReturn } from '@/core/query/returns';
import { during } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { getBagId, setBagId } from './ownBag';
import { readOnce, recall, type Shop, takeOutSoldOut } from './readBag';
import {
  awaitAnswer,
  forgetLostBag,
  noteChange,
  noteMissedChange,
  noteShortages,
  rememberChanged,
  tellMissedChange,
} from './rememberedBag';
import { handleShopifyErrors, ShopifyError } from './ShopifyError';

/** How a press brings the bag to where the shopper wants it, with one request of all presses at a time. */

type Cart = CartApiObjectFragment;

const LONGEST_PAUSE_MS = 4 * ONE_SECOND_IN_MS;

/** Waits for the end of a request. One that hangs, or whose press ends, is left behind. Tells whether it has ended. */
export function awaitShortly(inTime: InTime, request: Promise<unknown>): Promise<boolean> {
  const leave = () => false;
  return Promise.race([request.then(() => true), inTime(delay(HANGING_MS)).then(leave, leave)]);
}

/**
 * Asks until `find` has what the press waits for, which may also come with the answer to another one. Failures without a
 * refusal pass.
 */
export async function pursue<T>(
  inTime: InTime,
  find: () => Promise<T | undefined>,
  ask: () => Promise<unknown>,
): Promise<T> {
  let pause = ONE_SECOND_IN_MS;
  let turn: Promise<unknown> | undefined;
  // Others have had their turns since this one was asked for. Tabs take turns, too, so that they don't make a bag each.
  const take = async () => (await inTime(find())) ?? ask();
  const passFailure = async (error: unknown) => {
    if (!isOutcomeUnknown(error)) throw error;
    await awaitReturn(pause);
    pause = Math.min(2 * pause, LONGEST_PAUSE_MS);
  };
  const end = () => {
    turn = undefined;
  };
  for (;;) {
    const answer = awaitAnswer();
    const found = await inTime(find());
    if (found !== undefined) return found;
    turn ??= runExclusive('bag', () => takeTurns('bag', take))
      .catch(passFailure)
      .finally(end);
    await inTime(Promise.race([turn, answer]));
  }
}

/** The platform's answer to a change. */
export type Answer = {
  payload: CartPayload | null | undefined;
  headers?: Readonly<Record<string, string>>;
};

/** Whether a change has failed because the platform no longer has the bag. */
export const isLoss = (error: unknown): boolean =>
  error instanceof ShopifyError && isCartLost(error.userErrors);

/** Gives the bag as the platform has changed it, or fails with the reasons of a refusal. */
export function accept(message: string, { headers, payload }: Answer): SuccessfulCartPayload {
  const { cart, userErrors } = payload ?? {};
  handleShopifyErrors(userErrors, message, headers);
  if (!payload || !cart) throw new ShopifyAPIError(message);
  tellTabs('bag');
  return { ...payload, cart };
}

type Goal = {
  /** The message of the error when the change is refused. */
  message: string;
  /** When the shopper has pressed, if something else came first. */
  pressedAt?: number;
  send: (cart: Cart | undefined) => Promise<Answer>;
  /** Whether the bag is as wanted. By default it is after the first answer, and if there is no bag. */
  isMet?: (cart: Cart | undefined) => boolean;
  /** Called with each answer that has news, however late. */
  onAnswer?: (payload: SuccessfulCartPayload, headers: Answer['headers']) => void;
  /** Called as soon as the change is refused, before any other press has its turn. By default the press fails. */
  onRefusal?: (refusal: ShopifyError) => void;
};

/**
 * Brings the bag to where a press wants it: reads it if it isn't known, compares, sends the change, and compares again. A
 * request that has failed without a refusal is sent once more. A refused one is told once the bag shows that it wasn't made
 * before: browsers may send a request twice.
 */
export const bring = (shop: Shop, goal: Goal): Promise<Cart | undefined> =>
  withPatience(async (inTime) => {
    const failures: unknown[] = [];
    let isMade = false;
    const { isMet = (cart) => !cart || isMade, message, onAnswer, onRefusal, send } = goal;
    const read = () => awaitShortly(inTime, readOnce(shop));
    const find = async () => {
      const known = await recall();
      return known && isMet(known.cart) ? known : undefined;
    };

    /** Sends the change. Its answer is remembered, also when nobody waits for it any more. */
    const change = async (cart: Cart | undefined) => {
      let isLeft = false;
      const question = askShop();
      const make = async () => {
        const answer = await during(send(cart));
        const payload = accept(message, answer);
        // By the time of a late answer, the shopper may have another bag.
        if ((await getBagId()) !== cart?.id) return;
        if (!cart) await setBagId(payload.cart.id);
        // The removal of what has sold out may hang.
        if (!isLeft) noteShortages(payload);
        const changed = { ...payload, cart: await during(takeOutSoldOut(shop, payload.cart, question)) };
        if (!rememberChanged(question, changed)) return;
        isMade = true;
        if (isLeft) tellMissedChange();
        onAnswer?.(changed, answer.headers);
      };
      const made = make().catch(async (error) => {
        if (cart && isLoss(error)) await forgetLostBag(cart.id);
        else if (!isLeft) throw error;
        // The change may have been made all the same.
        else if (isOutcomeUnknown(error)) noteMissedChange();
      });
      if (await awaitShortly(inTime, made)) return;
      isLeft = true;
      noteChange();
    };

    const ask = async () => {
      const known = await recall();
      if (!known) return read();
      const { cart } = known;
      if (failures.length > 1) {
        // Without its id, a new bag can't be found.
        throw cart ? new Error('The bag was not changed.', { cause: failures.at(-1) }) : new NoAnswer();
      }
      try {
        await change(cart);
      } catch (error) {
        const isRefusal = error instanceof ShopifyError;
        if (!isRefusal && !isOutcomeUnknown(error)) throw error;
        noteChange();
        if (!isRefusal) return failures.push(error);
        await read().catch(logInfo);
        const now = await recall();
        if (now && JSON.stringify(now.cart?.lines) !== JSON.stringify(cart?.lines)) return;
        if (!now || !onRefusal) throw error;
        onRefusal(error);
      }
    };
    return (await pursue(inTime, find, ask)).cart;
  }, goal.pressedAt);
