import { runMiddleware } from '@framework/commerce-datasource/base/runMiddleware';
import type { CartDataSource } from '@framework/commerce-datasource/cart/CartApiMixin';
import {
  type CartPayload,
  isCartLost,
  type SuccessfulCartPayload,
} from '@framework/commerce-datasource/cart/cartPayload';
import type { Constructor } from '@framework/commerce-datasource/mixin';
import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { cartApi } from '@framework/commerce-datasource/records/cartApi';
import type { LegacyCart } from '@framework/commerce-datasource/records/LegacyCart';
import { ShopifyAPIError } from '@framework/commerce-datasource/records/ShopifyAPIError';
import type { CartLineInput, CartLineUpdateInput } from '@framework/storefront-api/schema.generated';
import { logError } from '@/core/logging/console';
import { logSentryError } from '@/core/logging/crashReports';
import { runExclusive } from '@/core/storage/runExclusive';
import { watchSignOut } from '@/state/session/signOut/signOuts';
import { isSignedIn } from './buyerIdentity';
import { createLineAttributes } from './lineAttributes';
import { handleShopifyErrors, ShopifyError } from './ShopifyError';
import { dropCartId, readCartId, writeCartId } from './storedCart';

type Headers = Readonly<Record<string, string>>;

/** The bag, with the platform's own record of it. */
export interface CartWithSource extends LegacyCart {
  data?: CartApiObjectFragment;
}

const REPORT_NAME = 'add-to-cart';
const NO_BUYER_WHILE_SIGNED_IN =
  'Cart is missing buyer identity while signed in, cached cart ID will be invalidated.';
const BUYER_WHILE_SIGNED_OUT =
  'Cart has buyer identity while signed out, cached cart ID will be invalidated.';

const withSource = (cart: CartApiObjectFragment): CartWithSource => ({ ...cartApi(cart), data: cart });

/** Reports name the buyer by id alone. */
function reportCart(message: string, cart: CartApiObjectFragment): void {
  const { customer } = cart.buyerIdentity;
  const buyerIdentity = { customer: customer && { id: customer.id } };
  logSentryError(new Error(message), REPORT_NAME, { data: { cart: { ...cart, buyerIdentity } } });
}

/** The app's own rules for the bag: whom it belongs to, what its lines carry, and that none of them gets lost. */
export const CustomCartApiMixin = <T extends Constructor<CartDataSource>>(Parent: T) =>
  class CustomCartApi extends Parent {
    async getBuyerIdentityToken(): Promise<string | undefined> {
      return isSignedIn() ? this.getCustomerToken() : undefined;
    }

    /** A refusal that means the bag itself costs its id: the one named, else whichever is stored. */
    override assertSuccessfulCartResponse(
      message: string,
      payload: CartPayload | null | undefined,
      headers?: Headers,
      cartId?: string,
    ): asserts payload is SuccessfulCartPayload {
      if (payload?.cart && payload.userErrors.length === 0) return;
      if (isCartLost(payload?.userErrors)) dropCartId(cartId).catch(logError);
      handleShopifyErrors(payload?.userErrors, message, headers);
      throw new ShopifyAPIError(message);
    }

    override async getCartId(): Promise<string | undefined> {
      return readCartId(await this.getBuyerIdentityToken());
    }

    override async setCartId(cartId?: string): Promise<void> {
      await (cartId ? writeCartId(cartId, await this.getBuyerIdentityToken()) : dropCartId());
    }

    /** A bag whose buyer doesn't fit who is signed in is given up. */
    override async fetchCart(): Promise<CartWithSource> {
      const id = await this.getCartId();
      const cart = id && (await this.sdk.cartApiObjectById({ id, ...this.cartVariables })).cart;
      if (!cart) return { items: [] };
      const hasBuyer = Boolean(cart.buyerIdentity.customer);
      if (hasBuyer === isSignedIn()) {
        return runMiddleware<LegacyCart>(cart, withSource(cart), this.middleware?.fetchCart);
      }
      reportCart(hasBuyer ? BUYER_WHILE_SIGNED_OUT : NO_BUYER_WHILE_SIGNED_IN, cart);
      await dropCartId(id);
      return { items: [] };
    }

    override async addToCart(
      merchandiseId: string,
      quantity?: number,
      attachCheckoutToken = false,
    ): Promise<CartWithSource> {
      try {
        const attributes = await createLineAttributes(attachCheckoutToken);
        const lines = [{ attributes, merchandiseId, quantity: quantity || 1 }];
        const cartId = await this.getCartId();
        const cart = await (cartId ? this.addToExistingCart(cartId, lines) : this.addToNewCart(lines));
        return await runMiddleware<LegacyCart>(cart, withSource(cart), this.middleware?.addToCart);
      } catch (error) {
        logSentryError(error, REPORT_NAME);
        throw error;
      }
    }

    /** Lines that are added at the same time share one new bag. */
    override async addToNewCart(lines: CartLineInput[]): Promise<CartApiObjectFragment> {
      const made = await runExclusive('cartCreation', async () => {
        const cartId = await this.getCartId();
        return cartId ?? this.createCart(lines);
      });
      return typeof made === 'string' ? this.addToExistingCart(made, lines) : made;
    }

    async createCart(lines: CartLineInput[]): Promise<CartApiObjectFragment> {
      const assertSignedIn = watchSignOut();
      const buyerIdentity = { customerAccessToken: await this.getBuyerIdentityToken() };
      const { data, headers } = await this.sdk.cartApiObjectCreate({
        input: { lines, buyerIdentity },
        ...this.cartVariables,
      });
      const payload = data.cartCreate;
      this.assertSuccessfulCartResponse('Unable to add to new cart', payload, headers);
      // Whoever uses the app now must not get the bag of the customer who has left.
      assertSignedIn();
      await this.setCartId(payload.cart.id);
      return payload.cart;
    }

    /** A bag that the platform has lost is replaced. */
    override async addToExistingCart(cartId: string, lines: CartLineInput[]): Promise<CartApiObjectFragment> {
      const { data, headers } = await this.sdk.cartApiLinesAdd({ lines, cartId, ...this.cartVariables });
      const payload = data.cartLinesAdd;
      try {
        this.assertSuccessfulCartResponse('Unable to add to existing cart', payload, headers, cartId);
        return payload.cart;
      } catch (error) {
        if (error instanceof ShopifyError && isCartLost(error.userErrors)) return this.addToNewCart(lines);
        throw error;
      }
    }

    /** Changes several lines at once; nothing happens without a bag. */
    async updateCartItems(lines: CartLineUpdateInput[]): Promise<CartWithSource | undefined> {
      const cartId = await this.getCartId();
      if (!cartId) return undefined;
      const answer = await this.sdk.cartApiLinesUpdate({ cartId, lines, ...this.cartVariables });
      const payload = answer.cartLinesUpdate;
      this.assertSuccessfulCartResponse('Unable to update cart items', payload, undefined, cartId);
      return withSource(payload.cart);
    }
  };
