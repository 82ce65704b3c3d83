import { decodeId, extractNumericId } from '@framework/storefront-api/ids';
import { secureStorage } from '@platform/secureStorage';
import { hashText } from '@/commerce/hashText';

/** Where a sign-in leaves the salt of drawing entries. */
export const SALT_ITEM = '8';

/** Proves to the drawings store that an entry comes from the app; it makes the same hash of the entry's facts. */
export async function generateEntryHash(
  merchandiseId: string,
  productTitle: string,
  email: string,
): Promise<string> {
  const salt = await secureStorage().get(SALT_ITEM);
  // A hash without it would be refused only after the shopper has paid.
  if (!salt) throw new Error('The salt of drawing entries is missing.');
  const id = extractNumericId(decodeId(merchandiseId));
  return hashText(salt + id + productTitle + email);
}
