import { useSelector } from 'react-redux';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { getCartItems } from '@/state/selectors/cart';
import type { RootState } from '@/state/store';

/** Tags that limit the quantity per shopper. The first match wins. */
const limits = [
  ['limit-quantity', 1],
  ['limit-quantity-two', 2],
] as const;

/** Returns the quantity of a product in the bag across all sizes, and the quantity limit. */
export function useProductCartQty(product?: Pick<CorlaProduct, 'slug' | 'tags'>) {
  const productCartQuantity = useSelector((state: RootState) =>
    (getCartItems(state) ?? [])
      .filter(({ slug }) => slug === product?.slug)
      .reduce((sum, { quantity }) => sum + quantity, 0),
  );
  return {
    productCartQuantity,
    quantityLimit: limits.find(([tag]) => product?.tags?.includes(tag))?.[1],
  };
}
