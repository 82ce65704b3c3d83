import { hydrateCustomerAccountSession } from '@/commerce/customer-account/session';
import { logError } from '@/core/logging/console';
import { during, getSession, SessionOver } from '@/core/session/session';
import { signOutRefused, whenSignedOut } from '@/core/session/signOut';
import type { Dispatch } from '@/core/store/actionTypes';
import { setStoreFlag } from '@/core/store/flags';
import { createLoggedDispatch } from '@/core/store/loggedDispatch';
import { fetchCart } from '@/customer/cart/cart';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import { setAnalyticsUserProperties } from '@/reports/analytics/userProperties';
import { updateTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { setKlaviyoPushToken } from '@/reports/marketing/marketing';
import { accountActions } from '@/state/slices/accountActions';
import { setAuthStatus } from './authStatus';
import { rememberMissing } from './missingCustomer';

const loadCustomer = async () => (await import('./loadCustomer')).loadCustomer();

async function bringIn(dispatch: Dispatch): Promise<CustomerAccount | undefined> {
  const steps = createLoggedDispatch(dispatch, accountActions.fetchAccount, 'fetchAccount');
  steps.start();
  try {
    const { attributes, customer } = await during(loadCustomer());
    setAuthStatus(dispatch, 'authenticated');
    setStoreFlag(dispatch, 'hasPassedStartGate', true);
    updateTarvikUserAttributes(attributes);
    steps.done(customer);
    return customer;
  } catch (error) {
    if (error instanceof SessionOver) return undefined;
    setAnalyticsUserProperties().catch(logError);
    setKlaviyoPushToken().catch(logError);
    steps.error(error);
    rememberMissing(() => bringIn(dispatch));
    if (await hydrateCustomerAccountSession()) setAuthStatus(dispatch, 'authenticated');
    else await signOutRefused();
    return undefined;
  }
}

/**
 * Brings the signed-in customer into the store, with all that the app needs to act for them, and then their bag. Gives
 * nothing when that fails; never rejects. They stay signed in all the same, as long as the device has a session of theirs.
 */
export async function fetchAccount(dispatch: Dispatch): Promise<CustomerAccount | undefined> {
  const session = getSession();
  const customer = await bringIn(dispatch);
  // Signing out has brought the guest's bag.
  await (session.isOver ? whenSignedOut() : fetchCart(dispatch));
  return session.isOver ? undefined : customer;
}
