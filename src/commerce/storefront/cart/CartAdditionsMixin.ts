import type { SuccessfulCartPayload } from '@framework/commerce-datasource/cart/cartPayload';
import type { Constructor } from '@framework/commerce-datasource/mixin';
import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import type { CartLineInput, CartLineUpdateInput } from '@framework/storefront-api/schema.generated';
import { confirmChange } from '@/core/changes/confirmChange';
import { wasCutOff } from '@/core/changes/isOutcomeUnknown';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { type InTime, takeTurn } from '@/core/changes/takeTurn';
import { during } from '@/core/session/session';
import { findSurplus, watchAddition } from './bagLines';
import { BAG, isLoss } from './CartChangesMixin';
import type { OwnCart } from './CartOwnerMixin';
import { lateAnswers } from './lateAnswers';
import { findLostSurplus, forgetLost, noteLost } from './lostAdditions';
import { handleShopifyErrors } from './ShopifyError';
import { countSeen } from './seenLines';
import { isShortage } from './shortages';

/** Puts products into the bag, and takes back what a repeated request has put in twice. */
export const CartAdditionsMixin = <T extends Constructor<OwnCart>>(Parent: T) =>
  class CartAdditions extends Parent {
    override async addToNewCart(
      lines: CartLineInput[],
      inTime: InTime = during,
    ): Promise<SuccessfulCartPayload> {
      const buyerIdentity = { customerAccessToken: await inTime(this.getBuyerIdentityToken()) };
      const variables = { input: { lines, buyerIdentity }, ...this.cartVariables };
      const { data, headers } = await confirmChange({
        inTime,
        change: () => this.sdk.cartApiObjectCreate(variables),
        isUnknown: wasCutOff,
        // Without its id the new bag can't be found, so the next try makes another one.
        read: () => Promise.reject(new NoAnswer()),
      });
      const message = 'Unable to add to new cart';
      const payload = this._accept(message, { payload: data.cartCreate, headers });
      await this.setCartId(payload.cart.id);
      if (!payload.cart.lines.edges.length) {
        handleShopifyErrors(payload.warnings.filter(isShortage), message, headers);
      }
      return payload;
    }

    /** A bag that the platform has lost is replaced. */
    override async addToExistingCart(
      cartId: string,
      lines: CartLineInput[],
      inTime: InTime = during,
    ): Promise<SuccessfulCartPayload> {
      const variables = { lines, cartId, ...this.cartVariables };
      const ids = lines.map(({ merchandiseId }) => merchandiseId);
      const late = lateAnswers.getState();
      const before = await inTime(this.getLines(cartId));
      const addition = { before, cartId, lines };
      const wish = lines.map(({ merchandiseId, quantity }) => `${quantity} ${merchandiseId}`).join();
      // Once the shopper has seen the last one in the bag, they mean another one.
      const name = `bag ${cartId} ${wish} beside ${countSeen(ids)}`;
      try {
        const made = await this._change({
          addition: name,
          cartId,
          inTime,
          message: 'Unable to add to existing cart',
          isDoneOnce: true,
          isMadeIn: watchAddition(before, ids),
          correct: async (payload) => {
            // The surplus may be what another tab has added meanwhile.
            if (late !== lateAnswers.getState()) return payload;
            const surplus = findSurplus(payload.cart, addition);
            return surplus.length ? this._takeBack(cartId, surplus) : payload;
          },
          send: async () => {
            const { data, headers } = await this.sdk.cartApiLinesAdd(variables);
            return { payload: data.cartLinesAdd, headers };
          },
        });
        forgetLost(ids);
        return made;
      } catch (error) {
        if (error instanceof NoAnswer) noteLost(name, addition);
        if (!isLoss(error)) throw error;
        this._loseBag(cartId);
        return this.addToNewCart(lines, inTime);
      }
    }

    async _takeBack(cartId: string, surplus: CartLineUpdateInput[]): Promise<SuccessfulCartPayload> {
      const variables = { cartId, lines: surplus, ...this.cartVariables };
      const { cartLinesUpdate } = await this.sdk.cartApiLinesUpdate(variables);
      return this._accept('Unable to take back what was added twice', { payload: cartLinesUpdate });
    }

    /** Takes additions without an answer back as far as the bag has more of them than the shopper asked for. */
    async _takeBackRepeats(read: CartApiObjectFragment): Promise<void> {
      if (!findLostSurplus(read).length) return;
      await takeTurn(BAG, async (inTime) => {
        // Changes that were waiting before this one may have changed the bag.
        const cart = await inTime(this.readCart(read.id));
        const surplus = cart ? findLostSurplus(cart) : [];
        if (surplus.length) await inTime(this._takeBack(read.id, surplus));
      });
    }
  };

export type CartFiller = InstanceType<ReturnType<typeof CartAdditionsMixin<Constructor<OwnCart>>>>;
