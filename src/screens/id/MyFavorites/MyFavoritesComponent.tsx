import { StyleSheet } from 'react-native';
import type { useWishlist } from '@/backend/loyalty/wishlist/useWishlist';
import { RecyclingList } from '@/components/ui/RecyclingList/RecyclingList';
import { useRefresh } from '@/components/ui/ScreenWrapper/useRefresh';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { attempt } from '@/core/utilities/attempt';
import { ShowMore } from '@/navigation/page/ShowMore';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { PIPNoResults } from '@/screens/shop/productIndex/PIPNoResults';
import { FavoriteCard } from './FavoriteCard';

const MARGIN = 6;
const COLUMNS = 2;

type Props = {
  wishlist: Pick<
    ReturnType<typeof useWishlist>,
    'getNextWishlist' | 'getWishlist' | 'hasNextWishlist' | 'wishlistLoading'
  >;
  products: readonly CorlaProduct[];
};

/** Favorite products in two columns. */
export function MyFavoritesComponent({ wishlist, products }: Props) {
  const { screenWidth } = useScreenDimensions();
  const { isRefreshing, refresh } = useRefresh(wishlist.getWishlist);
  const width = (screenWidth - 2 * MARGIN) / COLUMNS - 2 * MARGIN;
  return (
    <RecyclingList
      columns={COLUMNS}
      contentContainerStyle={styles.list}
      footer={
        <>
          {products.length === 0 && !wishlist.wishlistLoading && <PIPNoResults />}
          <ShowMore
            handleShowMorePress={wishlist.getNextWishlist}
            hasNextPage={wishlist.hasNextWishlist}
            isFetchingNextPage={wishlist.wishlistLoading}
          />
        </>
      }
      getKey={({ id }) => id}
      isRefreshing={isRefreshing}
      items={products}
      onNearEnd={() => void attempt(wishlist.getNextWishlist)}
      onRefresh={refresh}
      // The key resets the state of a recycled view when its product changes.
      renderItem={(product) => <FavoriteCard key={product.id} product={product} width={width} />}
    />
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: 40, paddingHorizontal: MARGIN, paddingTop: 12 },
});
