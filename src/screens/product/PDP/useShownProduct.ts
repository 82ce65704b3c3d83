import { useState } from 'react';
import { fetchShopifyProduct } from '@/commerce/products/queries/fetchShopifyProduct';
import { useShopifyProductQuery } from '@/commerce/products/queries/useShopifyProductQuery';
import type { CorlaProduct, ProductSwatch } from '@/commerce/records/CorlaProduct';
import { useShopifyProductReducedQuery } from '@/screens/product/queries/useShopifyProductReducedQuery';

/**
 * What a page shows: the product that it was opened for, until the shopper picks another of its colours. A colour that is
 * on its way leaves the last one on show.
 */
export function useShownProduct(product: CorlaProduct, productId: string) {
  const [color, setColor] = useState<string>();
  const { data, isPlaceholderData, refetch } = useShopifyProductQuery({
    keepsLast: true,
    productId: color ?? productId,
  });
  const { data: seen } = useShopifyProductReducedQuery({ productId: color });
  const shown = (isPlaceholderData && seen) || data || (color && seen) || product;
  return {
    shown,
    refetch,
    selectColor: (swatch: ProductSwatch) => {
      setColor(swatch.product);
      return fetchShopifyProduct({ productId: swatch.product });
    },
  };
}
