import { useRef, useState } from 'react';
import { fetchShopifyProduct } from '@/commerce/products/queries/fetchShopifyProduct';
import type { CorlaProduct, ProductSwatch } from '@/records/shop/CorlaProduct';

/** What a tile shows of a product: the colour that was pressed last takes its place, however long the others take. */
export function useChosenColor(given: CorlaProduct) {
  // The tile may be used again for other products, to which the choice means nothing.
  const [choice, setChoice] = useState<{ insteadOf: string; product: CorlaProduct }>();
  const lastPressed = useRef('');
  return {
    product: choice?.insteadOf === given.id ? choice.product : given,
    selectColor: async ({ product: handle }: ProductSwatch) => {
      lastPressed.current = handle;
      const product = await fetchShopifyProduct({ productId: handle });
      if (product && lastPressed.current === handle) setChoice({ insteadOf: given.id, product });
    },
  };
}
