import { takeFocus } from '@platform/controls/takeFocus';
import { ReadAfter, ReadingAnchor } from '@platform/layout/readingOrder';
import { use, useRef, useState } from 'react';
import type { View } from 'react-native';
import { scheduleOnRN } from 'react-native-worklets';
import { relatedCollectionsQuery } from '@/commerce/collections/relatedCollections';
import { Gap } from '@/components/ui/Gap';
import type { ScrollWorklet } from '@/components/ui/ScrollView/ScrollWorklet';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { LoadError } from '@/navigation/page/LoadError/LoadError';
import { useBottomTabVisibilityOnScroll } from '@/navigation/tabBar/scroll/useBottomTabVisibilityOnScroll';
import { PIPFilterButton } from '@/screens/shop/filter/PIPFilterButton';
import { EarlyAccessRules } from '@/screens/shop/LoyaltyPIP/EarlyAccessRules';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { PIPList } from './grid/PIPList';
import { PIPTabBar } from './header/PIPTabBar';
import { PIPDataContext } from './PIPDataContext';
import { PIPEmpty } from './PIPEmpty';
import { PIPGhost } from './PIPGhost';
import { PIPSubcollections } from './sections/PIPSubcollections';
import { usePageRefresh } from './usePageRefresh';
import { useRouteFilters } from './useRouteFilters';

/** Handles scrolling on a product list: toggles the tab bar and closes an open menu. */
function usePageScroll() {
  const { animatedBottomGapStyle, scrollWorklet: moveTabBar } = useBottomTabVisibilityOnScroll();
  const [hasScrolled, setHasScrolled] = useState(false);
  const [isMenuOpen, setMenuOpen] = useState(false);

  const scrollWorklet: ScrollWorklet = (event, context) => {
    'worklet';
    moveTabBar(event, context);
    // Avoids a render for each scroll event.
    if (!hasScrolled) scheduleOnRN(setHasScrolled, true);
    if (isMenuOpen) scheduleOnRN(setMenuOpen, false);
  };
  return { animatedBottomGapStyle, hasScrolled, isMenuOpen, scrollWorklet, setMenuOpen };
}

type Props = {
  /** The member's offer for this collection. */
  earlyAccessOffer?: { expiresAt: string | null; regulations: readonly string[] | null };
  /** Filters from a link by id, each with comma-separated value labels. */
  refinementQueries?: Readonly<Record<string, string>>;
};

/** The space above the first products. A filtered list has no title there. */
const TITLE_HEIGHT = 57;
const NO_TITLE_HEIGHT = 20;

/** The content of a product list, for a collection or a search. Its data comes from `PIPDataContext`. */
export function PIPComponent({ earlyAccessOffer, refinementQueries }: Props) {
  const pipData = use(PIPDataContext);
  const {
    productIndex,
    productIndexIsLoading: isLoading,
    productIndexSubcollections = [],
    refinements,
  } = pipData;
  const { topInset } = useScreenDimensions();
  const { animatedBottomGapStyle, hasScrolled, isMenuOpen, scrollWorklet, setMenuOpen } = usePageScroll();
  const [section, setSection] = useState<string>();
  const beforeProducts = useRef<View>(null);
  const [wasSheetClosed, setSheetClosed] = useState(false);
  useRouteFilters(refinementQueries);
  const { data: related } = useDefinedQuery(
    relatedCollectionsQuery(productIndex?.relatedCollectionsData?.value),
  );

  const isFiltered = Object.values(refinements).flat().length > 0;
  // Filters result in a single list. Without them, a collection may only have the products of its subcollections.
  const hasSections = !isLoading && productIndexSubcollections.length > 0 && !isFiltered;
  const hasResults = hasSections || (!isLoading && Boolean(productIndex?.products.length));
  const collections = productIndexSubcollections.length ? productIndexSubcollections : (related ?? []);
  const { expiresAt, regulations } = earlyAccessOffer ?? {};
  return (
    <>
      <Gap height={topInset} />
      <PIPTabBar
        collections={hasResults ? collections : []}
        {...(hasSections && {
          activeSection: hasScrolled ? section : undefined,
          onCollectionsMenuClose: () => setMenuOpen(false),
          onCollectionsMenuToggle: () => setMenuOpen(!isMenuOpen),
          showCollectionsMenu: isMenuOpen,
        })}
      />
      {isLoading && (
        <>
          <Gap height={isFiltered ? NO_TITLE_HEIGHT : TITLE_HEIGHT} />
          <PIPGhost />
        </>
      )}
      {pipData.productIndexHasFailed && <LoadError hideHeader onRetryPress={pipData.productIndexRefetch} />}
      {!isLoading && !pipData.productIndexHasFailed && (
        <>
          {hasResults && regulations?.length ? (
            <EarlyAccessRules expiryDate={expiresAt} regulations={regulations} />
          ) : null}
          <ReadingAnchor ref={beforeProducts} />
          <Content
            hasSections={hasSections}
            key={pipData.productIndexKey}
            onActiveSection={setSection}
            scrollWorklet={scrollWorklet}
          />
          <ReadAfter anchor={beforeProducts}>
            <PIPFilterButton
              animatedBottomGapStyle={animatedBottomGapStyle}
              onClose={() => setSheetClosed(true)}
              // The button that opened the sheet unmounts while the new list loads, so the new one takes the focus.
              ref={wasSheetClosed ? takeFocus : undefined}
            />
          </ReadAfter>
        </>
      )}
    </>
  );
}

type ContentProps = {
  /** Whether to show the subcollections one after the other. */
  hasSections: boolean;
  onActiveSection: (title: string) => void;
  scrollWorklet: ScrollWorklet;
};

/** The products of a loaded page, or a message if it has no products. */
function Content({ hasSections, onActiveSection, scrollWorklet }: ContentProps) {
  const { productIndex } = use(PIPDataContext);
  const { isRefreshing, refresh } = usePageRefresh();
  if (hasSections) {
    return <PIPSubcollections onActiveSection={onActiveSection} scrollWorklet={scrollWorklet} />;
  }
  if (!productIndex?.products.length) return <PIPEmpty />;
  return <PIPList isRefreshing={isRefreshing} onRefresh={refresh} scrollWorklet={scrollWorklet} />;
}
