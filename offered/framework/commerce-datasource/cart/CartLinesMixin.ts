import { ShopifyAPIError } from '@framework/storefront-api/ShopifyAPIError';
import type { CartLineInput } from '@framework/storefront-api/schema.generated';
import type { CartIdSource } from '../CartIdMixin';
import { cartFlags } from '../denormalizers/includeFlags';
import type { Constructor } from '../mixin';
import type { CartApiObjectFragment } from '../operations/responses.generated';
import { cartApi } from '../records/cartApi';
import type { LegacyCart } from '../records/LegacyCart';
import { runMiddleware } from '../runMiddleware';
import { type CartPayload, isCartMissing, type SuccessfulCartPayload } from './cartPayload';

const QUANTITY_ERROR_MESSAGE = 'Unable to update cart item quantity';

/** This device's cart and its lines. A customer's unfinished checkout on another device is not continued. */
export const CartLinesMixin = <T extends Constructor<CartIdSource>>(Parent: T) =>
  class CartLines extends Parent {
    /** The variables shared by all cart operations. */
    get cartVariables() {
      return {
        ...this.context,
        metafieldsIdentifiers: this.metafieldsIdentifiers,
        ...cartFlags(this.extraAccessScopes),
      };
    }

    assertSuccessfulCartResponse(
      message: string,
      payload: CartPayload | null | undefined,
    ): asserts payload is SuccessfulCartPayload {
      if (payload?.cart && payload.userErrors.length === 0) return;
      if (isCartMissing(payload?.userErrors)) void this.setCartId().catch(() => undefined);
      console.error('CartApiMixin error:', message, JSON.stringify(payload?.userErrors));
      throw new ShopifyAPIError(message, payload?.userErrors);
    }

    async addToCart(merchandiseId: string, quantity = 1): Promise<LegacyCart> {
      const cartId = await this.getCartId(false);
      const lines = [{ merchandiseId, quantity }];
      const cart = await (cartId ? this.addToExistingCart(cartId, lines) : this.addToNewCart(lines));
      return runMiddleware(cart, cartApi(cart), this.options.middleware?.addToCart);
    }

    /** Adds lines to the cart. If the storefront no longer has the cart, a new one is created with these lines. */
    async addToExistingCart(cartId: string, lines: CartLineInput[]): Promise<CartApiObjectFragment> {
      const { data } = await this.sdk.cartApiLinesAdd({ lines, cartId, ...this.cartVariables });
      const payload = data.cartLinesAdd;
      try {
        this.assertSuccessfulCartResponse('Unable to add to cart', payload);
        return payload.cart;
      } catch (error) {
        if (error instanceof ShopifyAPIError && isCartMissing(payload?.userErrors)) {
          return this.addToNewCart(lines);
        }
        throw error;
      }
    }

    async addToNewCart(lines: CartLineInput[]): Promise<CartApiObjectFragment> {
      const buyerIdentity = {
        customerAccessToken: await this.getCustomerToken(),
        countryCode: this.country,
      };
      const { data } = await this.sdk.cartApiObjectCreate({
        input: { lines, buyerIdentity },
        ...this.cartVariables,
      });
      const payload = data.cartCreate;
      this.assertSuccessfulCartResponse('Unable to add to cart', payload);
      await this.setCartId(payload.cart.id);
      return payload.cart;
    }

    async fetchCart(): Promise<LegacyCart> {
      const id = await this.getCartId(false);
      const cart = id && (await this.sdk.cartApiObjectById({ id, ...this.cartVariables })).cart;
      return cart ? runMiddleware(cart, cartApi(cart), this.options.middleware?.fetchCart) : { items: [] };
    }

    /** Removes the cart from this device only. The storefront keeps it. */
    async destroyCart(): Promise<void> {
      await this.setCartId();
    }

    async removeCartItem(lineId: string): Promise<LegacyCart> {
      const cartId = await this.getCartId(false);
      if (!cartId) throw new ShopifyAPIError(QUANTITY_ERROR_MESSAGE);
      const response = await this.sdk.cartApiLinesRemove({ cartId, ids: [lineId], ...this.cartVariables });
      const payload = response.cartLinesRemove;
      this.assertSuccessfulCartResponse(QUANTITY_ERROR_MESSAGE, payload);
      return runMiddleware(payload.cart, cartApi(payload.cart), this.options.middleware?.removeCartItem);
    }

    async updateCartItemQty(lineId: string, quantity: number): Promise<LegacyCart> {
      const cartId = await this.getCartId(false);
      if (!cartId) throw new ShopifyAPIError(QUANTITY_ERROR_MESSAGE);
      const lines = [{ id: lineId, quantity }];
      const response = await this.sdk.cartApiLinesUpdate({ cartId, lines, ...this.cartVariables });
      const payload = response.cartLinesUpdate;
      this.assertSuccessfulCartResponse(QUANTITY_ERROR_MESSAGE, payload);
      return runMiddleware(payload.cart, cartApi(payload.cart), this.options.middleware?.updateCartItemQty);
    }

    async setCustomerInfo({ cartId, email }: { cartId: string; email: string }): Promise<LegacyCart> {
      const response = await this.sdk.cartApiBuyerIdentityUpdate({
        cartId,
        buyerIdentity: { email },
        ...this.cartVariables,
      });
      const payload = response.cartBuyerIdentityUpdate;
      this.assertSuccessfulCartResponse('Unable to update customer info', payload);
      return runMiddleware(payload.cart, cartApi(payload.cart), this.options.middleware?.setCustomerInfo);
    }
  };
