import { useState } from 'react';
import { customerTagsQuery } from '@/commerce/customer-account/fetchCustomerTags';
import { ProductMissingError } from '@/commerce/products/ProductMissingError';
import { fetchShopifyProduct } from '@/commerce/products/queries/fetchShopifyProduct';
import { useShopifyProductQuery } from '@/commerce/products/queries/useShopifyProductQuery';
import type { CorlaProduct, ProductSwatch } from '@/records/shop/CorlaProduct';
import { useShopifyProductReducedQuery } from '@/screens/product/queries/useShopifyProductReducedQuery';
import { useDefinedQuery } from '@/state/query/useDefinedQuery';
import { isProductVisible } from './isProductVisible';

/**
 * What a page shows: the product that it was opened for, until the shopper picks another of its colours. A colour that is
 * on its way leaves the last one on show, and one that is not for this customer, or gone, is never shown.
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
    /** The rest of it could not be read. */
    hasFailed: failureReason !== null && (isGone || isPlaceholderData || !data),
    refetch,
    selectColor: (swatch: ProductSwatch) => {
      setColor(swatch.product);
      return fetchShopifyProduct({ productId: swatch.product });
    },
  };
}
