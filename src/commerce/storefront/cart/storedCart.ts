import { hashText } from '@/commerce/hashText';
import { type Buyer, readSlot, writeSlot } from './cartSlots';

/**
 * Reads and writes the id of a customer's bag on the device. It is valid only for the customer for whom it was stored,
 * by a hash of their id.
 */

const getBuyer = (name?: string): Buyer => (name ? 'member' : 'guest');
const digest = (name?: string): string | undefined => (name ? hashText(name) : undefined);

export async function readCartId(customer?: string): Promise<string | undefined> {
  const stored = await readSlot(getBuyer(customer));
  // A bag without a customer is from an earlier version, and belongs to the current shopper.
  const isTheirs = !stored?.customer || stored.customer === digest(customer);
  return isTheirs ? stored?.cartId : undefined;
}

export const writeCartId = (cartId: string, customer?: string): Promise<void> =>
  writeSlot(getBuyer(customer), { cartId, customer: digest(customer) });
