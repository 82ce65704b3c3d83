import { content } from '@framework/env/env';
import { secureStorage } from '@platform/secureStorage';
import { createVoskAccessToken, refreshVoskAccessToken } from '@/backend/client/accessToken';
import { isVoskTokenExpired } from '@/backend/client/expiry';
import {
  getCustomerId,
  getVoskAccessToken,
  setCustomerId,
  setVoskAccessToken,
} from '@/backend/client/secureItems';
import { SALT_ITEM } from '@/commerce/products/entryHash';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { logError } from '@/core/logging/console';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { setStorageValue } from '@/core/storage/storage';
import { customerToAttributes } from '@/state/session/attributes/attributes';
import { removeCustomerQueries } from '@/state/session/signOut/removeCustomerQueries';
import { watchSignOut } from '@/state/session/signOut/signOuts';
import { openCustomerAccount } from './openCustomerAccount';

/** Sees to it that the loyalty back-end will know the customer. */
async function prepareBackEnd(
  oauthAccessToken: string,
  customerId: string,
  assertSignedIn: () => void,
): Promise<void> {
  const stored = await getVoskAccessToken();
  assertSignedIn();
  if (!stored) {
    logSentryBreadcrumb('Creating Vosk access token.');
    await createVoskAccessToken(oauthAccessToken, customerId);
    logSentryBreadcrumb('Created Vosk access token.');
  } else if (isVoskTokenExpired(stored.expiresAt)) {
    logSentryBreadcrumb('Refreshing Vosk access token.');
    await refreshVoskAccessToken();
    logSentryBreadcrumb('Refreshed Vosk access token.');
  }
}

/**
 * A customer whose session ran out has never signed out: the next one must not act with the token that they left, nor
 * read what was fetched with it.
 */
async function replaceFormerCustomer(customerId: string): Promise<void> {
  const formerId = await getCustomerId();
  if (formerId === customerId) return;
  await setVoskAccessToken({});
  if (formerId) await removeCustomerQueries();
}

/** Reads who is signed in, and leaves on the device what the rest of the app needs to act for them. */
export async function loadCustomer() {
  const assertSignedIn = watchSignOut();
  const source = await openCustomerAccount();
  const { customer } = await source.fetchCustomer();
  if (!customer) throw new Error('Error fetching account.');
  if (!customer.id) throw new Error('Invalid account ID.');
  const oauthAccessToken = await source.getOAuthAccessToken();
  const attributes = await customerToAttributes(customer);
  assertSignedIn();
  await replaceFormerCustomer(customer.id);
  assertSignedIn();
  await setCustomerId(customer.id);
  const email = customer.emailAddress?.emailAddress;
  assertSignedIn();
  // The next login starts with it.
  if (email) await setStorageValue(AsyncStorageKeys.UserEmail, email);
  await secureStorage().set(SALT_ITEM, content.drawingEntrySalt);
  await prepareBackEnd(oauthAccessToken, customer.id, assertSignedIn).catch(logError);
  return { attributes, customer };
}
