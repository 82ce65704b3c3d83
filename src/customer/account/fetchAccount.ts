import { hydrateCustomerAccountSession } from '@/commerce/customer-account/session';
import { logError } from '@/core/logging/console';
import { duringSession, getSession, SessionOverError } from '@/core/session/session';
import { signOutRefusedCustomer, waitForPendingSignOut } from '@/core/session/signOut';
import type { Dispatch } from '@/core/store/actionTypes';
import { setStoreFlag } from '@/core/store/flags';
import { createLoggedDispatch } from '@/core/store/loggedDispatch';
import { fetchCart } from '@/customer/cart/cart';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import { updateTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { setKlaviyoPushToken } from '@/reports/marketing/marketing';
import { accountActions } from '@/state/slices/accountActions';
import { setAuthStatus } from './authStatus';
import { setCustomerRetry } from './customerRetry';

const loadCustomer = async () => (await import('./loadCustomer')).loadCustomer();

/** Loads the customer's record into the store. After a failure, `retryCustomer` loads it again. */
async function loadIntoStore(dispatch: Dispatch): Promise<CustomerAccount | undefined> {
  const actions = createLoggedDispatch(dispatch, accountActions.fetchAccount, 'fetchAccount');
  actions.start();
  try {
    const { attributes, customer } = await duringSession(loadCustomer());
    setAuthStatus(dispatch, 'authenticated');
    setStoreFlag(dispatch, 'hasPassedStartGate', true);
    updateTarvikUserAttributes(attributes);
    actions.done(customer);
    return customer;
  } catch (error) {
    if (error instanceof SessionOverError) return undefined;
    setKlaviyoPushToken().catch(logError);
    actions.error(error);
    setCustomerRetry(() => loadIntoStore(dispatch));
    if (await hydrateCustomerAccountSession()) setAuthStatus(dispatch, 'authenticated');
    else await signOutRefusedCustomer();
    return undefined;
  }
}

/**
 * Loads the signed-in customer and their bag into the store. Returns undefined if that fails, and never throws. The
 * customer stays signed in as long as the device has their session.
 */
export async function fetchAccount(dispatch: Dispatch): Promise<CustomerAccount | undefined> {
  const session = getSession();
  // The bag doesn't need the record, which may be slow.
  const [customer] = await Promise.all([loadIntoStore(dispatch), fetchCart(dispatch)]);
  if (!session.isOver) return customer;
  // The sign-out loads the guest's bag.
  await waitForPendingSignOut();
  return undefined;
}
