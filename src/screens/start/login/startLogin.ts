import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue } from '@/core/storage/storage';

/**
 * Starts a sign-in, and returns the URL of its page. The page is prefilled with the given e-mail address, or that of
 * the last customer on this device.
 */
export async function startLogin(email?: string): Promise<string> {
  const { startCustomerAccountAuthorization } = await import('@/commerce/customer-account/authorization');
  const loginHint = email?.trim() || (await getStorageValue(AsyncStorageKeys.UserEmail))?.trim();
  const { url } = await startCustomerAccountAuthorization(loginHint || undefined);
  return url;
}
