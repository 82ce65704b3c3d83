import type { CartDataSource } from '@framework/commerce-datasource/cart/CartApiMixin';
import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { stampRequest } from '@/commerce/products/queries/productUpdates';
import { getRequestContext } from '@/commerce/storefront/requestContext';
import { logSentryError } from '@/core/logging/crashReports';
import { duringSession, SessionOver } from '@/core/session/session';
import { getTrustedBag } from './bagCache';
import { readLines } from './bagLines';
import { addNotice, addStockNotices, isNewLoss } from './bagNotices';
import { forgetGoneBag } from './goneBag';
import { findBuyerToken, getBagId, isOthers, lacksBuyer } from './ownBag';
import { receiveBag } from './receiveBag';
import { noteSoldOut, removeSoldOut, withoutSoldOut } from './soldOutLines';
import { clearSlot } from './storedBags';
import { readWithoutProducts, removeWithdrawnLines } from './withdrawnLines';

/**
 * Reads the shopper's bag. There are several ways to get it:
 *
 *   getLastBag        the cached bag, though the shop's may have changed since (`bagCache.ts`)
 *   getTrustedBag     the cached bag, if the shop's can't have changed since (`bagCache.ts`)
 *   getKnownBag       the same, and whether the shopper has a bag at all
 *   getCurrentBag     the trusted bag, or else the shop's
 *   fetchBag          always the shop's
 *   refreshBagCache   gives none, but asks the shop once, and caches the answer
 */

/** The part of the region's shop that the bag needs. */
export type Shop = Pick<CartDataSource, 'cartVariables' | 'client' | 'getCustomerToken' | 'sdk'>;

type Read = (shop: Shop, id: string) => Promise<CartApiObjectFragment | null>;

const readById: Read = async ({ cartVariables, sdk }, id) =>
  (await duringSession(sdk.cartApiObjectById({ id, ...cartVariables }))).cart;

/**
 * Tells the shop who buys, and in which country, for which it then prices the bag. It forgets a member when their
 * token ends. If this is refused or fails, the bag is just read: what can be read can be paid for, but never with the
 * prices of another country because of a failure.
 */
const readForBuyer: Read = async (shop, id) => {
  const stamp = stampRequest();
  const { country } = await getRequestContext();
  const buyerIdentity = { countryCode: country, customerAccessToken: await findBuyerToken(shop) };
  const variables = { buyerIdentity, cartId: id, ...shop.cartVariables };
  let failure: unknown;
  const answer = await duringSession(shop.sdk.cartApiBuyerIdentityUpdate(variables)).catch((error) => {
    if (error instanceof SessionOver) throw error;
    failure = error;
  });
  const payload = answer?.cartBuyerIdentityUpdate;
  if (payload?.cart) {
    // The shop also compares the bag with its stock.
    addStockNotices(stamp, payload.cart, payload.warnings);
    return payload.cart;
  }
  const cart = await readById(shop, id);
  if (failure && cart && cart.buyerIdentity.countryCode !== country) throw failure;
  return cart;
};

/**
 * Reads a bag, with the prices of the shopper's country; gives null if the shop no longer has it. Products that the
 * shop has withdrawn are removed first, since the bag can't be read with them.
 */
async function readWithPrices(shop: Shop, id: string, read: Read): Promise<CartApiObjectFragment | null> {
  const cart = await read(shop, id).catch(async (error) => {
    // Throws any other failure than that of withdrawn products.
    readWithoutProducts(error);
    await removeWithdrawnLines(shop, id);
    return read(shop, id);
  });
  if (!cart || isOthers(cart) || read === readForBuyer) return cart;
  const { country } = await getRequestContext();
  const isTheirs = cart.buyerIdentity.countryCode === country && !lacksBuyer(cart);
  return isTheirs ? cart : readForBuyer(shop, id);
}

/** Reports a cart; of the buyer only the id is in the report. */
function reportStrangeBuyer(cart: CartApiObjectFragment): void {
  const { customer } = cart.buyerIdentity;
  const buyerIdentity = { customer: customer && { id: customer.id } };
  const error = new Error('Cart has buyer identity while signed out, cached cart ID will be invalidated.');
  logSentryError(error, 'add-to-cart', { data: { cart: { ...cart, buyerIdentity } } });
}

/**
 * Requests the shopper's own bag once, if they have one; for its checkout, whose address knows a member only by their token of
 * now, with the prices of this country. A guest gives up a bag that belongs to a customer.
 */
export async function refreshBagCache(shop: Shop, buyer?: string): Promise<void> {
  const stamp = stampRequest();
  const id = await getBagId();
  if (!id) return;
  const cart = await duringSession(readWithPrices(shop, id, buyer === undefined ? readById : readForBuyer));
  if (!cart) {
    if ((await getBagId()) === id) await forgetGoneBag(id);
    return;
  }
  if (isOthers(cart)) {
    reportStrangeBuyer(cart);
    await clearSlot(id);
    return;
  }
  // No press has failed here, so only a notice can tell the shopper why a line is gone.
  for (const { id: lineId, quantity, title } of readLines(cart)) {
    if (!quantity && isNewLoss(stamp, lineId)) addNotice({ reason: 'soldOut', lineId, title });
  }
  noteSoldOut(cart, stamp);
  await duringSession(removeSoldOut(shop, cart));
  // The shopper may have paid for the bag meanwhile.
  if ((await getBagId()) === id) receiveBag({ buyer, cart: withoutSoldOut(cart), stamp });
}

type KnownBag = {
  /** Whether the app knows what is in the bag, or that there is none. If not, as after a lost change, it has to be read. */
  isKnown: boolean;
  cart?: CartApiObjectFragment;
};

/** Gives the shopper's bag as the app knows it. */
export async function getKnownBag(): Promise<KnownBag> {
  const id = await getBagId();
  if (!id) return { isKnown: true };
  const cart = getTrustedBag();
  return cart?.id === id ? { isKnown: true, cart } : { isKnown: false };
}

/** Requests the bag until no change has come in between. */
export const fetchBag = (shop: Shop): Promise<CartApiObjectFragment | undefined> =>
  refreshBagCache(shop).then(() => getCurrentBag(shop));

/** Gives the bag as it is now: from the cache, or else from the shop. */
export async function getCurrentBag(shop: Shop): Promise<CartApiObjectFragment | undefined> {
  const { cart, isKnown } = await getKnownBag();
  return isKnown ? cart : fetchBag(shop);
}
