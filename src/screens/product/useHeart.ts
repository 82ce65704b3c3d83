import { setInWishlist } from '@/backend/loyalty/wishlist/setInWishlist';
import { useIsInWishlist } from '@/backend/loyalty/wishlist/useIsInWishlist';
import { useAction } from '@/navigation/page/useAction';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';

/** Returns whether a product's heart is filled (undefined until known), and the press handler that toggles it. */
export function useHeart({ id }: CorlaProduct) {
  const isFilled = useIsInWishlist(id);
  const { handleOnPress, loading } = useAction('favorite-product', () => setInWishlist(id, !isFilled));
  return { isFilled, loading, press: () => handleOnPress() };
}
