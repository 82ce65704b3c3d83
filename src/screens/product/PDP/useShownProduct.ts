import { useState } from 'react';
import { customerTagsQuery } from '@/commerce/customer-account/fetchCustomerTags';
import { ProductMissingError } from '@/commerce/products/ProductMissingError';
import { findCachedProduct } from '@/commerce/products/queries/cachedProducts';
import { productQuery } from '@/commerce/products/queries/fetchShopifyProduct';
import { useShopifyProductQuery } from '@/commerce/products/queries/useShopifyProductQuery';
import type { CorlaProduct, ProductSwatch } from '@/records/shop/CorlaProduct';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { isProductVisible } from './isProductVisible';

/**
 * The product that a page shows: the one that it was opened for, until the shopper picks another color. While a color
 * loads, the last one stays visible, and also if the new one can't be read, is gone, or not for this customer.
 */
export function useShownProduct(product: CorlaProduct, productId: string) {
  const [color, setColor] = useState<string>();
  const { data: customerTags } = useDefinedQuery(customerTagsQuery());
  const { data, failureReason, isPlaceholderData, refetch } = useShopifyProductQuery({
    keepsLast: true,
    productId: color ?? productId,
  });
  const seen = color === undefined ? undefined : findCachedProduct(color);
  const isGone = failureReason instanceof ProductMissingError;
  const [lastRead, keep] = useState(product);
  if (data && !isPlaceholderData && data !== lastRead && isProductVisible(customerTags, data)) keep(data);
  const last = color ? lastRead : product;
  const found = (!isGone && ((isPlaceholderData && seen) || data || seen)) || last;
  return {
    shown: isProductVisible(customerTags, found) ? found : last,
    /** Whether the picked color is still loading, and the last visible one. */
    isChanging: isPlaceholderData && !seen,
    /** Whether the rest of the product could not be read. */
    hasFailed: failureReason !== null && (isGone || isPlaceholderData || !data),
    refetch,
    selectColor: (swatch: ProductSwatch) => {
      setColor(swatch.product);
      return productQuery(swatch.product).prefetch();
    },
  };
}
