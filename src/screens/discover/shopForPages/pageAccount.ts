import type { AccountImplementation } from '@framework/app-builder/integrations/createAccountInstance';
import * as customerAccount from '@/commerce/customer-account/customerAccount';
import { waitForPendingSignOut } from '@/core/session/signOut';
import { logout } from '@/customer/signOut/logout';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import { accountSelector } from '@/state/selectors/account';
import { isAuthenticatedSelector } from '@/state/selectors/auth';
import { store } from '@/state/store';

const isAuthenticated = () => isAuthenticatedSelector(store.getState());

/** Returns whether a customer is signed in. During a sign-out, it waits until that has finished. */
async function isSignedIn(): Promise<boolean> {
  if (isAuthenticated()) await waitForPendingSignOut();
  return isAuthenticated();
}

async function fetchCustomer(): Promise<CustomerAccount | null | undefined> {
  if (!(await isSignedIn())) return undefined;
  return accountSelector(store.getState()) ?? (await customerAccount.fetchCustomer()).customer;
}

/**
 * The signed-in customer, for published pages. A page can send its data to any server, so it gets only the first name,
 * which the feed's posts also contain. Customers can't sign in or change their account on a page, since its author
 * can read everything that is typed into it.
 */
export const pageAccount = {
  async fetch() {
    const customer = await fetchCustomer();
    return customer ? { firstName: customer.firstName ?? '' } : undefined;
  },
  async logout() {
    const wasSuccess = isAuthenticated();
    if (wasSuccess) await logout();
    return { wasSuccess };
  },
} satisfies AccountImplementation;
