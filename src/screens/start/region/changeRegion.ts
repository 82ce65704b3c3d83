import { clearContentCache } from '@framework/engagement/service/contentCache';
import { restartApp } from '@platform/device/restart';
import { removeCustomerItems } from '@/backend/client/secureItems';
import type { REGION } from '@/core/enums/regions';
import { endSessionForRestart } from '@/core/session/session';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { deleteStorageValue, getStorageValue, setStorageValue } from '@/core/storage/storage';
import { attempt } from '@/core/utilities/attempt';
import { clearPreviousCustomer } from '@/customer/account/clearPreviousCustomer';
import { saveWaitingLink } from '@/navigation/deepLinks/waitingLink';

/**
 * Restarts the app in another region, which has its own store, back-end and settings. The customer stays signed in at
 * the previous region's shop, for when they switch back.
 */
export async function changeRegion(region: REGION): Promise<void> {
  await setStorageValue(AsyncStorageKeys.Region, region);
  if ((await getStorageValue(AsyncStorageKeys.Region)) !== region) {
    throw new Error('The region could not be stored.');
  }
  // The external services still identify the customer, who may be a guest in the new region.
  await attempt(clearPreviousCustomer);
  await attempt(clearContentCache);
  await deleteStorageValue(AsyncStorageKeys.GeolocationCountry);
  const clearing = removeCustomerItems();
  // The screens stay until the restart, and would request new tokens from the previous region's shop.
  endSessionForRestart();
  await attempt(() => clearing);
  await attempt(saveWaitingLink);
  restartApp();
}
