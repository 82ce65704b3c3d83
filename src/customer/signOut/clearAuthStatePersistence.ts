import { removeCustomerItems } from '@/backend/client/secureItems';
import { startNewSession } from '@/core/session/session';

/** Removes the customer's ids and tokens for the loyalty back-end from the device, all at once. */
export async function clearAuthStatePersistence(): Promise<void> {
  startNewSession();
  await removeCustomerItems();
}
