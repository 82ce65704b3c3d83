import { useIsInWishlist } from '@/backend/loyalty/wishlist/useIsInWishlist';
import { useSetInWishlist } from '@/backend/loyalty/wishlist/useSetInWishlist';
import { useAction } from '@/navigation/page/useAction';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';

/** A product's heart: whether it is filled, once that is known, and the press that changes it. */
export function useHeart(product: CorlaProduct) {
  const isFilled = useIsInWishlist(product.id);
  const { setInWishlist } = useSetInWishlist({ product });
  const { handleOnPress, loading } = useAction('favorite-product', () =>
    setInWishlist(isFilled ? 'remove' : 'add'),
  );
  return { isFilled, loading, press: () => handleOnPress() };
}
