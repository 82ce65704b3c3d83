import { ReadAfter, ReadingAnchor, ScrolledReadingAnchor } from '@platform/layout/readingOrder';
import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useMenuOverflow } from '@/components/ui/DropdownHeader/DropdownMenu';
import { Gap } from '@/components/ui/Gap';
import type { ScrollWorklet } from '@/components/ui/ScrollView/ScrollWorklet';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { useMember } from '@/customer/account/useMember';
import { useBottomTabVisibilityOnScroll } from '@/navigation/tabBar/scroll/useBottomTabVisibilityOnScroll';
import { ID_HEADER_HEIGHT, IDHeader } from '@/screens/id/card/IDHeader';
import { FilterRow, PIPFilterButton } from '@/screens/shop/filter/PIPFilterButton';
import { PIPList } from '@/screens/shop/productIndex/grid/PIPList';
import { PIPDataContext } from '@/screens/shop/productIndex/PIPDataContext';
import { usePageRefresh } from '@/screens/shop/productIndex/usePageRefresh';
import { useRouteFilters } from '@/screens/shop/productIndex/useRouteFilters';
import { darkMode } from '@/theme/palettes';
import { ThemeProvider } from '@/theme/ThemeProvider';
import { EarlyAccessRules } from './EarlyAccessRules';
import { LoyaltyCollectionsCarousel } from './LoyaltyCollectionsCarousel';
import { OFFER_BAR_HEIGHT, OfferBar } from './OfferBar';
import { PinnedBar } from './PinnedBar';
import { ProductsFallback } from './ProductsFallback';
import type { MemberOffer } from './useMemberOffer';
import { useOfferCollections } from './useOfferCollections';

type Props = {
  collectionOffer: MemberOffer | undefined;
  refinementQueries: Readonly<Record<string, string>>;
  relatedCollectionsHandle: string | undefined;
};

const hasMenu = g.object({ menu: g.object({ handle: g.string() }) });

const NO_SIZE = { height: 0 };
/** The time until the list has its layout and can scroll. */
const LAYOUT_DELAY_MS = 50;
/** How far the shopper can scroll before the expanded row of collections closes. */
const CLOSING_DISTANCE = 20;

/** A members' collection as a single list: the member's card, the offer's rules and the products. */
export function LoyaltyPIPComponent({ collectionOffer, refinementQueries, ...props }: Props) {
  const pipData = use(PIPDataContext);
  const { topInset, visibleHeight } = useScreenDimensions();
  const isMember = useMember().status !== 'guest';
  const { animatedBottomGapStyle, scrollWorklet: moveTabBar } = useBottomTabVisibilityOnScroll();
  const [isMenuOpen, setMenuOpen] = useState(false);
  const [headerHeight, setHeaderHeight] = useState(ID_HEADER_HEIGHT);
  const scrollY = useSharedValue(0);
  const listStart = useRef<View>(null);
  const beforeProducts = useRef<View>(null);
  useRouteFilters(refinementQueries);

  const menuHandle = validate(collectionOffer?.offer, hasMenu)?.menu.handle ?? props.relatedCollectionsHandle;
  const collections = useOfferCollections(menuHandle);
  const { hasImages, subcollections } = collections;
  const menuOverflowStyle = useMenuOverflow(isMenuOpen && !hasImages);

  /** The scroll position with the card out of view and the title at the top. */
  const stickyOffset = isMember ? headerHeight : 0;
  const scrollTo = (offset: number, animated = true) =>
    pipData.pipFlatListRef?.current?.scrollToOffset({ animated, offset });
  const scrollToTitle = () => scrollTo(stickyOffset);
  const { isRefreshing, refresh } = usePageRefresh({ onReload: () => scrollTo(0) });

  const hasResponse = pipData.productIndex !== undefined;
  const scrollToProducts = useEffectEvent(() => {
    // Scrolling would close the menu while the shopper is about to press one of its entries.
    if (!isMenuOpen && scrollY.get() < stickyOffset) scrollToTitle();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: also runs when the card appears or changes its height.
  useEffect(() => {
    if (!hasResponse) return;
    const timer = setTimeout(() => scrollToProducts(), LAYOUT_DELAY_MS);
    return () => clearTimeout(timer);
  }, [hasResponse, stickyOffset]);

  const scrollToFirstProduct = useEffectEvent(() => {
    if (scrollY.get() > stickyOffset) scrollTo(stickyOffset, false);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new sort order or filter starts with the first product.
  useEffect(() => scrollToFirstProduct(), [pipData.productIndexKey]);

  const scrollWorklet: ScrollWorklet = (event, context) => {
    'worklet';
    const { y } = event.contentOffset;
    const isScrollingDown = y > scrollY.get();
    // The tab bar stays while only the card scrolls out of view. The scroll position may be rounded up to a whole
    // pixel.
    const isCardScrollingOut = isScrollingDown && y < stickyOffset + 1;
    moveTabBar(isCardScrollingOut ? { ...event, contentSize: NO_SIZE } : event, context);
    // The page also scrolls the card out of view automatically, which must not close an open menu.
    const shouldCloseMenu = hasImages
      ? isScrollingDown && y > stickyOffset + CLOSING_DISTANCE
      : y !== scrollY.get() && !isCardScrollingOut;
    if (isMenuOpen && shouldCloseMenu) scheduleOnRN(setMenuOpen, false);
    scrollY.set(y);
  };

  const { expiresAt, regulations } = collectionOffer ?? {};
  const hasProducts = Boolean(pipData.productIndex?.products.length);
  return (
    <>
      <ReadingAnchor ref={listStart} />
      <View style={styles.list}>
        <PinnedBar offset={stickyOffset} anchor={listStart} scrollY={scrollY} style={menuOverflowStyle}>
          <OfferBar
            {...collections}
            isMenuOpen={isMenuOpen}
            scrollToTitle={scrollToTitle}
            setMenuOpen={setMenuOpen}
          />
        </PinnedBar>
        <PIPList
          isRefreshing={isRefreshing}
          minHeight={visibleHeight + stickyOffset}
          onRefresh={refresh}
          placeholder={hasProducts ? undefined : <ProductsFallback />}
          scrollWorklet={scrollWorklet}
          spinnerOffset={topInset}
          top={
            <>
              <View style={[styles.card, { height: stickyOffset + topInset }]}>
                {isMember && (
                  <ThemeProvider themeName="dark">
                    <IDHeader onHeightChange={setHeaderHeight} />
                  </ThemeProvider>
                )}
              </View>
              <Gap height={OFFER_BAR_HEIGHT} />
              {hasImages && subcollections.length > 0 && (
                <LoyaltyCollectionsCarousel
                  isOpen={isMenuOpen}
                  onRequestClose={() => setMenuOpen(false)}
                  scrollToTop={scrollToTitle}
                  subcollections={subcollections}
                />
              )}
              {hasProducts && regulations && regulations.length > 0 && (
                <EarlyAccessRules expiryDate={expiresAt} regulations={regulations} />
              )}
              <ScrolledReadingAnchor ref={beforeProducts}>
                {!pipData.productIndexHasFailed && <FilterRow />}
              </ScrolledReadingAnchor>
            </>
          }
        />
      </View>
      {!pipData.productIndexHasFailed && (
        <ReadAfter anchor={beforeProducts}>
          <PIPFilterButton animatedBottomGapStyle={animatedBottomGapStyle} />
        </ReadAfter>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  card: { backgroundColor: darkMode.systemBackgroundPrimary },
});
