import type { CustomerStore } from './customerStore';
import { CART_ID_KEY, CUSTOMER_ACCESS_TOKEN_KEY } from './storage';

const NO_CART = { errors: [{ message: 'Could not resolve a valid cartId.' }] };

/** Returns the id of the device's cart. Creates a cart if there is none yet. */
export async function getCartId({ sdk, sharedVariables, storage }: CustomerStore): Promise<string> {
  const stored = await storage.get(CART_ID_KEY);
  if (stored) return stored;
  const customerAccessToken = (await storage.get(CUSTOMER_ACCESS_TOKEN_KEY)) ?? undefined;
  const input = { buyerIdentity: { customerAccessToken }, lines: [] };
  const created = await sdk.cartApiObjectCreate({ input, ...sharedVariables }).catch(() => undefined);
  const cartId = created?.data.cartCreate?.cart?.id;
  if (!cartId) throw NO_CART;
  await storage.set(CART_ID_KEY, cartId);
  return cartId;
}
