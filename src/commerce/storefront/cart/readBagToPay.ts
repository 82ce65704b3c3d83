import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { getTokenEnd } from '@/commerce/customer-account/session';
import { getRequestContext } from '@/commerce/storefront/requestContext';
import { takeBagToPay } from './bagCache';
import type { Shop } from './readBag';
import { reconcileBag } from './reconcileBag';
import { isSignedIn } from './storedBags';

/**
 * Reads the shopper's own bag for its checkout, with the prices of their present country, and tied to the member's token of now.
 * An answer that comes too late for one press serves the next one, if nothing has changed.
 */
export async function readBagToPay(shop: Shop): Promise<CartApiObjectFragment | undefined> {
  const { country } = await getRequestContext();
  const tokenEnd = isSignedIn() ? await getTokenEnd() : 'guest';
  const buyer = `${country} ${tokenEnd}`;
  const pressedAt = performance.now();
  await reconcileBag(shop, { change: { kind: 'read', buyer }, message: 'Unable to read the bag', pressedAt });
  return takeBagToPay();
}
