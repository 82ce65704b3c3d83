import { useSelector } from 'react-redux';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { getCartItems } from '@/state/selectors/cart';
import type { RootState } from '@/state/store';

/** Tags that say how many of a product one shopper may have; of several, the first counts. */
const limits = [
  ['limit-quantity', 1],
  ['limit-quantity-two', 2],
] as const;

/** The quantity of a product in the bag, in all sizes together, and the largest quantity allowed. */
export function useProductCartQty(product?: Pick<CorlaProduct, 'slug' | 'tags'>) {
  const productCartQuantity = useSelector((state: RootState) =>
    (getCartItems(state) ?? [])
      .filter(({ slug }) => slug === product?.slug)
      .reduce((sum, { quantity }) => sum + quantity, 0),
  );
  const quantityLimit = limits.find(([tag]) => product?.tags?.includes(tag))?.[1];
  return {
    productCartQuantity,
    quantityLimit,
    maxQuantityReached: quantityLimit !== undefined && productCartQuantity >= quantityLimit,
  };
}
