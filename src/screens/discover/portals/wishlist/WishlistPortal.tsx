import { useWishlist } from '@/backend/loyalty/wishlist/useWishlist';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { WishlistCarousel } from '@/screens/product/carousel/WishlistCarousel';
import { WishlistStory } from './WishlistStory';

/** The shopper's favourites; for somebody without any, a story that may lead to some. */
export default function WishlistPortal() {
  const { screenWidth } = useScreenDimensions();
  const { wishlistProducts: products } = useWishlist();
  if (!products) return null;
  if (!products.length) return <WishlistStory />;
  const isRow = products.length > 1;
  const width = isRow ? 236 : screenWidth - 2 * SIDE;
  return (
    <WishlistCarousel
      buttonWidth={width}
      event="wishlist"
      imageHeight={width}
      imageListWrapperPadding={isRow ? 0 : SIDE}
      imageWidth={width}
      noSnap
      spaceBetweenImages={30}
    />
  );
}

/** Free at either side of a row's title, and of a product by itself. */
const SIDE = 20;
