import { useWishlist } from '@/backend/loyalty/wishlist/useWishlist';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { WishlistCarousel } from '@/screens/product/carousel/WishlistCarousel';
import { WishlistStory } from './WishlistStory';

/** The shopper's favorites, or a story if the list is empty. */
export default function WishlistPortal() {
  const { screenWidth } = useScreenDimensions();
  const { wishlistProducts: products } = useWishlist();
  if (!products) return null;
  if (!products.length) return <WishlistStory />;
  const isRow = products.length > 1;
  const width = isRow ? 236 : screenWidth - 2 * HORIZONTAL_MARGIN;
  return (
    <WishlistCarousel
      buttonWidth={width}
      event="wishlist"
      imageHeight={width}
      imageListWrapperPadding={isRow ? 0 : HORIZONTAL_MARGIN}
      imageWidth={width}
      noSnap
      spaceBetweenImages={30}
    />
  );
}

/** The margin at both sides of a row's title, and of a single product. */
const HORIZONTAL_MARGIN = 20;
