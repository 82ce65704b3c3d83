import type { FeedListProps, ScrollRef } from '@framework/engagement/feeds/FeedContext';
import { PagedList } from '@framework/engagement/feeds/PagedList';
import { Skeleton } from '@framework/ui-kit/Skeleton';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { useStoreFlag } from '@/core/store/flags';
import { getStoreHandle } from '@/core/store/zoneInfo';
import { attempt } from '@/core/utilities/attempt';
import { useTabScrollToTop } from '@/navigation/tabBar/useTabScrollToTop';
import { TarvikFeed } from '@/screens/discover/feed-config/feed';
import { MissingFeed } from '@/screens/discover/lists/MissingFeed';
import { useFeedNavigation } from '@/screens/discover/useFeedNavigation';
import { darkMode } from '@/theme/palettes';
import { DISCOVER_TABS_HEIGHT } from './DiscoverTabs';
import { raiseAboveTabBar } from './raiseAboveTabBar';

type Props = {
  /** Whether to render the posts instead of a skeleton. */
  shouldRender: boolean;
  /** Whether the feed is visible. Otherwise its videos are paused. */
  isVisible: boolean;
  /** Called when the feed is pulled down. The spinner shows until the promise settles. */
  onRefresh: () => Promise<void>;
};

/** The feed of posts that each fill the screen. */
export function Magazine({ shouldRender, isVisible, onRefresh }: Props) {
  const { bottomTabsHeight } = useScreenDimensions();
  const navigation = useFeedNavigation();
  const { scrollRef } = useTabScrollToTop<{ scrollToTop: () => void }>();
  if (!shouldRender && !isVisible) return <MagazineGhost />;
  return (
    <TarvikFeed
      {...navigation}
      isMagazine
      isVisible={isVisible}
      renderFeed={(feed) =>
        shouldRender ? (
          <Pages {...feed} onRefresh={onRefresh} scrollRef={isVisible ? scrollRef : undefined} />
        ) : (
          <MagazineGhost />
        )
      }
      renderGhost={() => <MagazineGhost />}
      tags="visible"
      transformContent={(posts) => raiseAboveTabBar(posts, bottomTabsHeight)}
    />
  );
}

type PagesProps = FeedListProps & Pick<Props, 'onRefresh'> & { scrollRef?: ScrollRef };

/** A paged list, in which each post fills the screen. */
function Pages({ onRefresh, ...list }: PagesProps) {
  const { screenHeight, topInset, visibleHeight } = useScreenDimensions();
  const isInStore = Boolean(getStoreHandle(useStoreFlag('lastZoneInfo')));
  const [isRefreshing, setRefreshing] = useState(false);
  const refresh = async () => {
    setRefreshing(true);
    await attempt(onRefresh);
    setRefreshing(false);
  };
  if (list.data.length === 0) {
    return (
      <ScreenWrapper scroll={false} theme="dark">
        <MissingFeed />
      </ScreenWrapper>
    );
  }
  return (
    // Pages that are shorter than the available space are aligned to its top.
    <View style={styles.container}>
      <PagedList
        {...list}
        // In a store, the pages end above the tab bar, since `ScreenWrapper` reserves space below them for the store's
        // sheet.
        height={isInStore ? visibleHeight : screenHeight}
        onRefresh={refresh}
        progressViewInset={DISCOVER_TABS_HEIGHT + topInset}
        refreshing={isRefreshing}
      />
    </View>
  );
}

/** The skeleton of the first page while it loads. It is dark, so that the header over it is readable. */
function MagazineGhost() {
  const { bottomTabsHeight, screenHeight, screenWidth } = useScreenDimensions();
  const bars = [
    { height: 12, width: 120 },
    { height: 32, top: 28, width: screenWidth * 0.7 },
    { height: 32, top: 70, width: screenWidth * 0.5 },
    { height: 14, top: 120, width: screenWidth * 0.6 },
  ];
  return (
    <View style={[styles.ghost, { height: screenHeight, paddingBottom: bottomTabsHeight + 24 }]}>
      <Skeleton
        bars={bars.map((bar) => ({ ...bar, radius: 4 }))}
        color="#2e2e2e"
        height={150}
        highlight="#3d3d3d"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1 },
  ghost: {
    backgroundColor: darkMode.systemBackgroundPrimary,
    justifyContent: 'flex-end',
    paddingHorizontal: 20,
  },
});
