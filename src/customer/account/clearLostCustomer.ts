import { getVoskCustomerId, removeCustomerItems } from '@/backend/client/secureItems';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue } from '@/core/storage/storage';

/**
 * Removes a customer from the outside services who never signed out, because their session was lost or the region has
 * changed. Otherwise the next shopper would be reported under their name.
 */
export async function clearLostCustomer(): Promise<void> {
  // Earlier versions of the app only stored the customer's id.
  const isKnown = (await getStorageValue(AsyncStorageKeys.KnownToServices)) ?? (await getVoskCustomerId());
  if (!isKnown) return;
  const { clearVoskCustomer } = await import('@/backend/loyalty/customer/initVoskCustomer');
  try {
    // With their tokens, the loyalty back-end would treat the next guest as them.
    await removeCustomerItems();
  } finally {
    await clearVoskCustomer();
  }
}
