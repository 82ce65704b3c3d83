import { ShopifyAPIError } from '@framework/storefront-api/ShopifyAPIError';
import type { CartIdSource } from '../CartIdMixin';
import type { Constructor } from '../mixin';
import { cartApi } from '../records/cartApi';
import type { LegacyCart } from '../records/LegacyCart';
import { runMiddleware } from '../runMiddleware';
import type { CartLinesMixin } from './CartLinesMixin';

type CartLines = InstanceType<ReturnType<typeof CartLinesMixin<Constructor<CartIdSource>>>>;

/** The cart's discount codes. The storefront replaces the whole list at once, so each change sends all codes. */
export const CartDiscountsMixin = <T extends Constructor<CartLines>>(Parent: T) =>
  class CartDiscounts extends Parent {
    async getCurrentDiscountCodes(cartId: string): Promise<string[]> {
      const { cart } = await this.sdk.getCartApiDiscountCodes({ id: cartId });
      return cart?.discountCodes.map(({ code }) => code) ?? [];
    }

    async applyPromo(code: string): Promise<LegacyCart> {
      const payload = await this._changeDiscountCodes('Unable to apply promo code', (codes) => [
        ...codes,
        code,
      ]);
      return runMiddleware(payload, cartApi(payload.cart), this.options.middleware?.applyPromo);
    }

    async removePromo(code: string): Promise<LegacyCart> {
      const payload = await this._changeDiscountCodes('Unable to remove promo codes', (codes) =>
        codes.filter((other) => other !== code),
      );
      return runMiddleware(payload, cartApi(payload.cart), this.options.middleware?.removePromo);
    }

    async _changeDiscountCodes(message: string, change: (codes: string[]) => string[]) {
      const cartId = await this.getCartId(false);
      if (!cartId) throw new ShopifyAPIError(message);
      const response = await this.sdk.cartApiDiscountCodesUpdate({
        cartId,
        discountCodes: change(await this.getCurrentDiscountCodes(cartId)),
        ...this.cartVariables,
      });
      const payload = response.cartDiscountCodesUpdate;
      this.assertSuccessfulCartResponse(message, payload);
      return payload;
    }
  };
