import { clearWebPageData } from '@platform/media/webPageData';
import { removeCustomerItems } from '@/backend/client/secureItems';
import { removeUnpaidEntryCarts } from '@/backend/drawings/enteredDrawings';
import { recordUnnoticedPayments } from '@/backend/drawings/unnoticedPayments';
import { forgetCustomer } from '@/backend/loyalty/customer/outsideServices';
import { setSelectedLoyaltyCardState } from '@/backend/loyalty/selectedLoyaltyCard';
import { endPreviousSessions } from '@/commerce/customer-account/endPreviousSessions';
import { clearCustomerAccountSessionState } from '@/commerce/customer-account/session';
import { clearAllStoredBags } from '@/commerce/storefront/cart/storedBags';
import { showToast } from '@/components/ui/showToast/showToast';
import { logTransaction } from '@/core/logging/breadcrumbs';
import { logError } from '@/core/logging/console';
import { logSentryError } from '@/core/logging/crashReports';
import { logRequest } from '@/core/logging/logRequest';
import { joinSignOut } from '@/core/session/signOut';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { deleteStorageValue } from '@/core/storage/storage';
import { setStoreFlag } from '@/core/store/flags';
import { fetchCart } from '@/customer/cart/cart';
import { i18n, keys } from '@/i18n/i18n';
import { store } from '@/state/store';
import { clearBrowsingData, resetCurrency } from './clearBrowsingData';
import { removeCustomerQueries } from './removeCustomerQueries';

/** Removes the customer's bag from the store. */
const hideBag = (): unknown => store.dispatch({ type: 'cart/cleared' });

/** Removes the selected card, whose colors the whole app uses. */
async function clearLoyaltyCard(): Promise<void> {
  setSelectedLoyaltyCardState({});
  await deleteStorageValue(AsyncStorageKeys.LoyaltyCardSelection);
}

/**
 * Removes the checkouts of drawing entries, so that no member pays for one again after the next sign-in. If the store
 * doesn't respond, a cart stays, and is checked when its member comes back.
 */
async function clearEntryCheckouts(): Promise<void> {
  await removeUnpaidEntryCarts(await recordUnnoticedPayments());
}

/** Shows the shopper that they may be signed in again at the next start. */
function warnAboutRemainingSession(error: unknown): never {
  showToast({ type: 'error', text2: i18n.string(keys.errors.sessionKept) });
  throw error;
}

type Step = () => unknown;

/**
 * Signs the customer out. The steps in `clearCustomerData` depend on whether the customer may return. `explain` runs
 * after the sign-out: a page that is opened before that would close.
 */
async function signOut(clearCustomerData: readonly Step[], explain: Step = () => {}): Promise<void> {
  // Without an `await` in between, so that pending requests end, and later ones are sent as a guest.
  const sessionCleared = clearCustomerAccountSessionState();
  const tokensCleared = removeCustomerItems();
  // Queued after the removal, which stores the sessions that have yet to be ended.
  const sessionEnded = endPreviousSessions().catch(logError);
  store.dispatch({ type: 'account/cleared' });
  logTransaction('Start: logout', 'action.start', undefined);

  const steps: Step[] = [
    () => Promise.all([sessionCleared, tokensCleared]).catch(warnAboutRemainingSession),
    forgetCustomer,
    ...clearCustomerData,
    removeCustomerQueries,
    clearLoyaltyCard,
    () => store.dispatch({ type: 'auth/signedOut' }),
    explain,
    // The customer's web pages are already closed, and the next person can't wait for the identity service's response.
    clearWebPageData,
    // Loads the guest's bag.
    fetchCart,
  ];
  for (const step of steps) {
    try {
      await step();
    } catch (error) {
      logError(error);
      logSentryError(error, 'logout', { tags: { type: 'ACCOUNT_LOGOUT_FAIL' } });
    }
  }
  logTransaction('Done: logout', 'action.done', undefined);
  // Only a new sign-in waits for the rest. Until the session has ended at the identity service, the login page would
  // let the same customer in without a password.
  await Promise.all([sessionEnded, clearEntryCheckouts().catch(logError)]);
}

/**
 * Signs the customer out and removes all their data, even if some steps fail. Never throws. The shopper stays in the
 * app, even if the customer's record had not loaded yet.
 */
export const logout = (): Promise<void> =>
  joinSignOut(() => {
    setStoreFlag('hasPassedStartGate', true);
    const clearBag = () => logRequest('destroyCart', 'CART_DESTROY', clearAllStoredBags());
    return signOut([clearBag, hideBag, clearBrowsingData]);
  });

/**
 * Signs out a customer whom a service refuses, and notifies them, or calls `explain`. Stores their bag, but not their
 * currency, which a guest can't change.
 */
export const endLostSession = (explain?: () => void): Promise<void> =>
  joinSignOut(() => {
    if (!explain) showToast({ type: 'error', text2: i18n.string(keys.errors.sessionEnded) });
    return signOut([hideBag, resetCurrency], explain);
  });
