import { removeVoskCustomerId } from '@/backend/client/secureItems';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue } from '@/core/storage/storage';

/**
 * Somebody whose session was lost, or stays behind in another region, has not signed out: the services outside still know
 * them, and what was chosen for them is still on the device. What is reported from here on is nobody's.
 */
export async function forgetLostCustomer(): Promise<void> {
  if (!(await getStorageValue(AsyncStorageKeys.KnownToServices))) return;
  const { forgetVoskCustomer } = await import('@/backend/loyalty/customer/initVoskCustomer');
  await removeVoskCustomerId();
  await forgetVoskCustomer();
}
