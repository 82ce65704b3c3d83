import { removeCustomerId, removeVoskAccessToken, removeVoskCustomerId } from '@/backend/client/secureItems';
import { changeSession } from '@/core/session/session';

/** Removes from the device who is signed in at the back-end. All at once: nobody finds one part without the other. */
export async function clearAuthStatePersistence(): Promise<void> {
  changeSession();
  await Promise.all([removeCustomerId(), removeVoskAccessToken(), removeVoskCustomerId()]);
}
