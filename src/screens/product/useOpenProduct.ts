import { getHandleOrId, productQuery, removeOutdatedProduct } from '@/commerce/products/queries/productQuery';
import { type NavigatorParams, useNavigator } from '@/navigation/navigator/useNavigator';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';

/** Prefetches a product on touch start, so that its page opens with all sizes. */
export function prefetchProduct(product: CorlaProduct): Promise<void> {
  removeOutdatedProduct(product);
  return productQuery(getHandleOrId(product)).prefetch();
}

/**
 * Returns a function that opens a product's page, which starts with the cached data. `categoryId` is the collection
 * that the shopper comes from.
 */
export function useOpenProduct() {
  const { push } = useNavigator();
  return (product: CorlaProduct, params?: NavigatorParams & { categoryId?: string }): void => {
    removeOutdatedProduct(product);
    push(`/shop/PDP/${encodeURIComponent(getHandleOrId(product))}`, params);
  };
}
