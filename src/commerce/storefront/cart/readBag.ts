import type { CartDataSource } from '@framework/commerce-datasource/cart/CartApiMixin';
import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { getRequestContext } from '@/commerce/storefront/requestContext';
import { logSentryError } from '@/core/logging/crashReports';
import { during } from '@/core/session/session';
import { getBagId, getBuyerToken, hasItsBuyer } from './ownBag';
import { type BagLine, countChanges, forgetLostBag, readLines, recallLines, remember } from './rememberedBag';
import { clearSlots } from './storedBags';
import { readWithoutProducts, takeOutWithdrawn } from './withdrawnLines';

/** What the bag needs of the region's shop. */
export type Shop = Pick<CartDataSource, 'cartVariables' | 'client' | 'getCustomerToken' | 'sdk'>;

/** Tells the platform who buys, and in which country, for which it then prices the bag. */
async function tellBuyer(shop: Shop, cartId: string, countryCode: string) {
  const buyerIdentity = { countryCode, customerAccessToken: await getBuyerToken(shop) };
  const variables = { buyerIdentity, cartId, ...shop.cartVariables };
  return (await shop.sdk.cartApiBuyerIdentityUpdate(variables)).cartBuyerIdentityUpdate?.cart;
}

/**
 * Removes the lines that have sold out, and gives the rest of the bag. The platform keeps them with a quantity of 0, and
 * refuses the checkout.
 */
export async function takeOutSoldOut(
  { cartVariables, sdk }: Shop,
  cart: CartApiObjectFragment,
): Promise<CartApiObjectFragment> {
  const ids = cart.lines.edges.flatMap(({ node }) => (node.quantity ? [] : node.id));
  if (!ids.length) return cart;
  await sdk.cartApiLinesRemove({ cartId: cart.id, ids, ...cartVariables });
  return { ...cart, lines: { ...cart.lines, edges: cart.lines.edges.filter(({ node }) => node.quantity) } };
}

/**
 * Reads a bag, with the prices of the shopper's country; gives null if the platform no longer has it. Products that the
 * shop has withdrawn are removed first, since the bag can't be read with them.
 */
export async function readCart(shop: Shop, id: string): Promise<CartApiObjectFragment | null> {
  const read = async () => {
    const { cart } = await shop.sdk.cartApiObjectById({ id, ...shop.cartVariables });
    return cart && takeOutSoldOut(shop, cart);
  };
  const cart = await read().catch(async (error) => {
    readWithoutProducts(error);
    await takeOutWithdrawn(shop, id);
    return read();
  });
  const { country } = await getRequestContext();
  // Reading a bag does not make a customer its buyer.
  if (!cart || cart.buyerIdentity.countryCode === country || !hasItsBuyer(cart)) return cart;
  return (await tellBuyer(shop, id, country)) ?? cart;
}

export async function getLines(shop: Shop, cartId: string): Promise<readonly BagLine[]> {
  const known = recallLines(cartId);
  if (known) return known;
  const cart = await readCart(shop, cartId);
  return cart ? readLines(cart) : [];
}

const NO_BUYER_WHILE_SIGNED_IN =
  'Cart is missing buyer identity while signed in, cached cart ID will be invalidated.';
const BUYER_WHILE_SIGNED_OUT =
  'Cart has buyer identity while signed out, cached cart ID will be invalidated.';

/** Reports a cart; of the buyer only the id is in the report. */
function reportStrangeBuyer(cart: CartApiObjectFragment): void {
  const { customer } = cart.buyerIdentity;
  const message = customer ? BUYER_WHILE_SIGNED_OUT : NO_BUYER_WHILE_SIGNED_IN;
  const buyerIdentity = { customer: customer && { id: customer.id } };
  logSentryError(new Error(message), 'add-to-cart', { data: { cart: { ...cart, buyerIdentity } } });
}

/** Reads the shopper's own bag, if they have one. A bag whose buyer doesn't fit who is signed in is given up. */
export async function readBag(shop: Shop): Promise<CartApiObjectFragment | undefined> {
  const changes = countChanges();
  const id = await getBagId();
  const cart = id && (await during(readCart(shop, id)));
  // A change may have been made meanwhile, here or in another tab, so that this answer is outdated.
  if (changes !== countChanges()) return readBag(shop);
  if (!cart) {
    forgetLostBag(id);
    return undefined;
  }
  if (hasItsBuyer(cart)) return remember({ cart, warnings: [] });
  reportStrangeBuyer(cart);
  await clearSlots(id);
  return undefined;
}
