// biome-ignore-all lint/style/noRestrictedImports: the launch is where the rooms are joined.
import type { CustomerAccount } from '@/commerce/records/CustomerAccount';
import type { Dispatch } from '@/core/store/actionTypes';
import { setAuthStatus } from '@/state/session/account/authStatus';
import { fetchAccount } from '@/state/session/account/fetchAccount';
import { hasSession } from '@/state/session/account/hasSession';
import { fetchCart } from '@/state/session/cart/cart';
import { watchCustomer } from '@/state/session/signOut/signOuts';
import { whenSignedOut } from '@/state/session/signOut/underWay';

type AuthState = { account?: CustomerAccount; customerAccountAuthenticated: boolean };

/** Tells the store whether somebody is signed in, and fetches what belongs to them, or the guest's bag. */
export async function syncCustomerAccountAuthState(dispatch: Dispatch): Promise<AuthState> {
  await whenSignedOut();
  const isHere = watchCustomer();
  if (!(await hasSession()) || !isHere()) {
    setAuthStatus(dispatch, 'unauthenticated');
    await fetchCart(dispatch);
    return { customerAccountAuthenticated: false };
  }
  setAuthStatus(dispatch, 'authenticated');
  const account = await fetchAccount(dispatch);
  // A token that the back-end refuses signs the customer out again.
  return { account, customerAccountAuthenticated: isHere() };
}
