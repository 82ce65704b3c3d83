import type { FeedItem, RenderFeedArgs } from '@framework/engagement/containers/FeedContext';
import { PagedList } from '@framework/engagement/containers/PagedList';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { useStoreFlag } from '@/core/store/flags';
import { getStoreHandle } from '@/core/store/zoneInfo';
import { attempt } from '@/core/utilities/attempt';
import { TarvikStacked } from '@/screens/discover/feed-config/feed';
import { MissingFeed } from '@/screens/discover/lists/MissingFeed';
import { DISCOVER_TABS_HEIGHT } from '@/screens/discover/lists/tabsHeight';
import { useFeedNavigation } from '@/screens/discover/useFeedNavigation';
import { MagazineGhost } from './MagazineGhost';
import { raiseAboveTabBar } from './raiseAboveTabBar';
import { useMaintainVisiblePage } from './useMaintainVisiblePage';
import { useTabPressCount } from './useTabPressCount';

type Props = {
  /** Whether to render the posts instead of a skeleton. */
  shouldRender: boolean;
  /** Whether the feed is visible. Otherwise its videos are paused. */
  isVisible: boolean;
  onRefresh: () => Promise<void>;
};

/** The feed of posts that each fill the screen. */
export function Magazine({ shouldRender, isVisible, onRefresh }: Props) {
  const { bottomTabsHeight, screenHeight, topInset, visibleHeight } = useScreenDimensions();
  const isInStore = Boolean(getStoreHandle(useStoreFlag('lastZoneInfo')));
  // In a store, the pages end above the tab bar, since `ScreenWrapper` reserves space below them for the store's sheet.
  const height = isInStore ? visibleHeight : screenHeight;
  const navigation = useFeedNavigation();
  const tabPresses = useTabPressCount(isVisible);
  if (!shouldRender && !isVisible) return <MagazineGhost />;
  return (
    <TarvikStacked
      {...navigation}
      isVisible={isVisible}
      renderFeed={(feed) =>
        shouldRender ? (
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
      scrollToTop={tabPresses}
      tags="visible"
      transformContent={(posts) => raiseAboveTabBar(posts, bottomTabsHeight)}
      videoPaused={!isVisible}
    />
  );
}

type ListProps<T> = RenderFeedArgs<T> & {
  height: number;
  /** Called when the feed is pulled down. The spinner shows until the promise settles. */
  onRefresh?: () => Promise<void>;
  /** The distance from the top to the spinner. */
  progressViewInset?: number;
};

/** A paged list, in which each post fills the screen. */
function StackedFeed<T extends FeedItem>({ onRefresh, ...list }: ListProps<T>) {
  const [isRefreshing, setRefreshing] = useState(false);
  const pageTracking = useMaintainVisiblePage(list);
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
      <PagedList {...list} {...pageTracking} onRefresh={onRefresh && refresh} refreshing={isRefreshing} />
    </View>
  );
}

const styles = StyleSheet.create({ container: { flex: 1 } });
