import { dropOldPage, getPageName, productQuery } from '@/commerce/products/queries/fetchShopifyProduct';
import { type NavigatorParams, useNavigator } from '@/navigation/navigator/useNavigator';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';

/** Prefetches a product as the finger touches its tile: its page then begins with all sizes. */
export function prefetchProduct(product: CorlaProduct): Promise<void> {
  dropOldPage(product);
  return productQuery(getPageName(product)).prefetch();
}

/**
 * Opens the page of a product, which begins with the facts that are known already. `categoryId` names the collection
 * that the shopper comes from.
 */
export function useOpenProduct() {
  const { push } = useNavigator();
  return (product: CorlaProduct, params?: NavigatorParams & { categoryId?: string }): void => {
    dropOldPage(product);
    push(`/shop/PDP/${encodeURIComponent(getPageName(product))}`, params);
  };
}
