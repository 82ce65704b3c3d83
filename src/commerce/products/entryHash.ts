import { decodeId, extractNumericId } from '@framework/storefront-api/ids';
import { secureStorage } from '@platform/storage/secureStorage';
import { hashText } from '@/commerce/hashText';

/** The storage key of the secret salt, which is saved at the sign-in. */
export const SALT_STORAGE_KEY = '8';

/** Returns the hash that proves to the drawings store that an entry comes from the app. */
export async function generateEntryHash(
  merchandiseId: string,
  productTitle: string,
  email: string,
): Promise<string> {
  const salt = await secureStorage().get(SALT_STORAGE_KEY);
  // Without the salt, the entry would be refused only after the shopper has paid.
  if (!salt) throw new Error('The salt of drawing entries is missing.');
  const id = extractNumericId(decodeId(merchandiseId));
  return hashText(salt + id + productTitle + email);
}
