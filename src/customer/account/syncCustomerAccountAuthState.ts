import { clearContentCache } from '@framework/engagement/service/contentCache';
import { hydrateCustomerAccountSession } from '@/commerce/customer-account/session';
import { getSession, startNewSession } from '@/core/session/session';
import { waitForPendingSignOut } from '@/core/session/signOut';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { deleteStorageValue } from '@/core/storage/storage';
import { attempt } from '@/core/utilities/attempt';
import { fetchCart } from '@/customer/cart/cart';
import { removeCustomerQueries } from '@/customer/signOut/removeCustomerQueries';
import { getLoginAttributes } from '@/reports/attributes/attributes';
import { updateTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { store } from '@/state/store';
import { showCachedCustomer } from './cachedCustomer';
import { clearPreviousCustomer } from './clearPreviousCustomer';
import { fetchAccount } from './fetchAccount';

/**
 * Starts a guest's session, and loads their bag. The previous customer is removed first, since screens render and are
 * reported from here on.
 */
export async function startGuestSession(): Promise<void> {
  await attempt(clearPreviousCustomer);
  store.dispatch({ type: 'auth/statusChanged', status: 'unauthenticated' });
  await fetchCart();
}

/**
 * Sets the auth status in the store, and loads the customer's data, or the guest's bag. Only the session on the device
 * counts: a service that can't be reached doesn't sign the customer out. Returns whether a customer is signed in.
 */
export async function syncCustomerAccountAuthState(): Promise<boolean> {
  await waitForPendingSignOut();
  if (!(await hydrateCustomerAccountSession())) {
    await startGuestSession();
    return false;
  }
  const wasGuest = store.getState().auth.status === 'unauthenticated';
  // The customer's record has not loaded yet, but the feed should no longer greet a guest.
  updateTarvikUserAttributes(getLoginAttributes({}));
  if (wasGuest) {
    // A previous customer's record stays in the store if their session was lost.
    store.dispatch({ type: 'account/cleared' });
    await attempt(clearContentCache);
    // Another customer may have completed the quiz on this device.
    await deleteStorageValue(AsyncStorageKeys.PostAuthOnboardingStyleQuizCompleted);
    // Ends the guest's pending work since the login, which would continue in the member's name.
    startNewSession();
    // The guest's bag is not transferred: it has no member prices, and its order would not belong to the member.
    store.dispatch({ type: 'cart/cleared' });
  } else {
    // Not after a new sign-in: the loyalty back-end's tokens on the device may still be a previous customer's.
    attempt(showCachedCustomer);
  }
  const session = getSession();
  store.dispatch({ type: 'auth/statusChanged', status: 'authenticated' });
  if (wasGuest) await removeCustomerQueries();
  await fetchAccount();
  // The session has ended if a service has refused the customer.
  return !session.isOver;
}
