import { forgetVoskCustomer } from '@/backend/loyalty/customer/initVoskCustomer';
import { setSelectedLoyaltyCardState } from '@/backend/loyalty/selectedLoyaltyCard';
import { logoutCustomerAccount } from '@/commerce/customer-account/logoutCustomerAccount';
import { clearSlots } from '@/commerce/storefront/cart/cartSlots';
import { showToast } from '@/components/ui/showToast/showToast';
import { logError } from '@/core/logging/console';
import { joinSignOut } from '@/core/session/signOut';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { deleteStorageValue } from '@/core/storage/storage';
import type { Dispatch } from '@/core/store/actionTypes';
import { createLoggedDispatch } from '@/core/store/loggedDispatch';
import { setAuthStatus } from '@/customer/account/authStatus';
import { destroyCart, fetchCart } from '@/customer/cart/cart';
import { i18n, keys } from '@/i18n/i18n';
import { accountActions } from '@/state/slices/accountActions';
import { cartActions } from '@/state/slices/cartActions';
import { clearAuthStatePersistence } from './clearAuthStatePersistence';
import { removeCustomerQueries } from './removeCustomerQueries';

/** The device forgets it first: by the time that the rest has loaded, a guest may fill a new bag in another tab. */
async function forgetBag(dispatch: Dispatch): Promise<void> {
  try {
    await clearSlots();
    await destroyCart(dispatch);
  } finally {
    dispatch({ type: cartActions.destroy.done });
  }
}

/** Leaves the bag on the device under the customer's name, for when they are back. */
const putBagAside = (dispatch: Dispatch): unknown => dispatch({ type: cartActions.destroy.done });

/** It colours the whole app. */
async function forgetLoyaltyCard(): Promise<void> {
  setSelectedLoyaltyCardState({});
  await deleteStorageValue(AsyncStorageKeys.LoyaltyCardSelection);
}

async function signOut(dispatch: Dispatch, leaveBag: (dispatch: Dispatch) => unknown): Promise<void> {
  const { done, error: fail, start } = createLoggedDispatch(dispatch, accountActions.logout, 'logout');
  // In one turn: whatever was under way for the customer ends, and whatever comes after it finds nobody signed in.
  const forgotten = clearAuthStatePersistence();
  const ended = logoutCustomerAccount().catch(logError);
  start();

  const failures: unknown[] = [];
  const steps = [
    () => forgotten,
    forgetVoskCustomer,
    () => leaveBag(dispatch),
    removeCustomerQueries,
    forgetLoyaltyCard,
    () => setAuthStatus(dispatch, 'unauthenticated'),
    // The guest's.
    () => fetchCart(dispatch),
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
  // The login page would let the same customer in again unasked.
  await ended;
}

/** Signs the customer out, whatever fails on the way, and leaves nothing of theirs for the next. Never rejects. */
export const logout = (dispatch: Dispatch): Promise<void> => joinSignOut(() => signOut(dispatch, forgetBag));

/** Signs out a customer whom a service no longer knows. They have not asked for it, so they are told. */
export const endLostSession = (dispatch: Dispatch): Promise<void> =>
  joinSignOut(() => {
    showToast({ type: 'error', text2: i18n.string(keys.errors.sessionEnded) });
    return signOut(dispatch, putBagAside);
  });
