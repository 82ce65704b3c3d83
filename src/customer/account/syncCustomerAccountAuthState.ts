import { forgetContent } from '@framework/engagement/service/contentCache';
import { hydrateCustomerAccountSession } from '@/commerce/customer-account/session';
import { getSession } from '@/core/session/session';
import { whenSignedOut } from '@/core/session/signOut';
import type { Dispatch } from '@/core/store/actionTypes';
import { attempt } from '@/core/utilities/attempt';
import { fetchCart } from '@/customer/cart/cart';
import { removeCustomerQueries } from '@/customer/signOut/removeCustomerQueries';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import { getStatus } from '@/reports/attributes/attributes';
import { updateTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { accountActions } from '@/state/slices/accountActions';
import { store } from '@/state/store';
import { setAuthStatus } from './authStatus';
import { fetchAccount } from './fetchAccount';
import { forgetLostCustomer } from './forgetLostCustomer';

/** Screens are drawn from here on, and reported: as nobody's. */
export async function takeForGuest(dispatch: Dispatch): Promise<void> {
  await attempt(forgetLostCustomer);
  setAuthStatus(dispatch, 'unauthenticated');
}

type AuthState = { account?: CustomerAccount; customerAccountAuthenticated: boolean };

/**
 * Tells the store whether somebody is signed in, and fetches what belongs to them, or the guest's bag. The device alone
 * says who is signed in: services that can't be reached make nobody a guest.
 */
export async function syncCustomerAccountAuthState(dispatch: Dispatch): Promise<AuthState> {
  await whenSignedOut();
  if (!(await hydrateCustomerAccountSession())) {
    await takeForGuest(dispatch);
    await fetchCart(dispatch);
    return { customerAccountAuthenticated: false };
  }
  const session = getSession();
  const wasGuest = store.getState().auth.status === 'unauthenticated';
  // What failed as the last customer signed out would pass for a failure to know this one.
  if (wasGuest) dispatch({ type: accountActions.clearData });
  // Their record is still on its way, but no feed greets them as a stranger.
  updateTarvikUserAttributes(getStatus({}));
  if (wasGuest) await attempt(forgetContent);
  setAuthStatus(dispatch, 'authenticated');
  if (wasGuest) await removeCustomerQueries();
  const account = await fetchAccount(dispatch);
  // A service that refuses the customer signs them out again.
  return { account, customerAccountAuthenticated: !session.isOver };
}
