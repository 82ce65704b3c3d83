import { getCustomerId } from '@/backend/client/secureItems';
import { getCustomerSubject } from '@/commerce/customer-account/session';
import { getCachedCustomer, setCachedCustomer } from '@/commerce/customer-account/storedSession';
import { duringSession } from '@/core/session/session';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import { store } from '@/state/store';

/**
 * Stores the customer's record for the next start. Without both names, the create-account gate needs the shop's record.
 */
export async function cacheCustomer(customer: CustomerAccount): Promise<void> {
  const { firstName, lastName } = customer;
  const subject = await duringSession(getCustomerSubject());
  if (subject && firstName && lastName)
    await setCachedCustomer({ ...customer, firstName, lastName, subject });
}

/**
 * Shows the stored record of the last start, so that a member can use the app while the shop can't identify them. It
 * must belong to the stored session and to the loyalty back-end's tokens, which may be another customer's.
 */
export async function showCachedCustomer(): Promise<void> {
  const cachedCustomer = await getCachedCustomer();
  if (
    !cachedCustomer ||
    cachedCustomer.subject !== (await getCustomerSubject()) ||
    cachedCustomer.id !== (await getCustomerId())
  )
    return;
  const { subject: _subject, ...customer } = cachedCustomer;
  store.dispatch({ type: 'account/restored', customer });
}
