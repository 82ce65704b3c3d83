import type { HasChanged } from '@/core/changes/watchChanges';
import type { PageProduct } from '@/records/shop/CorlaProduct';
import { fillQuery } from '@/state/query/setQueryData';
import { updateColors } from './availability';
import { updateCachedProduct } from './cachedProducts';

/**
 * The cache keys of products, with ids in decoded form. A complete product is stored under its id, its handle, and the
 * name by which it was asked for.
 */

export const getProductKey = (id: string) => ['shopify', 'product', id] as const;

export const getProductsKey = (ids: readonly string[]) => ['shopify', 'products', ...ids] as const;

/** Keeps a complete product, unless the shopper has changed the currency since it was requested. */
export function cacheProduct(product: PageProduct, hasChanged: HasChanged): void {
  if (hasChanged(['shopify'])) return;
  // Lists show what the shopper has just read on the product's page.
  const { available, maxPrice, minPrice, options, originalPrice, price, tags, variants } = product;
  const facts = { available, maxPrice, minPrice, options, originalPrice, price, tags, variants };
  updateCachedProduct(product.id, () => facts);
  updateColors(product);
  for (const id of [product.id, product.slug].filter(Boolean)) {
    fillQuery(getProductKey(id), product, hasChanged);
  }
}
