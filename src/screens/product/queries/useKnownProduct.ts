import { decodeId } from '@framework/storefront-api/ids';
import { useSyncExternalStore } from 'react';
import { findCachedProduct, watchProductUpdates } from '@/commerce/products/queries/updateProductCache';

/** The facts with which the page of a product opens, such as those of its tile, as they are now. Fetches nothing. */
export const useKnownProduct = (productId: string | undefined) =>
  useSyncExternalStore(watchProductUpdates, () =>
    productId ? findCachedProduct(decodeId(productId)) : undefined,
  );
