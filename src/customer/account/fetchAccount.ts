import { hydrateCustomerAccountSession } from '@/commerce/customer-account/session';
import { logError } from '@/core/logging/console';
import { logRequest } from '@/core/logging/logRequest';
import { getSession, SessionOverError } from '@/core/session/session';
import { signOutRefusedCustomer, waitForPendingSignOut } from '@/core/session/signOut';
import { setStoreFlag } from '@/core/store/flags';
import { fetchCart } from '@/customer/cart/cart';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import { customerToAttributes } from '@/reports/attributes/attributes';
import { updateTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { setKlaviyoPushToken } from '@/reports/marketing';
import { store } from '@/state/store';
import { setCustomerRetry } from './customerRetry';

const signIn = () => store.dispatch({ type: 'auth/statusChanged', status: 'authenticated' });

/** Loads the customer's record into the store. After a failure, `retryCustomer` loads it again. */
async function loadIntoStore(): Promise<CustomerAccount | undefined> {
  try {
    const loading = import('./loadCustomer').then(({ loadCustomer }) => loadCustomer());
    const customer = await logRequest('fetchAccount', 'ACCOUNT_FETCH_ACCOUNT', loading);
    signIn();
    setStoreFlag('hasPassedStartGate', true);
    updateTarvikUserAttributes(customerToAttributes(customer));
    store.dispatch({ type: 'account/loaded', customer });
    return customer;
  } catch (error) {
    if (error instanceof SessionOverError) return undefined;
    setKlaviyoPushToken().catch(logError);
    store.dispatch({ type: 'account/failed', error });
    setCustomerRetry(loadIntoStore);
    if (await hydrateCustomerAccountSession()) signIn();
    else await signOutRefusedCustomer();
    return undefined;
  }
}

/**
 * Loads the signed-in customer and their bag into the store. Returns undefined if that fails, and never throws. The
 * customer stays signed in as long as the device has their session.
 */
export async function fetchAccount(): Promise<CustomerAccount | undefined> {
  const session = getSession();
  // The bag doesn't need the record, which may be slow.
  const [customer] = await Promise.all([loadIntoStore(), fetchCart()]);
  if (!session.isOver) return customer;
  // The sign-out loads the guest's bag.
  await waitForPendingSignOut();
  return undefined;
}
