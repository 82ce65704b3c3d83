import { useRef, useState } from 'react';
import { filterShown } from '@/commerce/products/filterShown';
import { productQuery } from '@/commerce/products/queries/fetchShopifyProduct';
import type { CorlaProduct, ProductSwatch } from '@/records/shop/CorlaProduct';
import { useDefinedQuery } from '@/state/query/defineQuery';

/** Reads a product by its handle, unless it is known, and returns whether it is there, and for this customer. */
async function canShow(handle: string): Promise<boolean> {
  const query = productQuery(handle);
  if (!query.read()) await query.prefetch();
  const product = query.read();
  const shown = await filterShown(product ? [product] : []).catch(() => []);
  return shown.length > 0;
}

/**
 * The product that a tile shows: the given one, or the one in the color that was pressed last, as the shop has it now.
 */
export function useSelectedColor(given: CorlaProduct) {
  // A list may recycle the tile for another product, for which the choice does not count.
  const [choice, setChoice] = useState<{ insteadOf: string; handle: string }>();
  const handle = choice?.insteadOf === given.id ? choice.handle : '';
  const { data: selected } = useDefinedQuery(productQuery(handle), { enabled: handle !== '' });
  const lastPressed = useRef('');
  const [isChanging, setChanging] = useState(false);
  return {
    product: selected ?? given,
    /** Whether the color that was pressed last is still loading. */
    isChanging,
    selectColor: async ({ product: color }: ProductSwatch) => {
      lastPressed.current = color;
      setChanging(true);
      const isShown = await canShow(color);
      if (lastPressed.current !== color) return;
      setChanging(false);
      if (isShown) setChoice({ insteadOf: given.id, handle: color });
    },
  };
}
