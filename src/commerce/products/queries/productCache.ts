import type { HasChanged } from '@/core/changes/watchChanges';
import type { PageProduct } from '@/records/shop/CorlaProduct';
import { fillQuery } from '@/state/query/setQueryData';

/**
 * The cache keys of products, with ids in decoded form. A complete product is stored under its id, its handle, and the
 * name by which it was asked for.
 */

/** Without an id, the key stands for all complete products. */
export const getProductKey = (...id: [id?: string]) => ['shopify', 'product', ...id] as const;

export const getProductsKey = (ids: readonly string[]) => ['shopify', 'products', ...ids] as const;

export function cacheProduct(product: PageProduct, hasChanged: HasChanged): void {
  for (const id of [product.id, product.slug].filter(Boolean)) {
    fillQuery(getProductKey(id), product, hasChanged);
  }
}
