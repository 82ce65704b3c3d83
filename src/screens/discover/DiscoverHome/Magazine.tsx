import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { useStoreFlag } from '@/core/store/flags';
import { BOTTOM_SHEET_GAP, getStoreHandle } from '@/core/store/zoneInfo';
import { TarvikStacked } from '@/screens/discover/feed-config/feed';
import { StackedFeed } from '@/screens/discover/lists/StackedFeed';
import { DISCOVER_TABS_HEIGHT } from '@/screens/discover/lists/tabsHeight';
import { useFeedNavigation } from '@/screens/discover/useFeedNavigation';
import { liftTexts } from './liftTexts';
import { useTabPresses } from './useTabPresses';

type Props = {
  /** Otherwise its films stand still. */
  isOnShow: boolean;
  onRefresh: () => Promise<void>;
};

/** Stories, each on a page as large as the screen. */
export function Magazine({ isOnShow, onRefresh }: Props) {
  const { bottomTabsHeight, screenHeight, topInset } = useScreenDimensions();
  const isInStore = Boolean(getStoreHandle(useStoreFlag('lastZoneInfo')));
  // In a store the bar stands below the pages, with the store's sheet on it.
  const height = isInStore ? screenHeight - bottomTabsHeight + BOTTOM_SHEET_GAP : screenHeight;
  return (
    <TarvikStacked
      {...useFeedNavigation()}
      renderFeed={(feed) => (
        <StackedFeed
          {...feed}
          height={height}
          onRefresh={onRefresh}
          progressViewInset={DISCOVER_TABS_HEIGHT + topInset}
        />
      )}
      scrollToTop={useTabPresses(isOnShow)}
      tags="visible"
      transformContent={(posts) => liftTexts(posts, bottomTabsHeight)}
      videoPaused={!isOnShow}
    />
  );
}
