import { useRef, useState } from 'react';
import { productQuery } from '@/commerce/products/queries/productQuery';
import { filterVisibleProducts } from '@/commerce/products/visibility';
import type { CorlaProduct, ProductSwatch } from '@/records/shop/CorlaProduct';
import { useDefinedQuery } from '@/state/query/defineQuery';

/** Loads a product by its handle unless it is cached, and returns whether it exists and this customer may see it. */
async function canShow(handle: string): Promise<boolean> {
  const query = productQuery(handle);
  if (!query.read()) await query.prefetch();
  const product = query.read();
  const visibleProducts = await filterVisibleProducts(product ? [product] : []).catch(() => []);
  return visibleProducts.length > 0;
}

/** Returns the product that a tile shows: the original one, or the color that was pressed last. */
export function useSelectedColor(originalProduct: CorlaProduct) {
  // Lists recycle tiles for other products, which must not inherit the selection.
  const [selection, setSelection] = useState<{ replacedId: string; handle: string }>();
  const handle = selection?.replacedId === originalProduct.id ? selection.handle : '';
  const { data: selected } = useDefinedQuery(productQuery(handle), { enabled: handle !== '' });
  const lastPressed = useRef('');
  const [isColorLoading, setColorLoading] = useState(false);
  return {
    product: selected ?? originalProduct,
    /** Whether the color that was pressed last is still loading. */
    isColorLoading,
    selectColor: async ({ product: pressedHandle }: ProductSwatch) => {
      lastPressed.current = pressedHandle;
      setColorLoading(true);
      const isVisible = await canShow(pressedHandle);
      if (lastPressed.current !== pressedHandle) return;
      setColorLoading(false);
      if (isVisible) setSelection({ replacedId: originalProduct.id, handle: pressedHandle });
    },
  };
}
