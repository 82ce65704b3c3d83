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
  return (
    <WishlistCarousel
      event="wishlist"
      // A single product is as wide as the screen.
      imageWidth={products.length > 1 ? undefined : screenWidth - 2 * HORIZONTAL_MARGIN}
      noSnap
    />
  );
}

/** The margin at both sides of the product. */
const HORIZONTAL_MARGIN = 20;
