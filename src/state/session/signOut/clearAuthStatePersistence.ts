import { removeCustomerId, removeVoskAccessToken, removeVoskCustomerId } from '@/backend/client/secureItems';

/** Removes from the device who is signed in at the back-end. */
export async function clearAuthStatePersistence(): Promise<void> {
  await removeCustomerId();
  await removeVoskAccessToken();
  await removeVoskCustomerId();
}
