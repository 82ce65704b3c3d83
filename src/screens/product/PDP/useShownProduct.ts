import { useState } from 'react';
import { customerTagsQuery } from '@/commerce/customer-account/fetchCustomerTags';
import { ProductNotFoundError } from '@/commerce/products/ProductNotFoundError';
import { findCachedProduct } from '@/commerce/products/queries/cachedProducts';
import { productQuery } from '@/commerce/products/queries/fetchShopifyProduct';
import { useShopifyProductQuery } from '@/commerce/products/queries/useShopifyProductQuery';
import type { CorlaProduct, ProductSwatch } from '@/records/shop/CorlaProduct';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { isProductVisible } from './usePDP';

/**
 * Returns the product that a page shows: the original one, or the color that the shopper has selected. The previous
 * color stays visible while the next one loads, and if that one fails to load, doesn't exist or isn't visible to this
 * customer.
 */
export function useShownProduct(product: CorlaProduct, productId: string) {
  const [selectedHandle, setSelectedHandle] = useState<string>();
  const { data: customerTags } = useDefinedQuery(customerTagsQuery());
  const { data, failureReason, isPlaceholderData, refetch } = useShopifyProductQuery({
    keepPrevious: true,
    productId: selectedHandle ?? productId,
  });
  const cached = selectedHandle === undefined ? undefined : findCachedProduct(selectedHandle);
  const isMissing = failureReason instanceof ProductNotFoundError;
  const [lastLoaded, setLastLoaded] = useState(product);
  if (data && !isPlaceholderData && data !== lastLoaded && isProductVisible(customerTags, data))
    setLastLoaded(data);
  const previousProduct = selectedHandle ? lastLoaded : product;
  const candidate = (!isMissing && ((isPlaceholderData && cached) || data || cached)) || previousProduct;
  return {
    shownProduct: isProductVisible(customerTags, candidate) ? candidate : previousProduct,
    /** Whether the selected color is still loading while the previous one is visible. */
    isColorLoading: isPlaceholderData && !cached,
    /** Whether the full product failed to load. */
    hasFailed: failureReason !== null && (isMissing || isPlaceholderData || !data),
    refetch,
    selectColor: (swatch: ProductSwatch) => {
      setSelectedHandle(swatch.product);
      return productQuery(swatch.product).prefetch();
    },
  };
}
