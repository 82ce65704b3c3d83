import { logoutCustomerAccount } from '@/commerce/customer-account/logoutCustomerAccount';
import { logError } from '@/core/logging/console';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { deleteStorageValue } from '@/core/storage/storage';
import type { Dispatch } from '@/core/store/actionTypes';
import { createLoggedDispatch } from '@/core/store/loggedDispatch';
import { updateTarvikUserAttributes } from '@/screens/discover/feed-config/userAttributes';
import { setAuthStatus } from '@/state/session/account/authStatus';
import { clearAnalyticsUser } from '@/state/session/analytics/userProperties';
import { guestAttributes } from '@/state/session/attributes/guestAttributes';
import { destroyCart, fetchCart } from '@/state/session/cart/cart';
import { accountActions } from '@/state/slices/accountActions';
import { cartActions } from '@/state/slices/cartActions';
import { clearAuthStatePersistence } from './clearAuthStatePersistence';
import { removeCustomerQueries } from './removeCustomerQueries';
import { countSignOut } from './signOuts';
import { joinSignOut } from './underWay';

/** A bag that could not be given up the usual way isn't left to whoever comes next either. */
async function forgetBag(dispatch: Dispatch): Promise<void> {
  try {
    await destroyCart(dispatch);
  } finally {
    dispatch({ type: cartActions.destroy.done });
    await deleteStorageValue(AsyncStorageKeys.CartId);
  }
}

async function signOut(dispatch: Dispatch): Promise<void> {
  // What is under way for the customer ends without writing.
  countSignOut();
  const { done, error: fail, start } = createLoggedDispatch(dispatch, accountActions.logout, 'logout');
  const ended = logoutCustomerAccount();
  // From here on no screen reads for the customer, so nothing that is cleared comes back.
  start();
  await ended.catch(logError);

  const failures: unknown[] = [];
  const steps = [
    clearAuthStatePersistence,
    clearAnalyticsUser,
    () => forgetBag(dispatch),
    () => fetchCart(dispatch),
    removeCustomerQueries,
    () => updateTarvikUserAttributes(guestAttributes),
    () => setAuthStatus(dispatch, 'unauthenticated'),
  ];
  for (const step of steps) {
    try {
      await step();
    } catch (error) {
      logError(error);
      failures.push(error);
    }
  }
  done();
  if (failures.length > 0) fail(failures[0]);
}

/** Signs the customer out, whatever fails on the way, and leaves nothing of theirs for the next. Never rejects. */
export const logout = (dispatch: Dispatch): Promise<void> => joinSignOut(() => signOut(dispatch));
