import type { AccountImplementation } from '@framework/app-builder/integrations/account/AccountImplementation';
import { openCustomerAccount } from '@/commerce/customer-account/openCustomerAccount';
import { whenSignedOut } from '@/core/session/signOut';
import { logout } from '@/customer/signOut/logout';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import { accountSelector } from '@/state/selectors/account';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import { store } from '@/state/store';

/** Of somebody who is just leaving, only the end of it tells. A guest waits for nothing. */
async function isSignedIn(): Promise<boolean> {
  const isIn = () => isAuthenticatedSelector(store.getState());
  if (isIn()) await whenSignedOut();
  return isIn();
}

async function fetchCustomer(): Promise<CustomerAccount | null | undefined> {
  if (!(await isSignedIn())) return undefined;
  return accountSelector(store.getState()) ?? (await (await openCustomerAccount()).fetchCustomer()).customer;
}

/**
 * The customer who is signed in to the app. A page can send on whatever it learns, to any server: so it learns no more than
 * the feed's texts do, that somebody is there and their first name. Nobody signs in, or changes anything of theirs, within a
 * page: passwords belong to the identity service alone, and what is typed into a page is seen by whoever built it.
 */
export const pageAccount = {
  async fetch() {
    const customer = await fetchCustomer();
    return customer ? { firstName: customer.firstName ?? '' } : undefined;
  },
  async logout() {
    await logout(store.dispatch);
    return { wasSuccess: true };
  },
} satisfies Partial<AccountImplementation['account']>;
