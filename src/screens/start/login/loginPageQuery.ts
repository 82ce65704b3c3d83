import { startCustomerAccountAuthorization } from '@/commerce/customer-account/authorization';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue } from '@/core/storage/storage';
import { defineQuery } from '@/state/query/defineQuery';

/**
 * Starts a sign-in, and returns the URL of its page. The page is prefilled with the e-mail address of the last customer
 * on this device.
 */
export async function startLogin(): Promise<string> {
  const email = (await getStorageValue(AsyncStorageKeys.UserEmail))?.trim();
  return startCustomerAccountAuthorization(email || undefined);
}

/** Retries until a sign-in could start. Each has its own URL, so it isn't cached. */
export const loginPageQuery = defineQuery(() => ({
  key: ['identity', 'login-page'],
  fetch: startLogin,
  access: 'everybody',
  gcTime: 0,
  hideLog: true,
  staleTime: Number.POSITIVE_INFINITY,
}));
