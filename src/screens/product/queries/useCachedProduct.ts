import { decodeId } from '@framework/storefront-api/ids';
import { useSyncExternalStore } from 'react';
import { findCachedProduct, watchProductUpdates } from '@/commerce/products/queries/updateProductCache';

/** The cached product with which its page opens, such as that of its tile, with all updates. Fetches nothing. */
export const useCachedProduct = (productId: string | undefined) =>
  useSyncExternalStore(watchProductUpdates, () =>
    productId ? findCachedProduct(decodeId(productId)) : undefined,
  );
