import type { CorlaProduct } from '@/commerce/records/CorlaProduct';
import { setQueryData } from '@/state/query';

/**
 * The cache's keys for products, which hold ids in their plain form. A full product lies under its id, its handle and
 * whatever it was asked for by.
 */

export const getProductKey = (id: string) => ['shopify', 'product', id] as const;

export const getProductsKey = (ids: readonly string[]) => ['shopify', 'products', ...ids] as const;

export function cacheProduct(product: CorlaProduct): void {
  for (const id of [product.id, product.slug].filter(Boolean)) {
    setQueryData(getProductKey(id), product, { hideBreadcrumb: true });
  }
}

/** Products of lists know less, so they never stand in for a full one. */
export function cacheReducedProducts(products: readonly CorlaProduct[]): void {
  for (const product of products) {
    setQueryData(['shopify', 'product-reduced', product.id], product, { hideBreadcrumb: true });
  }
}
