import { content } from '@framework/env/env';
import { secureStorage } from '@platform/storage/secureStorage';
import { getAccessToken } from '@/backend/client/accessToken';
import { getCustomerId, setCustomerId, storeVoskTokens } from '@/backend/client/secureItems';
import { forgetCustomer } from '@/backend/loyalty/customer/outsideServices';
import { fetchCustomer } from '@/commerce/customer-account/customerAccount';
import { SALT_STORAGE_KEY } from '@/commerce/products/entryHash';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';
import { attempt } from '@/core/utilities/attempt';
import { withTimeout } from '@/core/utilities/timing';
import { clearBrowsingData } from '@/customer/signOut/clearBrowsingData';
import { removeCustomerQueries } from '@/customer/signOut/removeCustomerQueries';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import { cacheCustomer } from './cachedCustomer';

/** How long the customer's record waits for the loyalty back-end, which most of the app doesn't need. */
const TOKEN_TIMEOUT_MS = 2 * ONE_SECOND_IN_MS;

/**
 * Removes another customer's browsing history, which stays on the device after a lost session. Only the e-mail address
 * identifies them: the customer's id is gone by then, and differs between regions.
 */
async function clearPreviousBrowsingData(email: string | null | undefined): Promise<void> {
  const previous = await getStorageValue(AsyncStorageKeys.UserEmail);
  if (previous && previous !== email) await clearBrowsingData();
}

/**
 * Removes the data of a previous customer whose session has expired without a sign-out. The next customer must not use
 * their tokens, see their data or be reported under their name.
 */
async function replacePreviousCustomer(customerId: string, email?: string | null): Promise<void> {
  const previousId = await getCustomerId();
  if (previousId === customerId) return;
  await storeVoskTokens({});
  if (previousId) {
    await attempt(forgetCustomer);
    await removeCustomerQueries();
  }
  await attempt(() => clearPreviousBrowsingData(email));
  await setCustomerId(customerId);
}

/** Loads the signed-in customer, and stores the data that the rest of the app needs for them. */
export async function loadCustomer(): Promise<CustomerAccount> {
  const { customer } = await fetchCustomer();
  if (!customer) throw new Error('Error fetching account.');
  if (!customer.id) throw new Error('Invalid account ID.');
  const email = customer.emailAddress?.emailAddress;
  await replacePreviousCustomer(customer.id, email);
  cacheCustomer(customer).catch(logError);
  // A failure is harmless here: the next request to the loyalty back-end tries again.
  await withTimeout(getAccessToken(), TOKEN_TIMEOUT_MS, 'The loyalty back-end gives no token.').catch(
    logError,
  );
  // Suggested at the next sign-in.
  if (email) await setStorageValue(AsyncStorageKeys.UserEmail, email);
  // Needed only for drawings, so a device that can't store it does not stop the sign-in.
  await secureStorage().set(SALT_STORAGE_KEY, content.drawingEntrySalt).catch(logError);
  return customer;
}
