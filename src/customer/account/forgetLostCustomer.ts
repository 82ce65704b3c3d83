import { getVoskCustomerId, removeVoskCustomerId } from '@/backend/client/secureItems';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue } from '@/core/storage/storage';

/**
 * Somebody whose session was lost, or stays behind in another region, has not signed out: the services outside still know
 * them, and what was chosen for them is still on the device. What is reported from here on is nobody's.
 */
export async function forgetLostCustomer(): Promise<void> {
  // Earlier versions of the app kept the customer's id alone.
  const isKnown = (await getStorageValue(AsyncStorageKeys.KnownToServices)) ?? (await getVoskCustomerId());
  if (!isKnown) return;
  const { forgetVoskCustomer } = await import('@/backend/loyalty/customer/initVoskCustomer');
  await removeVoskCustomerId();
  await forgetVoskCustomer();
}
