import type { HasChanged } from '@/core/changes/createChangeDetector';
import type { FullProduct } from '@/records/shop/CorlaProduct';
import { writeUnlessChanged } from '@/state/query/setQueryData';
import { updateColorAvailability } from './availability';
import { getTileFields, updateCachedProduct } from './cachedProducts';

/*
 * The cache keys of products, with decoded ids. A complete product is stored under its id, its handle, and the name by
 * which it was requested.
 */

export const getProductKey = (id: string) => ['shopify', 'product', id] as const;

export const getProductsKey = (ids: readonly string[]) => ['shopify', 'products', ...ids] as const;

/** Caches a complete product, unless the shopper has changed the currency since the request. */
export function cacheProduct(product: FullProduct, hasChanged: HasChanged): void {
  if (hasChanged(['shopify'])) return;
  // Lists then match the product's page.
  updateCachedProduct(product.id, () => getTileFields(product));
  updateColorAvailability(product);
  for (const id of [product.id, product.slug].filter(Boolean)) {
    writeUnlessChanged(getProductKey(id), product, hasChanged);
  }
}
