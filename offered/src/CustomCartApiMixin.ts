import type { CartApiObjectFragment } from '@framework/storefront-api/fragments.generated';
import type { CartLineInput, CartLineUpdateInput } from '@framework/storefront-api/schema.generated';
import type { CartDataSource } from '@offered/framework/commerce-datasource/cart/CartApiMixin';
import {
  type CartPayload,
  isCartMissing,
  type SuccessfulCartPayload,
} from '@offered/framework/commerce-datasource/cart/cartPayload';
import type { Constructor } from '@offered/framework/commerce-datasource/mixin';
import { cartApi } from '@offered/framework/commerce-datasource/records/cartApi';
import type { LegacyCart } from '@offered/framework/commerce-datasource/records/LegacyCart';
import { type MiddlewareFunction, runMiddleware } from '@offered/framework/commerce-datasource/runMiddleware';
import { getLastBag, invalidateAndRefreshBag } from '@/commerce/storefront/cart/bagCache';
import { getBagId, setBagId } from '@/commerce/storefront/cart/ownBag';
import { ShopifyError } from '@/commerce/storefront/cart/ShopifyError';
import {
  ADDITION_REFUSED,
  addLines,
  type BagResponse,
  createBag,
  NEW_BAG_REFUSED,
  requirePayload,
} from '@/commerce/storefront/cart/sendChange';
import { shopBag } from '@/commerce/storefront/cart/shopBag';
import { isSignedIn } from '@/commerce/storefront/cart/storedBags';
import { bagMetafieldsIdentifiers } from '@/commerce/storefront/metafields';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';

/** The legacy cart, together with the shop's own record. */
type CartWithSource = LegacyCart & { data?: CartApiObjectFragment };

/** Returns the cached bag as a legacy cart, and runs the data source's middleware on it. */
async function getLegacyCart(middleware?: MiddlewareFunction<LegacyCart>): Promise<CartWithSource> {
  const data = getLastBag();
  if (!data) return { items: [] };
  const cart: CartWithSource = { ...cartApi(data), data };
  return runMiddleware<LegacyCart>(data, cart, middleware);
}

/** Returns the payload of a change that was not caused by a press, and refetches the bag. */
const acceptChange: typeof requirePayload = (message, response) => {
  const payload = requirePayload(message, response);
  invalidateAndRefreshBag();
  return payload;
};

/** The bag as part of the shop's data source. The app's screens use `src/customer/cart/cart.ts`. */
export const CustomCartApiMixin = <T extends Constructor<CartDataSource>>(Parent: T) =>
  class CustomCartApi extends Parent {
    override get cartVariables() {
      return { ...super.cartVariables, metafieldsIdentifiers: bagMetafieldsIdentifiers };
    }

    async getBuyerIdentityToken(): Promise<string | undefined> {
      return isSignedIn() ? this.getCustomerToken() : undefined;
    }

    override assertSuccessfulCartResponse(
      message: string,
      payload: CartPayload | null | undefined,
      headers?: Readonly<Record<string, string>>,
    ): asserts payload is SuccessfulCartPayload {
      // The optional parts of the products are not used here.
      acceptChange(message, { payload: payload as BagResponse['payload'], headers });
    }

    override getCartId(): Promise<string | undefined> {
      return getBagId();
    }

    override setCartId(cartId?: string): Promise<void> {
      return setBagId(cartId);
    }

    override async fetchCart(): Promise<CartWithSource> {
      const cart = await shopBag.fetch();
      return cart ? getLegacyCart(this.options.middleware?.fetchCart) : { items: [] };
    }

    override async addToCart(
      merchandiseId: string,
      quantity?: number,
      attachCheckoutToken?: boolean,
    ): Promise<CartWithSource> {
      await shopBag.add({ merchandiseId, needsAppCheckToken: attachCheckoutToken, quantity });
      return getLegacyCart(this.options.middleware?.addToCart);
    }

    override async addToNewCart(lines: CartLineInput[]): Promise<CartApiObjectFragment> {
      const { cart } = requirePayload(NEW_BAG_REFUSED, await createBag(lines));
      await setBagId(cart.id);
      invalidateAndRefreshBag();
      return cart;
    }

    /** Creates a new bag if the shop no longer has this one. */
    override async addToExistingCart(cartId: string, lines: CartLineInput[]): Promise<CartApiObjectFragment> {
      try {
        return acceptChange(ADDITION_REFUSED, await addLines({ cartId }, lines)).cart;
      } catch (error) {
        if (error instanceof ShopifyError && isCartMissing(error.userErrors)) return this.addToNewCart(lines);
        if (isOutcomeUnknown(error)) invalidateAndRefreshBag();
        throw error;
      }
    }

    override async updateCartItemQty(lineId: string, quantity: number): Promise<CartWithSource> {
      await shopBag.setQuantity([lineId], quantity);
      return getLegacyCart(this.options.middleware?.updateCartItemQty);
    }

    override async removeCartItem(lineId: string): Promise<CartWithSource> {
      await shopBag.setQuantity([lineId], 0);
      return getLegacyCart(this.options.middleware?.removeCartItem);
    }

    /** Changes several lines in one request; does nothing without a bag. */
    async updateCartItems(lines: CartLineUpdateInput[]): Promise<CartWithSource | undefined> {
      await shopBag.updateLines(lines);
      return getLastBag() && getLegacyCart();
    }
  };
