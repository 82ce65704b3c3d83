import { View } from 'react-native';
import { setInWishlist } from '@/backend/loyalty/wishlist/setInWishlist';
import { useWishlist } from '@/backend/loyalty/wishlist/useWishlist';
import { getTitle } from '@/commerce/products/lookUps';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { Pressable } from '@/components/ui/Pressable';
import { RecyclingList } from '@/components/ui/RecyclingList';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { SCREEN_INTERVAL_MS, useRefresh } from '@/components/ui/ScrollView/useRefresh';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { attempt } from '@/core/utilities/attempt';
import { QueryContent } from '@/navigation/page/QueryContent';
import { ShowMore } from '@/navigation/page/ShowMore';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { AddToBagButton } from '@/screens/product/addToBag/AddToBagButton';
import { HeartButton } from '@/screens/product/carousel/HeartButton';
import { ProductPrice } from '@/screens/product/ProductPrice';
import { useOpenProduct } from '@/screens/product/useOpenProduct';
import { PIPNoResults } from '@/screens/shop/productIndex/PIPNoResults';
import { createStyles, useStyles } from '@/theme/styles';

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
  const { styles } = useStyles(stylesFactory);
  const { screenWidth } = useScreenDimensions();
  const { getNextWishlist, getWishlist, hasNextWishlist, wishlistError, wishlistLoading, wishlistProducts } =
    useWishlist();
  const { isRefreshing, refresh } = useRefresh(getWishlist, SCREEN_INTERVAL_MS);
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

/** A favorite product. It leaves the list once it is in the bag. */
function FavoriteCard({ product, width }: { product: CorlaProduct; width: number }) {
  const { styles } = useStyles(stylesFactory);
  const openProduct = useOpenProduct();
  const { images, metafields, title } = product;
  const [name, color] = getTitle(title);
  return (
    <View style={[styles.card, { width }]}>
      <View>
        <Pressable accessibilityLabel={title} accessibilityRole="button" onPress={() => openProduct(product)}>
          <MediaComponent
            imageWidth={width}
            style={[styles.image, { height: width, width }]}
            url={images[0]?.uri}
          />
        </Pressable>
        <HeartButton
          heartButtonStyle={[styles.heartButton, { left: width - HEART_SIZE - 10 }]}
          // On some products, an Easter egg of another size replaces the heart.
          heartIconStyle={metafields?.show_egg ? undefined : styles.heart}
          product={product}
        />
      </View>
      <Text lineHeight={17.5} numberOfLines={2} style={styles.name} type="georgia-md">
        {name}
      </Text>
      <Text numberOfLines={1} type="georgia-xs">
        {color}
      </Text>
      <ProductPrice product={product} />
      <AddToBagButton
        promptsForSize={false}
        onConfirmationClose={() => void attempt(() => setInWishlist(product.id, false))}
        product={product}
        style={styles.button}
      />
    </View>
  );
}

const HEART_SIZE = 35;

const stylesFactory = createStyles(({ systemBackgroundHover }) => ({
  list: { paddingBottom: 40, paddingHorizontal: MARGIN, paddingTop: 12 },
  card: { alignSelf: 'center', flexGrow: 1, gap: 6, paddingTop: 20 },
  // Visible until the image has loaded.
  image: { backgroundColor: systemBackgroundHover },
  heartButton: { borderRadius: HEART_SIZE / 2, height: HEART_SIZE, width: HEART_SIZE },
  heart: { height: 19, width: 21 },
  name: { marginTop: 4, minHeight: 35 },
  // Aligns the buttons of a row, however long the text above them is.
  button: { marginBottom: 20, marginTop: 'auto' },
}));
