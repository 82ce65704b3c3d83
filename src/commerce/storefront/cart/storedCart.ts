import { hashText } from '@/commerce/hashText';
import { type Buyer, readSlot, writeSlot } from './cartSlots';

/**
 * The id of the shopper's bag, as the device keeps it. It counts only for the customer it was written for, whom a digest
 * stands for. A guest has no name.
 */

const getBuyer = (name?: string): Buyer => (name ? 'member' : 'guest');
const digest = (name?: string): string | undefined => (name ? hashText(name) : undefined);

export async function readCartId(customer?: string): Promise<string | undefined> {
  const stored = await readSlot(getBuyer(customer));
  // A bag that was kept before customers were told apart is that of whoever is there.
  const isTheirs = !stored?.customer || stored.customer === digest(customer);
  return isTheirs ? stored?.cartId : undefined;
}

export const writeCartId = (cartId: string, customer?: string): Promise<void> =>
  writeSlot(getBuyer(customer), { cartId, customer: digest(customer) });
