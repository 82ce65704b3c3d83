import { hashText } from '@/commerce/hashText';
import { type Buyer, readSlot, rebindSlot, writeSlot } from './cartSlots';

/**
 * The id of the shopper's bag, as the device keeps it. It counts only for the buyer it was written for, whom a digest
 * of their access token stands for. A guest has no token.
 */

const getBuyer = (token?: string): Buyer => (token ? 'member' : 'guest');
const digest = (token?: string): string | undefined => (token ? hashText(token) : undefined);

export async function readCartId(buyerToken?: string): Promise<string | undefined> {
  const stored = await readSlot(getBuyer(buyerToken));
  return stored?.customerToken === digest(buyerToken) ? stored?.cartId : undefined;
}

export const writeCartId = (cartId: string, buyerToken?: string): Promise<void> =>
  writeSlot(getBuyer(buyerToken), { cartId, customerToken: digest(buyerToken) });

/** To be awaited when a customer's token is renewed, before anybody gets the new one: their bag stays theirs. */
export const rebindCartId = (oldToken: string, newToken: string): Promise<void> =>
  rebindSlot(hashText(oldToken), hashText(newToken));
