import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { useStoreFlag } from '@/core/store/flags';
import { getStoreHandle } from '@/core/store/zoneInfo';
import { TarvikStacked } from '@/screens/discover/feed-config/feed';
import { StackedFeed } from '@/screens/discover/lists/StackedFeed';
import { DISCOVER_TABS_HEIGHT } from '@/screens/discover/lists/tabsHeight';
import { useFeedNavigation } from '@/screens/discover/useFeedNavigation';
import { liftTexts } from './liftTexts';
import { MagazineGhost } from './MagazineGhost';
import { useTabPresses } from './useTabPresses';

type Props = {
  /** Whether the stories are drawn, and not only the outline of a page. */
  isDue: boolean;
  /** Whether the feed is on show. Otherwise its films stand still. */
  isOnShow: boolean;
  onRefresh: () => Promise<void>;
};

/** The feed of stories, each on a page as large as the screen. */
export function Magazine({ isDue, isOnShow, onRefresh }: Props) {
  const { bottomTabsHeight, screenHeight, topInset, visibleHeight } = useScreenDimensions();
  const isInStore = Boolean(getStoreHandle(useStoreFlag('lastZoneInfo')));
  // In a store the pages end above the tab bar: `ScreenWrapper` keeps room below them for the store's sheet.
  const height = isInStore ? visibleHeight : screenHeight;
  const navigation = useFeedNavigation();
  const scrollToTop = useTabPresses(isOnShow);
  if (!isDue && !isOnShow) return <MagazineGhost />;
  return (
    <TarvikStacked
      {...navigation}
      isOnShow={isOnShow}
      renderFeed={(feed) =>
        isDue ? (
          <StackedFeed
            {...feed}
            height={height}
            onRefresh={onRefresh}
            progressViewInset={DISCOVER_TABS_HEIGHT + topInset}
          />
        ) : (
          <MagazineGhost />
        )
      }
      renderGhost={() => <MagazineGhost />}
      scrollToTop={scrollToTop}
      tags="visible"
      transformContent={(posts) => liftTexts(posts, bottomTabsHeight)}
      videoPaused={!isOnShow}
    />
  );
}
