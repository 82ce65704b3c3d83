import { useRef, useState } from 'react';
import { filterShown } from '@/commerce/products/filterShown';
import { productQuery } from '@/commerce/products/queries/fetchShopifyProduct';
import type { CorlaProduct, ProductSwatch } from '@/records/shop/CorlaProduct';

/** Reads a product by its handle. Gives nothing if it can't be read, or is not for this customer. */
async function readColor(handle: string): Promise<CorlaProduct | undefined> {
  const query = productQuery(handle);
  await query.prepare();
  const product = query.read();
  const [shown] = await filterShown(product ? [product] : []).catch(() => []);
  return shown;
}

/** The product that a tile shows: the given one, or the one in the colour that was pressed last. */
export function useChosenColor(given: CorlaProduct) {
  // A list may recycle the tile for another product, for which the choice does not count.
  const [choice, setChoice] = useState<{ insteadOf: string; product: CorlaProduct }>();
  const lastPressed = useRef('');
  const [isChanging, setChanging] = useState(false);
  return {
    product: choice?.insteadOf === given.id ? choice.product : given,
    /** Whether the colour that was pressed last is still loading. */
    isChanging,
    selectColor: async ({ product: handle }: ProductSwatch) => {
      lastPressed.current = handle;
      setChanging(true);
      const product = await readColor(handle);
      if (lastPressed.current !== handle) return;
      setChanging(false);
      if (product) setChoice({ insteadOf: given.id, product });
    },
  };
}
