import { useWishlist } from '@/backend/loyalty/wishlist/useWishlist';
import { attempt } from '@/core/utilities/attempt';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { Carousel } from './Carousel';
import { sharedCarouselProps } from './sharedCarouselProps';
import type { CarouselProps } from './types';

/** A carousel of the shopper's favorites, with a button that opens the full list. */
export function WishlistCarousel(props: Partial<CarouselProps>) {
  const { push } = useNavigator();
  const { getNextWishlist, hasNextWishlist, wishlistProducts } = useWishlist();
  if (!wishlistProducts?.length) return null;
  return (
    <Carousel
      {...sharedCarouselProps}
      handleOnPress={() => push('/account/favorites')}
      hasHeartIcon
      onEndReached={() => attempt(getNextWishlist)}
      onEndReachedThreshold={0.2}
      products={wishlistProducts}
      showGhost={hasNextWishlist}
      showToCategoryButton
      title={i18n.string(keys.id.favorites.title)}
      titleButton={i18n.string(keys.id.favorites.titleButton)}
      {...props}
    />
  );
}
