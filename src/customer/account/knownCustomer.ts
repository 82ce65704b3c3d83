import { getCustomerId } from '@/backend/client/secureItems';
import { getCustomerSubject } from '@/commerce/customer-account/session';
import { getKnownCustomer, setKnownCustomer } from '@/commerce/customer-account/sessionStorage';
import { duringSession } from '@/core/session/session';
import type { Dispatch } from '@/core/store/actionTypes';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import { accountActions } from '@/state/slices/accountActions';

/** Keeps the customer's record for the next start. Without both names, the create-account gate has to ask the shop. */
export async function keepKnownCustomer(customer: CustomerAccount): Promise<void> {
  const { firstName, lastName } = customer;
  const subject = await duringSession(getCustomerSubject());
  if (subject && firstName && lastName) await setKnownCustomer({ ...customer, firstName, lastName, subject });
}

/**
 * Puts the record of the last start into the store, so that a member gets in while the shop can't tell who they are. It has
 * to be that of the stored session and of the loyalty back-end's tokens, which may be somebody else's.
 */
export async function showKnownCustomer(dispatch: Dispatch): Promise<void> {
  const known = await getKnownCustomer();
  if (!known || known.subject !== (await getCustomerSubject()) || known.id !== (await getCustomerId()))
    return;
  const { subject: _subject, ...value } = known;
  dispatch({ type: accountActions.showKnown, value });
}
