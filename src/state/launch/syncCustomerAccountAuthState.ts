// biome-ignore-all lint/style/noRestrictedImports: the launch is where the rooms are joined.
import { hydrateCustomerAccountSession } from '@/commerce/customer-account/session';
import type { CustomerAccount } from '@/commerce/records/CustomerAccount';
import { getSession } from '@/core/session/session';
import { whenSignedOut } from '@/core/session/signOut';
import type { Dispatch } from '@/core/store/actionTypes';
import { setAuthStatus } from '@/state/session/account/authStatus';
import { fetchAccount } from '@/state/session/account/fetchAccount';
import { fetchCart } from '@/state/session/cart/cart';
import { removeCustomerQueries } from '@/state/session/signOut/removeCustomerQueries';
import { store } from '@/state/store';

type AuthState = { account?: CustomerAccount; customerAccountAuthenticated: boolean };

/**
 * Tells the store whether somebody is signed in, and fetches what belongs to them, or the guest's bag. The device alone
 * says who is signed in: services that can't be reached make nobody a guest.
 */
export async function syncCustomerAccountAuthState(dispatch: Dispatch): Promise<AuthState> {
  await whenSignedOut();
  if (!(await hydrateCustomerAccountSession())) {
    setAuthStatus(dispatch, 'unauthenticated');
    await fetchCart(dispatch);
    return { customerAccountAuthenticated: false };
  }
  const session = getSession();
  const wasGuest = store.getState().auth.status === 'unauthenticated';
  setAuthStatus(dispatch, 'authenticated');
  if (wasGuest) await removeCustomerQueries();
  const account = await fetchAccount(dispatch);
  // A service that refuses the customer signs them out again.
  return { account, customerAccountAuthenticated: !session.isOver };
}
