import { runMiddleware } from '@framework/commerce-datasource/base/runMiddleware';
import type { SuccessfulCartPayload } from '@framework/commerce-datasource/cart/cartPayload';
import type { Constructor } from '@framework/commerce-datasource/mixin';
import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import type { LegacyCart } from '@framework/commerce-datasource/records/LegacyCart';
import { ShopifyAPIError } from '@framework/commerce-datasource/records/ShopifyAPIError';
import type { CartLineInput, CartLineUpdateInput } from '@framework/storefront-api/schema.generated';
import { takeTurns } from '@platform/device/tabs';
import { inTurn } from '@/core/changes/inTurn';
import { type InTime, takeTurn } from '@/core/changes/takeTurn';
import { logSentryError } from '@/core/logging/crashReports';
import { during } from '@/core/session/session';
import { countChanges } from './bagChanges';
import { readLines, watchQuantity, watchUpdates } from './bagLines';
import type { CartFiller } from './CartAdditionsMixin';
import { type Answer, BAG, isLoss } from './CartChangesMixin';
import { hasItsBuyer } from './CartOwnerMixin';
import type { CartWithSource } from './CartReadingMixin';
import { clearSlots } from './cartSlots';
import { createLineAttributes } from './lineAttributes';
import { forgetLost } from './lostAdditions';
import { noteSeen } from './seenLines';
import { splitBySale } from './splitBySale';

const REPORT_NAME = 'add-to-cart';
const NO_BUYER_WHILE_SIGNED_IN =
  'Cart is missing buyer identity while signed in, cached cart ID will be invalidated.';
const BUYER_WHILE_SIGNED_OUT =
  'Cart has buyer identity while signed out, cached cart ID will be invalidated.';

/** Reports a cart; of the buyer only the id is in the report. */
function reportStrangeBuyer(cart: CartApiObjectFragment): void {
  const { customer } = cart.buyerIdentity;
  const message = customer ? BUYER_WHILE_SIGNED_OUT : NO_BUYER_WHILE_SIGNED_IN;
  const buyerIdentity = { customer: customer && { id: customer.id } };
  logSentryError(new Error(message), REPORT_NAME, { data: { cart: { ...cart, buyerIdentity } } });
}

/**
 * Reads and changes the bag for the rest of the app, and fills it again after it has expired. Changes are made one after
 * another, each for the customer who has asked for it.
 */
export const CustomCartApiMixin = <T extends Constructor<CartFiller>>(Parent: T) =>
  class CustomCartApi extends Parent {
    /** Bags that have expired, and whose lines are in another one. */
    readonly _refilled = new Set<string>();

    /** A bag whose buyer doesn't fit who is signed in is given up. */
    override async fetchCart(): Promise<CartWithSource> {
      const changes = countChanges();
      const id = await this.getCartId();
      const cart = id && (await during(this.readCart(id)));
      if (cart) await this._takeBackRepeats(cart);
      // A change may have been made meanwhile, here or in another tab, so that this answer is outdated.
      if (changes !== countChanges()) return this.fetchCart();
      if (!cart) {
        this._loseBag(id);
        return { items: [] };
      }
      if (hasItsBuyer(cart)) {
        const bag = this.toBag({ cart, warnings: [] });
        return runMiddleware<LegacyCart>(cart, bag, this.middleware?.fetchCart);
      }
      reportStrangeBuyer(cart);
      await clearSlots(id);
      return { items: [] };
    }

    override async addToCart(
      merchandiseId: string,
      quantity?: number,
      attachCheckoutToken = false,
    ): Promise<CartWithSource> {
      try {
        return await takeTurn(BAG, async (inTime) => {
          const attributes = await createLineAttributes(attachCheckoutToken);
          const lines = [{ attributes, merchandiseId, quantity: quantity || 1 }];
          const payload = await this._putIntoBag(lines, inTime);
          return runMiddleware<LegacyCart>(payload.cart, this.toBag(payload), this.middleware?.addToCart);
        });
      } catch (error) {
        logSentryError(error, REPORT_NAME);
        throw error;
      }
    }

    /** Tabs take turns, so that they don't make a bag each, nor take back what another one has just added. */
    _putIntoBag(lines: CartLineInput[], inTime: InTime): Promise<SuccessfulCartPayload> {
      return takeTurns('bag', async () => this._put(await this.getCartId(), lines, inTime));
    }

    _put(cartId: string | undefined, lines: CartLineInput[], inTime: InTime): Promise<SuccessfulCartPayload> {
      return cartId ? this.addToExistingCart(cartId, lines, inTime) : this.addToNewCart(lines, inTime);
    }

    /** Puts the lines of an expired, unpaid bag into the current one, or into a new one. */
    async refill(expired: CartApiObjectFragment): Promise<CartWithSource> {
      await takeTurn(BAG, async (inTime) => {
        // A checkout may say twice that it has expired.
        if (this._refilled.has(expired.id)) return;
        const lines = readLines(expired);
        const sold = await inTime(this._findSold(lines.map(({ merchandiseId }) => merchandiseId)));
        const { notices, wanted } = splitBySale(lines, sold);
        const cartId = await this.getCartId();
        const hasOther = cartId !== undefined && cartId !== expired.id;
        if (wanted.length) {
          this.toBag(await this._put(hasOther ? cartId : undefined, wanted, inTime));
          notices.unshift({ reason: 'refilled', lineId: expired.id });
        } else if (!hasOther) await this.setCartId();
        this._refilled.add(expired.id);
        this._getNotices().push(...notices);
      });
      return this.fetchCart();
    }

    override updateCartItemQty(lineId: string, quantity: number): Promise<CartWithSource> {
      return this._setQuantity(lineId, quantity, async (cartId) => {
        const variables = { cartId, lines: [{ id: lineId, quantity }], ...this.cartVariables };
        return { payload: (await this.sdk.cartApiLinesUpdate(variables)).cartLinesUpdate };
      });
    }

    override removeCartItem(lineId: string): Promise<CartWithSource> {
      return this._setQuantity(lineId, 0, async (cartId) => {
        const variables = { cartId, ids: [lineId], ...this.cartVariables };
        return { payload: (await this.sdk.cartApiLinesRemove(variables)).cartLinesRemove };
      });
    }

    /** Sets a line's quantity. After several quick presses, only the last one counts. */
    _setQuantity(
      lineId: string,
      quantity: number,
      send: (cartId: string) => Promise<Answer>,
    ): Promise<CartWithSource> {
      const message = 'Unable to update cart item quantity';
      const change = async (inTime: InTime) => {
        const cartId = await this.getCartId();
        if (!cartId) throw new ShopifyAPIError(message);
        const before = await inTime(this.getLines(cartId));
        const line = before.find(({ id }) => id === lineId);
        const payload = await this._change({
          cartId,
          inTime,
          message,
          isDoneOnce: quantity === 0 && line !== undefined,
          isMadeIn: watchQuantity(before, lineId, quantity),
          setting: lineId,
          send: () => send(cartId),
        });
        const bag = this.toBag(payload);
        noteSeen(bag);
        if (line) forgetLost([line.merchandiseId]);
        return bag;
      };
      return inTurn(`bag line ${lineId}`, change, { line: BAG });
    }

    /** Changes several lines in one request; does nothing without a bag. */
    updateCartItems(lines: CartLineUpdateInput[]): Promise<CartWithSource | undefined> {
      return takeTurn(BAG, async (inTime) => {
        const cartId = await this.getCartId();
        if (!cartId) return undefined;
        const variables = { cartId, lines, ...this.cartVariables };
        const updating = this._change({
          cartId,
          inTime,
          message: 'Unable to update cart items',
          isMadeIn: watchUpdates(lines),
          send: async () => ({ payload: (await this.sdk.cartApiLinesUpdate(variables)).cartLinesUpdate }),
        });
        const payload = await updating.catch((error) => {
          if (isLoss(error)) return undefined;
          throw error;
        });
        return payload && this.toBag(payload);
      });
    }
  };
