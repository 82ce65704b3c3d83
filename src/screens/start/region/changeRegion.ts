import { restartApp } from '@platform/restart';
import { REGION } from '@/core/enums/regions';
import { enumGuard } from '@/core/guards/flat';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { deleteStorageValue, setStorageValue } from '@/core/storage/storage';

export const isRegion = enumGuard(REGION);

/**
 * Starts the app anew in another region: store, back-end and settings are all the region's own. So is the customer's
 * session, which stays for the day they come back.
 */
export async function changeRegion(region: REGION): Promise<void> {
  await setStorageValue(AsyncStorageKeys.Region, region);
  await deleteStorageValue(AsyncStorageKeys.GeolocationCountry);
  const { clearAuthStatePersistence } = await import('@/customer/signOut/clearAuthStatePersistence');
  await clearAuthStatePersistence();
  restartApp();
}
