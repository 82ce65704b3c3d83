import type { Query } from '@tanstack/react-query';
import type { HasChanged } from '@/core/changes/watchChanges';
import { queryClient } from '@/core/query/queryClient';
import type { CorlaProduct, ListProduct, PageProduct } from '@/records/shop/CorlaProduct';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { fillQuery } from '@/state/query/setQueryData';

/**
 * The cache keys of products, with ids in decoded form. A complete product is stored under its id, its handle, and the
 * name by which it was asked for.
 */

export const getProductKey = (id: string) => ['shopify', 'product', id] as const;

/** The key of a product with the details that lists have. */
export const getReducedProductKey = (id: string) => ['shopify', 'product-reduced', id] as const;

export const getProductsKey = (ids: readonly string[]) => ['shopify', 'products', ...ids] as const;

export function cacheProduct(product: PageProduct, hasChanged: HasChanged): void {
  for (const id of [product.id, product.slug].filter(Boolean)) {
    fillQuery(getProductKey(id), product, hasChanged);
  }
}

/**
 * Stores products of lists under keys of their own, since they have fewer details. A product's page shows them until
 * the complete product is there.
 */
export function cacheReducedProducts(products: readonly ListProduct[], hasChanged: HasChanged): void {
  for (const product of products) {
    for (const id of [product.id, product.slug].filter(Boolean)) {
      fillQuery(getReducedProductKey(id), product, hasChanged);
    }
  }
}

/** Reads all lists that hold a product again, since the shop has just refused to sell it. */
export function refreshProduct({ id }: Pick<CorlaProduct, 'id'>): Promise<void> {
  const holdsIt = ({ state }: Query): boolean => JSON.stringify(state.data ?? null).includes(`"${id}"`);
  const keys = queryClient
    .getQueryCache()
    .findAll({ predicate: holdsIt })
    .map(({ queryKey }) => queryKey);
  // Other queries would still take the answers that no screen shows.
  queryClient.removeQueries({ predicate: (query) => !query.getObserversCount() && holdsIt(query) });
  return invalidateQueries(...keys);
}
