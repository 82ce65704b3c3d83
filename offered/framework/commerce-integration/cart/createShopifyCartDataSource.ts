import { InvalidCartApiObjectFragment } from '../failures';
import type { CartApiLinesRemoveMutation, CartApiObjectFragment } from '../operations/responses.generated';
import { getCartId } from '../store/cartId';
import type { CustomerStore } from '../store/customerStore';
import { checkUserErrors } from '../validation';
import { normalizeCart } from './normalizeCart';

const NO_VARIANT = { errors: [{ message: "A variantId is required to use addToCart with Shopify's api." }] };

function readCart(cart: CartApiObjectFragment | null | undefined) {
  if (!cart) throw InvalidCartApiObjectFragment;
  return normalizeCart(cart);
}

function readChangedCart(payload: CartApiLinesRemoveMutation['cartLinesRemove']) {
  checkUserErrors(payload);
  return readCart(payload?.cart);
}

/** Creates the functions for the device's cart. */
export function createShopifyCartDataSource(store: CustomerStore) {
  const { sdk, sharedVariables } = store;
  return {
    async addCartItem({ variantId, quantity }: { variantId?: string; quantity?: number }) {
      if (!variantId) throw NO_VARIANT;
      const lines = [{ merchandiseId: variantId, quantity }];
      const cartId = await getCartId(store);
      const { data } = await sdk.cartApiLinesAdd({ lines, cartId, ...sharedVariables });
      return readChangedCart(data.cartLinesAdd);
    },

    async fetchCart() {
      const id = await getCartId(store);
      return readCart((await sdk.cartApiObjectById({ id, ...sharedVariables })).cart);
    },

    async removeCartItem({ id }: { id: string }) {
      const cartId = await getCartId(store);
      const response = await sdk.cartApiLinesRemove({ ids: [id], cartId, ...sharedVariables });
      return readChangedCart(response.cartLinesRemove);
    },

    async updateCartItem({ id, quantity }: { id: string; quantity: number }) {
      const cartId = await getCartId(store);
      const response = await sdk.cartApiLinesUpdate({
        lines: [{ id, quantity }],
        cartId,
        ...sharedVariables,
      });
      return readChangedCart(response.cartLinesUpdate);
    },
  };
}
