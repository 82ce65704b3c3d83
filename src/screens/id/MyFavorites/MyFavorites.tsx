import { useWishlist } from '@/backend/loyalty/wishlist/useWishlist';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { QueryContent } from '@/navigation/page/QueryContent/QueryContent';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { MyFavoritesComponent } from './MyFavoritesComponent';

/** The shopper's favorite products. Guests have their own list. */
export default function MyFavorites() {
  return (
    <MembersOnly guest={<Favorites />}>
      <Favorites />
    </MembersOnly>
  );
}

function Favorites() {
  const wishlist = useWishlist();
  const { getWishlist, wishlistError, wishlistProducts } = wishlist;
  return (
    <QueryContent
      query={{ data: wishlistProducts, isError: wishlistError !== undefined, refetch: getWishlist }}
    >
      {(products) => (
        <ScreenWrapper scroll={false} showTopDivider>
          <MyFavoritesComponent wishlist={wishlist} products={products} />
        </ScreenWrapper>
      )}
    </QueryContent>
  );
}
