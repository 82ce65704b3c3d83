import { g } from '@/core/guards/g';
import { getExpirationStorageValue } from '@/core/storage/expiration';
import { AsyncStorageKeys } from '@/core/storage/keys';

/** `customerToken` is a digest; a guest's bag has none. */
export const isStoredCart = g.object({ cartId: g.string(), customerToken: g.string().optional() });

/** Whether the device keeps anybody's bag; costs next to nothing. */
export const hasStoredCart = async (): Promise<boolean> =>
  isStoredCart(await getExpirationStorageValue(AsyncStorageKeys.CartId));
