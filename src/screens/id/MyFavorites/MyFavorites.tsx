import { StyleSheet } from 'react-native';
import { useWishlist } from '@/backend/loyalty/wishlist/useWishlist';
import { RecyclingList } from '@/components/ui/RecyclingList';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { useRefresh } from '@/components/ui/ScreenWrapper/useRefresh';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { attempt } from '@/core/utilities/attempt';
import { QueryContent } from '@/navigation/page/QueryContent';
import { ShowMore } from '@/navigation/page/ShowMore';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { PIPNoResults } from '@/screens/shop/productIndex/PIPNoResults';
import { FavoriteCard } from './FavoriteCard';

const MARGIN = 6;
const COLUMNS = 2;

/** The shopper's favorite products. Guests have their own list. */
export default function MyFavorites() {
  return (
    <MembersOnly guest={<Favorites />}>
      <Favorites />
    </MembersOnly>
  );
}

/** Favorite products in two columns. */
function Favorites() {
  const { screenWidth } = useScreenDimensions();
  const { getNextWishlist, getWishlist, hasNextWishlist, wishlistError, wishlistLoading, wishlistProducts } =
    useWishlist();
  const { isRefreshing, refresh } = useRefresh(getWishlist);
  const width = (screenWidth - 2 * MARGIN) / COLUMNS - 2 * MARGIN;
  return (
    <QueryContent
      query={{ data: wishlistProducts, isError: wishlistError !== undefined, refetch: getWishlist }}
    >
      {(products) => (
        <ScreenWrapper scroll={false} showTopDivider>
          <RecyclingList
            columns={COLUMNS}
            contentContainerStyle={styles.list}
            footer={
              <>
                {products.length === 0 && !wishlistLoading && <PIPNoResults />}
                <ShowMore
                  handleShowMorePress={getNextWishlist}
                  hasNextPage={hasNextWishlist}
                  isFetchingNextPage={wishlistLoading}
                />
              </>
            }
            getKey={({ id }) => id}
            isRefreshing={isRefreshing}
            items={products}
            onNearEnd={() => void attempt(getNextWishlist)}
            onRefresh={refresh}
            // The key resets the state of a recycled view when its product changes.
            renderItem={(product) => <FavoriteCard key={product.id} product={product} width={width} />}
          />
        </ScreenWrapper>
      )}
    </QueryContent>
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: 40, paddingHorizontal: MARGIN, paddingTop: 12 },
});
