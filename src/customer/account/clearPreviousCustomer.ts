import { getVoskCustomerId, removeCustomerItems } from '@/backend/client/secureItems';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue } from '@/core/storage/storage';

/**
 * Makes the outside services forget a customer who never signed out, because their session was lost or the region has
 * changed. Otherwise the next shopper would be reported under their name.
 */
export async function clearPreviousCustomer(): Promise<void> {
  // Earlier versions of the app only stored the customer's id.
  const wasIdentified =
    (await getStorageValue(AsyncStorageKeys.KnownToServices)) ?? (await getVoskCustomerId());
  if (!wasIdentified) return;
  const { forgetCustomer } = await import('@/backend/loyalty/customer/outsideServices');
  try {
    // Otherwise the loyalty back-end would take the next guest for this customer.
    await removeCustomerItems();
  } finally {
    await forgetCustomer();
  }
}
