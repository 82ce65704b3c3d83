import {
  type CartPayload,
  isCartLost,
  type SuccessfulCartPayload,
} from '@framework/commerce-datasource/cart/cartPayload';
import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { ShopifyAPIError } from '@framework/commerce-datasource/records/ShopifyAPIError';
import { confirmChange } from '@/core/changes/confirmChange';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import { NoAnswer } from '@/core/changes/NoAnswer';
import type { InTime } from '@/core/changes/takeTurn';
import { type HasChanged, watchChanges } from '@/core/changes/watchChanges';
import { during } from '@/core/session/session';
import { readCart, type Shop, takeOutSoldOut } from './readBag';
import {
  BAG_KEY,
  isShortage,
  noteChange,
  noteLosses,
  noteMissedChange,
  noteRequest,
  remember,
  rememberLate,
  shareChange,
} from './rememberedBag';
import { handleShopifyErrors, ShopifyError } from './ShopifyError';

/** The line in which all changes of the bag wait for one another. */
export const BAG = 'bag';

/** The platform's answer to a change. */
export type Answer = {
  payload: CartPayload | null | undefined;
  headers?: Readonly<Record<string, string>>;
};

/** Tells from the bag whether a change was made. */
export type IsMadeIn = (cart: CartApiObjectFragment) => boolean;

type Change = {
  /** From the turn in which the change is made. */
  inTime: InTime;
  cartId: string;
  /** The message of the error when the change is refused. */
  message: string;
  isMadeIn: IsMadeIn;
  /** Names something that is put in, and must not get in twice. */
  addition?: string;
  /** Whether what has got in late still counts for the same press. */
  isCurrent?: (made: SuccessfulCartPayload) => Promise<boolean>;
  /** For what is refused the second time: whether an error may mean that it was done before. */
  mayBeDone?: (error: unknown) => boolean;
  /** Names a line whose quantity is set. */
  setting?: string;
  send: () => Promise<Answer>;
  /** Takes back what was done too often. */
  correct?: (made: SuccessfulCartPayload) => Promise<SuccessfulCartPayload>;
};

const NOTHING_ADDED = 'Item count unchanged after adding product to cart.';

/** Whether a change has failed because the platform no longer has the bag. */
export const isLoss = (error: unknown): boolean =>
  error instanceof ShopifyError && isCartLost(error.userErrors);

/** Whether the platform has refused a change of a bag that it still has. */
export const isRefusal = (error: unknown): boolean => error instanceof ShopifyError && !isLoss(error);

/**
 * Gives the bag as the platform has changed it, or fails with the reasons of a refusal. A bag that the platform has lost
 * keeps its id until there is another one in its place.
 */
export function accept(message: string, { headers, payload }: Answer): SuccessfulCartPayload {
  const { cart, userErrors } = payload ?? {};
  handleShopifyErrors(userErrors, message, headers);
  if (!payload || !cart) throw new ShopifyAPIError(message);
  shareChange();
  return { ...payload, cart };
}

/** Changes a bag. When the answer is lost, the bag itself tells whether the change was made. */
export async function confirmInBag(shop: Shop, asked: Change): Promise<SuccessfulCartPayload> {
  const { addition, cartId, correct, inTime, isCurrent, isMadeIn, mayBeDone, message, send, setting } = asked;
  /** Once nobody waits for the answer any more: whether it is older than another change. */
  let isOld: HasChanged | undefined;
  // A refusal may be meant for a repeated request, as long as no answer has shown the bag.
  let hasAnswer = false;
  const change = async () => {
    // A late answer is no news for the next customer.
    const answer = await during(send()).catch((error) => {
      // The change may have been made all the same, after the bag was read last.
      if (isOld && isOutcomeUnknown(error)) noteMissedChange();
      throw error;
    });
    const isOutdated = isOld?.(BAG_KEY);
    const accepted = accept(message, answer);
    hasAnswer = true;
    const payload = { ...accepted, cart: await during(takeOutSoldOut(shop, accepted.cart)) };
    if (isOld) rememberLate(payload, isOutdated);
    if (isMadeIn(payload.cart)) return payload;
    if (!isOld) {
      // The press is told the rest.
      noteLosses(payload);
      remember({ cart: payload.cart, warnings: [] });
    }
    handleShopifyErrors(payload.warnings.filter(isShortage), message, answer.headers);
    if (addition) throw new Error(NOTHING_ADDED);
    return payload;
  };
  const read = async () => {
    const cart = await readCart(shop, cartId);
    if (!cart || !isMadeIn(cart)) return undefined;
    shareChange();
    return { cart, userErrors: [], warnings: [] };
  };
  try {
    return await confirmChange({
      addition,
      isCurrent,
      change: () => noteRequest(change()),
      correct,
      inTime,
      mayBeMade: (error) => !hasAnswer && mayBeDone?.(error) === true,
      read,
      setting,
    });
  } catch (error) {
    if (error instanceof NoAnswer) noteChange();
    isOld = watchChanges();
    throw error;
  }
}
