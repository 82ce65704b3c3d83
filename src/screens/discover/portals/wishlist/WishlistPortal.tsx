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
  const width = products.length > 1 ? 236 : screenWidth - 40;
  return (
    <WishlistCarousel
      buttonWidth={width}
      event="wishlist"
      imageHeight={width}
      imageListWrapperPadding={0}
      imageWidth={width}
      noSnap
      spaceBetweenImages={30}
    />
  );
}
