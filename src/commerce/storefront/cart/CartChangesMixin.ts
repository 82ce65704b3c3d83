import {
  type CartPayload,
  isCartLost,
  type SuccessfulCartPayload,
} from '@framework/commerce-datasource/cart/cartPayload';
import type { Constructor } from '@framework/commerce-datasource/mixin';
import { ShopifyAPIError } from '@framework/commerce-datasource/records/ShopifyAPIError';
import { runExclusive } from '@framework/storage/runExclusive';
import { tellTabs } from '@platform/device/tabs';
import { confirmChange } from '@/core/changes/confirmChange';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import { NoAnswer } from '@/core/changes/NoAnswer';
import type { InTime } from '@/core/changes/takeTurn';
import { noteChange } from './bagChanges';
import { hasShrunk, type IsMadeIn } from './bagLines';
import type { CartReader } from './CartReadingMixin';
import { noteLateAnswer } from './lateAnswers';
import { handleShopifyErrors, ShopifyError } from './ShopifyError';
import { isShortage } from './shortages';

type Headers = Readonly<Record<string, string>>;
export type Answer = { payload: CartPayload | null | undefined; headers?: Headers };

type Change = {
  /** From the turn in which the change is made. */
  inTime: InTime;
  cartId: string;
  /** The message of the error when the change is refused. */
  message: string;
  isMadeIn: IsMadeIn;
  /** Names something that is put in, and must not get in twice. */
  addition?: string;
  /** For what is refused the second time: it may have been done before. */
  isDoneOnce?: boolean;
  /** Names a line whose quantity is set. */
  setting?: string;
  send: () => Promise<Answer>;
  /** Takes back what was done too often. */
  correct?: (made: SuccessfulCartPayload) => Promise<SuccessfulCartPayload>;
};

/** The line in which the changes of the bag wait for one another. */
export const BAG = 'bag';

const NOTHING_ADDED = 'Item count unchanged after adding product to cart.';

export const isLoss = (error: unknown): boolean =>
  error instanceof ShopifyError && isCartLost(error.userErrors);

/** Notes a change that the platform has made, and tells the other tabs. */
function shareChange(): void {
  noteChange();
  tellTabs('bag');
}

/** Changes the bag. When the answer to a change is lost, the bag itself tells whether it was made. */
export const CartChangesMixin = <T extends Constructor<CartReader>>(Parent: T) =>
  class CartChanges extends Parent {
    /** A bag that the platform has lost keeps its id until there is another one in its place. */
    override assertSuccessfulCartResponse(
      message: string,
      payload: CartPayload | null | undefined,
      headers?: Headers,
    ): asserts payload is SuccessfulCartPayload {
      if (payload?.cart && payload.userErrors.length === 0) {
        shareChange();
        return;
      }
      handleShopifyErrors(payload?.userErrors, message, headers);
      throw new ShopifyAPIError(message);
    }

    /** The bag as the platform has changed it. */
    _accept(message: string, { headers, payload }: Answer): SuccessfulCartPayload {
      this.assertSuccessfulCartResponse(message, payload, headers);
      return payload;
    }

    async _change({
      addition,
      cartId,
      correct,
      inTime,
      isDoneOnce = false,
      isMadeIn,
      message,
      send,
      setting,
    }: Change): Promise<SuccessfulCartPayload> {
      let isAwaited = true;
      // A refusal may be meant for a repeated request, as long as no answer has shown the bag.
      let mayBeDone = isDoneOnce;
      const change = async () => {
        const answer = await send();
        const payload = this._accept(message, answer);
        mayBeDone = false;
        if (!isAwaited) noteLateAnswer();
        if (isMadeIn(payload.cart)) return payload;
        this._followRefusal(payload);
        handleShopifyErrors(payload.warnings.filter(isShortage), message, answer.headers);
        if (addition) throw new Error(NOTHING_ADDED);
        return payload;
      };
      const read = async () => {
        const cart = await this.readCart(cartId);
        if (!cart || !isMadeIn(cart)) return undefined;
        shareChange();
        return { cart, userErrors: [], warnings: [] };
      };
      try {
        return await confirmChange({
          addition,
          change,
          correct,
          inTime,
          isUnknown: (error) =>
            isOutcomeUnknown(error) || (mayBeDone && error instanceof ShopifyError && !isLoss(error)),
          read,
          setting,
        });
      } catch (error) {
        isAwaited = false;
        if (error instanceof NoAnswer) noteChange();
        throw error;
      }
    }

    /** A refusal, too, tells what the bag holds. What it has lost is named there; the press is told the rest. */
    _followRefusal({ cart, warnings }: SuccessfulCartPayload): void {
      const before = this._known?.lines ?? [];
      this.toBag({ cart, warnings: warnings.filter(({ target }) => hasShrunk(before, cart, target)) });
    }

    /** Ends when the changes that were asked for before it have ended. */
    settle(): Promise<void> {
      return runExclusive(BAG, async () => {});
    }
  };

export type CartChanger = InstanceType<ReturnType<typeof CartChangesMixin<Constructor<CartReader>>>>;
