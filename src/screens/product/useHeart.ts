import { useIsInWishlist } from '@/backend/loyalty/wishlist/useIsInWishlist';
import { useSetInWishlist } from '@/backend/loyalty/wishlist/useSetInWishlist';
import { useAction } from '@/navigation/page/useAction';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';

/** Returns whether a product's heart is filled (undefined until known), and the press handler that toggles it. */
export function useHeart(product: CorlaProduct) {
  const isFilled = useIsInWishlist(product.id);
  const { setInWishlist } = useSetInWishlist({ product });
  const { handleOnPress, loading } = useAction('favorite-product', () =>
    setInWishlist(isFilled ? 'remove' : 'add'),
  );
  return { isFilled, loading, press: () => handleOnPress() };
}
