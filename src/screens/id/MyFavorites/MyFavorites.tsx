import { useWishlist } from '@/backend/loyalty/wishlist/useWishlist';
import { Gap } from '@/components/ui/Gap/Gap';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { i18n, keys } from '@/i18n/i18n';
import { Error503 } from '@/navigation/page/Error503/Error503';
import { MyFavoritesComponent } from './MyFavoritesComponent';

/** The products that the shopper keeps an eye on. */
export default function MyFavorites() {
  const { getNextWishlist, getWishlist, wishlistError, wishlistLoading, wishlistProducts } = useWishlist();
  if (!wishlistProducts?.length && wishlistError) return <Error503 hideHeader onRetryPress={getWishlist} />;
  return (
    <ScreenWrapper
      onEndReached={getNextWishlist}
      onEndReachedThreshold={0.2}
      onRefresh={getWishlist}
      refreshLoading={wishlistLoading}
      sentryLabel={i18n.string(keys.screenIds.myFavorites)}
      showTopDivider
    >
      <MyFavoritesComponent isLoading={wishlistLoading} products={wishlistProducts} />
      <Gap height={40} />
    </ScreenWrapper>
  );
}
