import { readResourceId } from '@framework/storefront-api/ids';
import type { CustomerStore } from '../store/customerStore';
import { CART_ID_KEY } from '../store/storage';

/** Associates the guest's cart with the customer who has just signed in. */
export async function associateCart({ sdk, storage }: CustomerStore, customerAccessToken: string) {
  const cartId = (await storage.get(CART_ID_KEY)) ?? '';
  const id = readResourceId(cartId);
  try {
    if (id?.startsWith('gid://shopify/Checkout')) {
      await sdk.checkoutCustomerAssociateV2({ checkoutId: cartId, customerAccessToken });
    } else if (id?.startsWith('gid://shopify/Cart')) {
      await sdk.setCartUserToken({ cartId, buyerIdentity: { customerAccessToken } });
    }
  } catch (error) {
    throw { errors: [{ message: error instanceof Error ? error.message : String(error) }] };
  }
}
