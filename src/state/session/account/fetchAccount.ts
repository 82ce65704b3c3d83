import type { CustomerAccount } from '@/commerce/records/CustomerAccount';
import { logError } from '@/core/logging/console';
import type { Dispatch } from '@/core/store/actionTypes';
import { setStoreFlag } from '@/core/store/flags';
import { createLoggedDispatch } from '@/core/store/loggedDispatch';
import { updateTarvikUserAttributes } from '@/screens/discover/feed-config/userAttributes';
import { setAnalyticsUserProperties } from '@/state/session/analytics/userProperties';
import { fetchCart } from '@/state/session/cart/cart';
import { setKlaviyoPushToken } from '@/state/session/marketing/marketing';
import { watchCustomer } from '@/state/session/signOut/signOuts';
import { accountActions } from '@/state/slices/accountActions';
import { setAuthStatus } from './authStatus';
import { hasSession } from './hasSession';

/** The store is told of the customer only while they are there: the back-end's refusal may sign them out meanwhile. */
async function bringIn(dispatch: Dispatch, isHere: () => boolean): Promise<CustomerAccount | undefined> {
  const steps = createLoggedDispatch(dispatch, accountActions.fetchAccount, 'fetchAccount');
  steps.start();
  try {
    const { loadCustomer } = await import('./loadCustomer');
    const { attributes, customer } = await loadCustomer();
    if (!isHere()) return undefined;
    setAuthStatus(dispatch, 'authenticated');
    setStoreFlag(dispatch, 'hasPassedStartGate', true);
    updateTarvikUserAttributes(attributes);
    steps.done(customer);
    return customer;
  } catch (error) {
    const isAuthenticated = isHere() && (await hasSession());
    if (!isHere()) return undefined;
    setAuthStatus(dispatch, isAuthenticated ? 'authenticated' : 'unauthenticated');
    if (!isAuthenticated) dispatch({ type: accountActions.clearData });
    setAnalyticsUserProperties().catch(logError);
    setKlaviyoPushToken().catch(logError);
    steps.error(error);
    return undefined;
  }
}

/**
 * Brings the signed-in customer into the store, with all that the app needs to act for them, and then their bag. Gives
 * nothing when that fails; never rejects.
 */
export async function fetchAccount(dispatch: Dispatch): Promise<CustomerAccount | undefined> {
  const isHere = watchCustomer();
  const customer = await bringIn(dispatch, isHere);
  await fetchCart(dispatch);
  return isHere() ? customer : undefined;
}
