import { findBuyerToken } from '@/commerce/storefront/cart/ownBag';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import { prepareCheckout } from '@/screens/bag/checkout/prepareCheckout';

export type WebCheckout = {
  url: string;
  /** The bag that is being paid for. The shopper's own bag is empty after the order. */
  bag: CorlaCart;
  /** The customer's access token. Empty for guests, and for members whom the shop doesn't currently recognize. */
  token: string;
};

/** Prepares the checkout on the web. Returns `undefined` if the bag is empty. */
export async function prepareWebCheckout(): Promise<WebCheckout | undefined> {
  const bag = await prepareCheckout();
  const url = bag?.webviewCheckoutUrl;
  if (!url || !bag.items.length) return undefined;
  const hasCustomer = Boolean(bag.data?.buyerIdentity.customer);
  const token = hasCustomer ? await findBuyerToken() : undefined;
  return { url, bag, token: token ?? '' };
}
