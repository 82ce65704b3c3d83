import { hashText } from '@/commerce/hashText';
import { parseJSON } from '@/core/guards/validate';
import {
  getExpirationStorageValue,
  getExpirationStorageValues,
  setExpirationStorageValue,
} from '@/core/storage/expiration';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { runExclusive } from '@/core/storage/runExclusive';
import { setStorageValue } from '@/core/storage/storage';
import { isStoredCart } from './hasStoredCart';

/**
 * The id of the shopper's bag, as the device keeps it. It counts only for the buyer it was written for, whom a digest
 * of their access token stands for. Reads and writes wait for those before them.
 */

const KEY = AsyncStorageKeys.CartId;

const digest = (token?: string): string | undefined => (token ? hashText(token) : undefined);

/** A guest has no token. */
export async function readCartId(buyerToken?: string): Promise<string | undefined> {
  const stored = await runExclusive(KEY, () => getExpirationStorageValue(KEY));
  return isStoredCart(stored) && stored.customerToken === digest(buyerToken) ? stored.cartId : undefined;
}

export const writeCartId = (cartId: string, buyerToken?: string): Promise<void> =>
  runExclusive(KEY, () =>
    setExpirationStorageValue(KEY, { cartId, customerToken: digest(buyerToken) }, [1, 'month']),
  );

/** Forgets the bag; with an id, only that one. */
export const dropCartId = (cartId?: string): Promise<void> =>
  runExclusive(KEY, async () => {
    const stored = await getExpirationStorageValue(KEY);
    if (cartId && !(isStoredCart(stored) && stored.cartId === cartId)) return;
    await setExpirationStorageValue(KEY, {}, [1, 'month']);
  });

/** To be awaited when a customer's token is renewed, before anybody gets the new one: their bag stays theirs. */
export const rebindCartId = (oldToken: string, newToken: string): Promise<void> =>
  runExclusive(KEY, async () => {
    const { [KEY]: stored } = await getExpirationStorageValues(KEY);
    const data = parseJSON(stored?.data, isStoredCart, { ignoreError: true });
    if (!stored || !data || data.customerToken !== digest(oldToken)) return;
    await setStorageValue(KEY, {
      expiresAt: stored.expiresAt,
      data: { ...data, customerToken: digest(newToken) },
    });
  });
