import { use, useState } from 'react';
import { View } from 'react-native';
import { useRelatedCollectionsQuery } from '@/commerce/collections/relatedCollections';
import { Error503 } from '@/components/ui/Error503/Error503';
import { Gap } from '@/components/ui/Gap/Gap';
import { ScrollView } from '@/components/ui/ScrollView/ScrollView';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { PIPFilterButton } from '@/screens/shop/filter/PIPFilterButton';
import { EarlyAccessRules } from '@/screens/shop/LoyaltyPIP/EarlyAccessRules';
import { PIPList } from './grid/PIPList';
import { PIPListHeader } from './header/PIPListHeader';
import { PIPTabBar } from './header/PIPTabBar';
import { PIPDataContext } from './PIPDataContext';
import { PIPGhost } from './PIPGhost';
import { PIPNoResults } from './PIPNoResults';
import { PIPSubcollections } from './sections/PIPSubcollections';
import { usePageRefresh } from './usePageRefresh';
import { usePageScroll } from './usePageScroll';
import { useRouteFilters } from './useRouteFilters';

type Props = {
  /** The member's offer that opens this collection. */
  earlyAccessOffer?: { expiresAt: string | null; regulations: readonly string[] | null };
  /** Filters that a link names by their labels, which commas part. */
  refinementQueries?: Readonly<Record<string, string>>;
};

/** The place of the title above the products. */
const TITLE_HEIGHT = 66;

/** The page of a collection, or of what a search has found: it shows what `PIPDataContext` holds. */
export function PIPComponent({ earlyAccessOffer, refinementQueries }: Props) {
  const page = use(PIPDataContext);
  const { productIndex, productIndexSubcollections = [], refinements } = page;
  const { topInset } = useScreenDimensions();
  const { animatedBottomGapStyle, hasScrolled, isMenuOpen, scrollWorklet, setMenuOpen } = usePageScroll();
  const { isRefreshing, refresh } = usePageRefresh();
  const [section, setSection] = useState<string>();
  useRouteFilters(refinementQueries);
  const { data: related } = useRelatedCollectionsQuery({
    relatedCollectionsHandle: productIndex?.relatedCollectionsData?.value,
  });

  const isLoading = page.productIndexIsLoading || page.productIndexSubcollectionsIsLoading;
  const hasResults = !isLoading && Boolean(productIndex?.products.length);
  // Whoever has chosen filters wants one list.
  const hasSections =
    hasResults && productIndexSubcollections.length > 0 && Object.keys(refinements).length === 0;

  const { expiresAt, regulations } = earlyAccessOffer ?? {};
  const renderContent = () => {
    if (isLoading) {
      return (
        <>
          <Gap height={TITLE_HEIGHT} />
          <PIPGhost />
        </>
      );
    }
    if (page.productIndexHasFailed) return <Error503 hideHeader onRetryPress={page.productIndexRefetch} />;
    if (!productIndex?.products.length) {
      return (
        <ScrollView onRefresh={refresh}>
          <PIPListHeader productIndex={productIndex} />
          <PIPNoResults />
        </ScrollView>
      );
    }
    if (hasSections) {
      return (
        <PIPSubcollections
          onActiveSection={setSection}
          productIndexSubcollections={productIndexSubcollections}
          scrollWorklet={scrollWorklet}
        />
      );
    }
    return (
      <PIPList
        {...page}
        isRefreshing={isRefreshing}
        onRefresh={refresh}
        productIndex={productIndex}
        scrollWorklet={scrollWorklet}
      />
    );
  };
  return (
    <>
      <View style={{ paddingTop: topInset, zIndex: 1 }}>
        <PIPTabBar
          collections={(hasResults && related?.items) || []}
          subcollections={hasResults ? productIndexSubcollections : []}
          {...(hasSections && {
            activeSection: hasScrolled ? section : undefined,
            onCollectionsMenuClose: () => setMenuOpen(false),
            onCollectionsMenuToggle: () => setMenuOpen(!isMenuOpen),
            showCollectionsMenu: isMenuOpen,
          })}
        />
      </View>
      {hasResults && regulations?.length ? (
        <EarlyAccessRules expiryDate={expiresAt} regulations={regulations} />
      ) : null}
      {renderContent()}
      {!isLoading && !page.productIndexHasFailed && (
        <PIPFilterButton animatedBottomGapStyle={animatedBottomGapStyle} />
      )}
    </>
  );
}
