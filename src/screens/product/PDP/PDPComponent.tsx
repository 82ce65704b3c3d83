import { env } from '@framework/env/env';
import { ReadAfter, ScrolledReadingAnchor } from '@platform/layout/readingOrder';
import { useDeferredValue, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { showsPrice } from '@/commerce/products/priceRange';
import { BottomPanel } from '@/components/ui/BottomPanel';
import { Divider } from '@/components/ui/Divider';
import { PageContent, RetainedValuesProvider } from '@/components/ui/PageContent';
import { AnimatedScrollView } from '@/components/ui/ScrollView/AnimatedScrollView';
import { Skeleton } from '@/components/ui/Skeleton';
import { useMinimumInterval } from '@/components/ui/useMinimumInterval/useMinimumInterval';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { PRODUCT_TYPE } from '@/core/enums/products';
import { useLocale } from '@/core/locale/useLocale';
import { TryAgain } from '@/navigation/page/TryAgain';
import { useBottomTabVisibilityOnScroll } from '@/navigation/tabBar/scroll/useBottomTabVisibilityOnScroll';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { AddToBagButton } from '@/screens/product/addToBag/AddToBagButton';
import { FavoriteButton } from '@/screens/product/FavoriteButton';
import { PDPImages } from '@/screens/product/gallery/PDPImages';
import { findSelectedVariant } from '@/screens/product/sizes/productOptions';
import { usePreselectedProductSize } from '@/screens/product/sizes/usePreselectedProductSize';
import { MoreProducts } from './MoreProducts';
import { PDPDetails } from './PDPDetails';
import { PDPHeader } from './PDPHeader';
import { PDPInfoTabView } from './PDPInfoTabView';
import { useShownProduct } from './usePDP';
import { useProductViews } from './useProductViews';

type Props = {
  /** The product that the page was opened with. */
  product: CorlaProduct;
  productId: string;
  /** The collection that the shopper comes from. */
  categoryId?: string | number;
};

const REFRESH_INTERVAL_MS = 10 * ONE_SECOND_IN_MS;
const BAG_BUTTON_HEIGHT = 40;

/** The content of a product page, for customers who may see the product. */
export function PDPComponent({ categoryId, product, productId }: Props) {
  const { hasFailed, isColorLoading, refetch, selectColor, shownProduct } = useShownProduct(
    product,
    productId,
  );
  const [selectedId, setSelectedId] = useState<string>();
  const preselected = usePreselectedProductSize({ product: shownProduct });
  // Changing the color also resets the selected size.
  const variantId = findSelectedVariant(shownProduct, selectedId, preselected)?.id;

  const { animatedBottomGapStyle, scrollWorklet } = useBottomTabVisibilityOnScroll(true);
  const { minimumDelay } = useMinimumInterval(REFRESH_INTERVAL_MS);
  const scroll = useRef<Animated.ScrollView>(null);
  const afterDetails = useRef<View>(null);
  // Content below the fold renders later.
  const showsBelowFold = useDeferredValue(true, false);
  const { screenWidth } = useScreenDimensions();
  const locale = useLocale();
  const websiteUrl = locale && env.corla.baseUrl[locale.region];
  useProductViews(product, shownProduct);

  const refresh = async () => {
    await minimumDelay();
    await refetch();
  };
  const canBuy = showsPrice(shownProduct);
  // A product from a list has no sizes yet.
  const placeholder = hasFailed ? (
    <TryAgain onPress={refetch} />
  ) : (
    <Skeleton bars={[{ height: BAG_BUTTON_HEIGHT, width: screenWidth - 40 }]} />
  );
  const bagButton =
    shownProduct.type === PRODUCT_TYPE.REDUCED ? (
      placeholder
    ) : (
      <AddToBagButton
        isColorLoading={isColorLoading}
        product={shownProduct}
        selectedVariantId={variantId}
        style={{ height: BAG_BUTTON_HEIGHT }}
      />
    );
  return (
    <RetainedValuesProvider>
      <PDPHeader
        handleTitlePress={() => scroll.current?.scrollTo({ x: 0, y: 0 })}
        link={websiteUrl && `${websiteUrl}/products/${encodeURIComponent(shownProduct.slug)}`}
        product={shownProduct}
      />
      <AnimatedScrollView onRefresh={refresh} ref={scroll} scrollWorklet={scrollWorklet} style={styles.fill}>
        <PageContent>
          <PDPImages images={shownProduct.images} video={shownProduct.video}>
            <FavoriteButton product={shownProduct} />
          </PDPImages>
          <View style={styles.column}>
            <View>
              <PDPDetails
                categoryId={categoryId}
                hasFailed={hasFailed}
                onSelectColor={selectColor}
                onSelectSize={setSelectedId}
                product={shownProduct}
                variantId={variantId}
              />
              <ScrolledReadingAnchor ref={afterDetails}>{canBuy && bagButton}</ScrolledReadingAnchor>
            </View>
            {showsBelowFold && (
              <>
                <PDPInfoTabView product={shownProduct} />
                <Divider />
              </>
            )}
          </View>
          {showsBelowFold && <MoreProducts product={product} vendor={shownProduct.vendor} />}
        </PageContent>
      </AnimatedScrollView>
      {canBuy && (
        <PageContent>
          <ReadAfter anchor={afterDetails}>
            <BottomPanel>
              {bagButton}
              {/* Keeps the button above the tab bar. */}
              <Animated.View style={animatedBottomGapStyle} />
            </BottomPanel>
          </ReadAfter>
        </PageContent>
      )}
    </RetainedValuesProvider>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  column: { paddingHorizontal: 20, paddingTop: 32, rowGap: 18 },
});
