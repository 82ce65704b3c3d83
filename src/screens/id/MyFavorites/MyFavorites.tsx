import { useWishlist } from '@/backend/loyalty/wishlist/useWishlist';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { i18n, keys } from '@/i18n/i18n';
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
        <ScreenWrapper scroll={false} sentryLabel={i18n.string(keys.screenIds.myFavorites)} showTopDivider>
          <MyFavoritesComponent wishlist={wishlist} products={products} />
        </ScreenWrapper>
      )}
    </QueryContent>
  );
}
