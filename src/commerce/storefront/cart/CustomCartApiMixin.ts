import { type MiddlewareFunction, runMiddleware } from '@framework/commerce-datasource/base/runMiddleware';
import type { CartDataSource } from '@framework/commerce-datasource/cart/CartApiMixin';
import {
  type CartPayload,
  isCartGone,
  type SuccessfulCartPayload,
} from '@framework/commerce-datasource/cart/cartPayload';
import type { Constructor } from '@framework/commerce-datasource/mixin';
import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { cartApi } from '@framework/commerce-datasource/records/cartApi';
import type { LegacyCart } from '@framework/commerce-datasource/records/LegacyCart';
import type { CartLineInput, CartLineUpdateInput } from '@framework/storefront-api/schema.generated';
import { notifyTabs } from '@platform/device/tabs';
import { bagMetafieldsIdentifiers } from '@/commerce/storefront/metafields';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import { invalidateAndCatchUp } from './bagCache';
import { addToBag, setQuantity, updateLines } from './changeBag';
import { getBagId, getBuyerToken, setBagId } from './ownBag';
import { fetchBag } from './readBag';
import { ShopifyError } from './ShopifyError';
import { ADDITION_REFUSED, addLines, createBag, NEW_BAG_REFUSED, requirePayload } from './sendChange';

/** The legacy cart, together with the shop's own record. */
type CartWithSource = LegacyCart & { data?: CartApiObjectFragment };

/** Makes the legacy cart, and runs the step that the data source's owner has set for it. */
async function toLegacy(
  data: CartApiObjectFragment,
  step?: MiddlewareFunction<LegacyCart>,
): Promise<CartWithSource> {
  const cart: CartWithSource = { ...cartApi(data), data };
  return runMiddleware<LegacyCart>(data, cart, step);
}

/** Accepts the answer to a change that `reconcileBag` knows nothing of: the bag is refetched, in the other tabs, too. */
const acceptAndNotify: typeof requirePayload = (message, answer) => {
  const payload = requirePayload(message, answer);
  invalidateAndCatchUp();
  notifyTabs('bag');
  return payload;
};

/**
 * The bag as a part of the shop's data source, as other apps use it. This app's own way to the bag begins in
 * `src/customer/cart/cart.ts`.
 */
export const CustomCartApiMixin = <T extends Constructor<CartDataSource>>(Parent: T) =>
  class CustomCartApi extends Parent {
    override get cartVariables() {
      return { ...super.cartVariables, metafieldsIdentifiers: bagMetafieldsIdentifiers };
    }

    getBuyerIdentityToken(): Promise<string | undefined> {
      return getBuyerToken(this);
    }

    override assertSuccessfulCartResponse(
      message: string,
      payload: CartPayload | null | undefined,
      headers?: Readonly<Record<string, string>>,
    ): asserts payload is SuccessfulCartPayload {
      acceptAndNotify(message, { payload, headers });
    }

    override getCartId(): Promise<string | undefined> {
      return getBagId();
    }

    override setCartId(cartId?: string): Promise<void> {
      return setBagId(cartId);
    }

    override async fetchCart(): Promise<CartWithSource> {
      const cart = await fetchBag(this);
      return cart ? toLegacy(cart, this.middleware?.fetchCart) : { items: [] };
    }

    override async addToCart(
      merchandiseId: string,
      quantity?: number,
      attachCheckoutToken?: boolean,
    ): Promise<CartWithSource> {
      const cart = await addToBag(this, { merchandiseId, needsProof: attachCheckoutToken, quantity });
      return toLegacy(cart, this.middleware?.addToCart);
    }

    override async addToNewCart(lines: CartLineInput[]): Promise<CartApiObjectFragment> {
      const { cart } = requirePayload(NEW_BAG_REFUSED, await createBag(this, lines));
      await setBagId(cart.id);
      invalidateAndCatchUp();
      return cart;
    }

    /** A bag that the shop has lost is replaced. */
    override async addToExistingCart(cartId: string, lines: CartLineInput[]): Promise<CartApiObjectFragment> {
      try {
        return acceptAndNotify(ADDITION_REFUSED, await addLines(this, cartId, lines)).cart;
      } catch (error) {
        if (error instanceof ShopifyError && isCartGone(error.userErrors)) return this.addToNewCart(lines);
        if (isOutcomeUnknown(error)) invalidateAndCatchUp();
        throw error;
      }
    }

    override async updateCartItemQty(lineId: string, quantity: number): Promise<CartWithSource> {
      return toLegacy(await setQuantity(this, [lineId], quantity), this.middleware?.updateCartItemQty);
    }

    override async removeCartItem(lineId: string): Promise<CartWithSource> {
      return toLegacy(await setQuantity(this, [lineId], 0), this.middleware?.removeCartItem);
    }

    /** Changes several lines in one request; does nothing without a bag. */
    async updateCartItems(lines: CartLineUpdateInput[]): Promise<CartWithSource | undefined> {
      const cart = await updateLines(this, lines);
      return cart && toLegacy(cart);
    }
  };
