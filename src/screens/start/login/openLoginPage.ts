import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue } from '@/core/storage/storage';
import { getUserAgent } from '@/core/utilities/device';

export type LoginPage = { address: string; userAgent: string };

/** Begins a sign-in. The page fills in the given e-mail address, or that of the last customer of this device. */
export async function openLoginPage(email?: string): Promise<LoginPage> {
  const { startCustomerAccountAuthorization } = await import('@/commerce/customer-account/authorization');
  const hint = email?.trim() || (await getStorageValue(AsyncStorageKeys.UserEmail))?.trim();
  const [{ url }, userAgent] = await Promise.all([
    startCustomerAccountAuthorization(hint || undefined),
    getUserAgent(),
  ]);
  return { address: url, userAgent };
}
