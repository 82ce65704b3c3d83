import type { HasChanged } from '@/core/changes/watchChanges';
import { queryClient } from '@/core/query/queryClient';
import type { ListProduct, PageProduct } from '@/records/shop/CorlaProduct';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { fillQuery } from '@/state/query/setQueryData';
import { updateCachedProduct } from './cachedProducts';

/**
 * The cache keys of products, with ids in decoded form. A complete product is stored under its id, its handle, and the
 * name by which it was asked for.
 */

/** Without an id, the key stands for all complete products. */
export const getProductKey = (...id: [id?: string]) => ['shopify', 'product', ...id] as const;

export const getProductsKey = (ids: readonly string[]) => ['shopify', 'products', ...ids] as const;

export function cacheProduct(product: PageProduct, hasChanged: HasChanged): void {
  // Lists show what the shopper has just read on the product's page.
  const { available, maxPrice, minPrice, options, originalPrice, price, tags, variants } = product;
  const facts = { available, maxPrice, minPrice, options, originalPrice, price, tags, variants };
  updateCachedProduct(product.id, () => facts);
  for (const id of [product.id, product.slug].filter(Boolean)) {
    fillQuery(getProductKey(id), product, hasChanged);
  }
}

/** Has a product's page read anew if a list has just said something else of it, as at a release. */
export function comparePage({ available, id, slug, tags }: ListProduct): void {
  for (const key of [getProductKey(id), getProductKey(slug)]) {
    const page = queryClient.getQueryData<PageProduct>(key);
    const isSame = page?.available === available && String(page.tags) === String(tags ?? page.tags);
    if (page && !isSame) void invalidateQueries(key);
  }
}
