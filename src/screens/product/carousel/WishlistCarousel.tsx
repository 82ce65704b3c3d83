import type { ComponentProps } from 'react';
import { useWishlist } from '@/backend/loyalty/wishlist/useWishlist';
import { attempt } from '@/core/utilities/attempt';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { ProductCarousel } from './ProductCarousel';

/** A carousel of the shopper's favorites, with a button that opens the full list. */
export function WishlistCarousel(props: Partial<ComponentProps<typeof ProductCarousel>>) {
  const { push } = useNavigator();
  const { getNextWishlist, hasNextWishlist, wishlistProducts = [] } = useWishlist();
  return (
    <ProductCarousel
      handleOnPress={() => push('/account/favorites')}
      hasBottomButton
      hasHeartIcon
      onEndReached={() => attempt(getNextWishlist)}
      onEndReachedThreshold={0.2}
      products={wishlistProducts}
      showGhost={hasNextWishlist}
      title={i18n.string(keys.id.favorites.title)}
      titleButton={i18n.string(keys.id.favorites.titleButton)}
      {...props}
    />
  );
}
