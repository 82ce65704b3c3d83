import { forgetContent } from '@framework/engagement/service/contentCache';
import { hydrateCustomerAccountSession } from '@/commerce/customer-account/session';
import { changeSession, getSession } from '@/core/session/session';
import { whenSignedOut } from '@/core/session/signOut';
import type { Dispatch } from '@/core/store/actionTypes';
import { attempt } from '@/core/utilities/attempt';
import { fetchCart } from '@/customer/cart/cart';
import { removeCustomerQueries } from '@/customer/signOut/removeCustomerQueries';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import { getStatus } from '@/reports/attributes/attributes';
import { updateTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { accountActions } from '@/state/slices/accountActions';
import { cartActions } from '@/state/slices/cartActions';
import { store } from '@/state/store';
import { setAuthStatus } from './authStatus';
import { fetchAccount } from './fetchAccount';
import { forgetLostCustomer } from './forgetLostCustomer';
import { showKnownCustomer } from './knownCustomer';

/**
 * Starts a guest's session. The previous customer is removed first, since screens are rendered and reported from here
 * on.
 */
export async function startGuestSession(dispatch: Dispatch): Promise<void> {
  await attempt(forgetLostCustomer);
  setAuthStatus(dispatch, 'unauthenticated');
}

type AuthState = { account?: CustomerAccount; customerAccountAuthenticated: boolean };

/**
 * Puts into the store whether somebody is signed in, and loads their data, or the guest's bag. Only the session on the
 * device counts: a service that can't be reached signs nobody out.
 */
export async function syncCustomerAccountAuthState(dispatch: Dispatch): Promise<AuthState> {
  await whenSignedOut();
  if (!(await hydrateCustomerAccountSession())) {
    await startGuestSession(dispatch);
    await fetchCart(dispatch);
    return { customerAccountAuthenticated: false };
  }
  const wasGuest = store.getState().auth.status === 'unauthenticated';
  // A failure during the last sign-out would look like a failure to load this customer.
  if (wasGuest) dispatch({ type: accountActions.clearData });
  // After a new sign-in the record is read first: the tokens of a previous customer may still be there.
  else attempt(() => showKnownCustomer(dispatch));
  // The customer's record is not there yet, but the feed should no longer greet a guest.
  updateTarvikUserAttributes(getStatus({}));
  if (wasGuest) {
    await attempt(forgetContent);
    // Ends what was begun for the guest since the login: it would go on in the member's name.
    changeSession();
    // The guest's bag stays theirs: it has no member's prices, and its order would be nobody's.
    dispatch({ type: cartActions.destroy.done });
  }
  const session = getSession();
  setAuthStatus(dispatch, 'authenticated');
  if (wasGuest) await removeCustomerQueries();
  const account = await fetchAccount(dispatch);
  // The session is over if a service has refused the customer meanwhile.
  return { account, customerAccountAuthenticated: !session.isOver };
}
