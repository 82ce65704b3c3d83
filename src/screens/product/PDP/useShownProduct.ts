import { useState } from 'react';
import { customerTagsQuery } from '@/commerce/customer-account/fetchCustomerTags';
import { ProductMissingError } from '@/commerce/products/ProductMissingError';
import { productQuery } from '@/commerce/products/queries/fetchShopifyProduct';
import { useShopifyProductQuery } from '@/commerce/products/queries/useShopifyProductQuery';
import type { CorlaProduct, ProductSwatch } from '@/records/shop/CorlaProduct';
import { useShopifyProductReducedQuery } from '@/screens/product/queries/useShopifyProductReducedQuery';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { isProductVisible } from './isProductVisible';

/**
 * The product that a page shows: the one that it was opened for, until the shopper picks another colour. While a colour
 * loads, the last one stays on show. A colour that is gone, or not for this customer, is never shown.
 */
export function useShownProduct(product: CorlaProduct, productId: string) {
  const [color, setColor] = useState<string>();
  const { data: customerTags } = useDefinedQuery(customerTagsQuery());
  const { data, failureReason, isPlaceholderData, refetch } = useShopifyProductQuery({
    keepsLast: true,
    productId: color ?? productId,
  });
  const { data: seen } = useShopifyProductReducedQuery({ productId: color });
  const isGone = failureReason instanceof ProductMissingError;
  const found = (!isGone && ((isPlaceholderData && seen) || data || seen)) || product;
  return {
    shown: isProductVisible(customerTags, found) ? found : product,
    /** Whether the rest of the product could not be read. */
    hasFailed: failureReason !== null && (isGone || isPlaceholderData || !data),
    refetch,
    selectColor: (swatch: ProductSwatch) => {
      setColor(swatch.product);
      return productQuery(swatch.product).prepare();
    },
  };
}
