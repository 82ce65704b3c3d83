import { decodeId } from '@framework/storefront-api/ids';
import { useSyncExternalStore } from 'react';
import { findKnown, watchNews } from '@/commerce/products/queries/newestFacts';

/** The facts with which the page of a product opens, such as those of its tile, as they are now. Fetches nothing. */
export const useKnownProduct = (productId: string | undefined) =>
  useSyncExternalStore(watchNews, () => (productId ? findKnown(decodeId(productId)) : undefined));
