import type { ListProduct, PageProduct } from '@/records/shop/CorlaProduct';
import { setQueryData } from '@/state/query/setQueryData';

/**
 * The cache's keys for products, which hold ids in their plain form. A full product lies under its id, its handle and
 * whatever it was asked for by.
 */

export const getProductKey = (id: string) => ['shopify', 'product', id] as const;

/** What lists tell of a product. */
export const getReducedProductKey = (id: string) => ['shopify', 'product-reduced', id] as const;

export const getProductsKey = (ids: readonly string[]) => ['shopify', 'products', ...ids] as const;

export function cacheProduct(product: PageProduct): void {
  for (const id of [product.id, product.slug].filter(Boolean)) {
    setQueryData(getProductKey(id), product, { hideBreadcrumb: true });
  }
}

/** Products of lists know less, so they lie apart: a product's page shows them only until it has the full one. */
export function cacheReducedProducts(products: readonly ListProduct[]): void {
  for (const product of products) {
    for (const id of [product.id, product.slug].filter(Boolean)) {
      setQueryData(getReducedProductKey(id), product, { hideBreadcrumb: true });
    }
  }
}
