import { useState } from 'react';
import { customerTagsQuery } from '@/commerce/customer-account/fetchCustomerTags';
import { fetchShopifyProduct } from '@/commerce/products/queries/fetchShopifyProduct';
import { useShopifyProductQuery } from '@/commerce/products/queries/useShopifyProductQuery';
import type { CorlaProduct, ProductSwatch } from '@/records/shop/CorlaProduct';
import { useShopifyProductReducedQuery } from '@/screens/product/queries/useShopifyProductReducedQuery';
import { useDefinedQuery } from '@/state/query/useDefinedQuery';
import { isProductVisible } from './isProductVisible';

/**
 * What a page shows: the product that it was opened for, until the shopper picks another of its colours. A colour that is
 * on its way leaves the last one on show, and one that is not for this customer is never shown.
 */
export function useShownProduct(product: CorlaProduct, productId: string) {
  const [color, setColor] = useState<string>();
  const { data: customerTags } = useDefinedQuery(customerTagsQuery());
  const { data, isPlaceholderData, refetch } = useShopifyProductQuery({
    keepsLast: true,
    productId: color ?? productId,
  });
  const { data: seen } = useShopifyProductReducedQuery({ productId: color });
  const found = (isPlaceholderData && seen) || data || seen || product;
  return {
    shown: isProductVisible(customerTags, found) ? found : product,
    refetch,
    selectColor: (swatch: ProductSwatch) => {
      setColor(swatch.product);
      return fetchShopifyProduct({ productId: swatch.product });
    },
  };
}
