import { forgetContent } from '@framework/engagement/service/contentCache';
import { restartApp } from '@platform/restart';
import { tellTabs } from '@platform/tabs';
import { REGION } from '@/core/enums/regions';
import { enumGuard } from '@/core/guards/flat';
import { logError } from '@/core/logging/console';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { deleteStorageValue, getStorageValue, setStorageValue } from '@/core/storage/storage';

export const isRegion = enumGuard(REGION);

/**
 * Starts the app anew in another region: store, back-end and settings are all the region's own. So is the customer's
 * session, which stays for the day they come back.
 */
export async function changeRegion(region: REGION): Promise<void> {
  // Code that doesn't arrive must not leave the app between two regions.
  const { clearAuthStatePersistence } = await import('@/customer/signOut/clearAuthStatePersistence');
  await setStorageValue(AsyncStorageKeys.Region, region);
  if ((await getStorageValue(AsyncStorageKeys.Region)) !== region) {
    throw new Error('The device has not kept the region.');
  }
  await deleteStorageValue(AsyncStorageKeys.GeolocationCountry);
  await clearAuthStatePersistence();
  // Whoever reads on there may be a guest.
  await forgetContent().catch(logError);
  tellTabs();
  restartApp();
}
