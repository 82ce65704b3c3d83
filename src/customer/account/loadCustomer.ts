import { content } from '@framework/env/env';
import { secureStorage } from '@platform/secureStorage';
import { getAccessToken } from '@/backend/client/accessToken';
import { getCustomerId, setCustomerId, setVoskAccessToken } from '@/backend/client/secureItems';
import { forgetVoskCustomer } from '@/backend/loyalty/customer/initVoskCustomer';
import { openCustomerAccount } from '@/commerce/customer-account/openCustomerAccount';
import { SALT_ITEM } from '@/commerce/products/entryHash';
import { logError } from '@/core/logging/console';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { setStorageValue } from '@/core/storage/storage';
import { attempt } from '@/core/utilities/attempt';
import { removeCustomerQueries } from '@/customer/signOut/removeCustomerQueries';
import { customerToAttributes } from '@/reports/attributes/attributes';

/**
 * A customer whose session ran out has never signed out: the next one must not act with the token that they left, read
 * what was fetched with it, or be reported under their name.
 */
async function replaceFormerCustomer(customerId: string): Promise<void> {
  const formerId = await getCustomerId();
  if (formerId === customerId) return;
  await setVoskAccessToken({});
  if (formerId) {
    await attempt(forgetVoskCustomer);
    await removeCustomerQueries();
  }
  await setCustomerId(customerId);
}

/** Reads who is signed in, and leaves on the device what the rest of the app needs to act for them. */
export async function loadCustomer() {
  const { customer } = await (await openCustomerAccount()).fetchCustomer();
  if (!customer) throw new Error('Error fetching account.');
  if (!customer.id) throw new Error('Invalid account ID.');
  const attributes = await customerToAttributes(customer);
  await replaceFormerCustomer(customer.id);
  // The loyalty back-end need not be there yet: whoever asks it for something tries again.
  await getAccessToken().catch(logError);
  const email = customer.emailAddress?.emailAddress;
  // The next login starts with it.
  if (email) await setStorageValue(AsyncStorageKeys.UserEmail, email);
  // Only an entry in a drawing needs it: a device that keeps nothing more costs the customer nothing else.
  await secureStorage().set(SALT_ITEM, content.drawingEntrySalt).catch(logError);
  return { attributes, customer };
}
