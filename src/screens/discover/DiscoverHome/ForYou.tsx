import { EngagementCompGhost } from '@framework/engagement/feeds/EngagementCompGhost';
import { StyleSheet, View } from 'react-native';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { usePrefetch } from '@/core/utilities/usePrefetch';
import { useTabScrollToTop } from '@/navigation/tabBar/useTabScrollToTop';
import { TarvikFeed } from '@/screens/discover/feed-config/feed';
import { loadHeights } from '@/screens/discover/lists/postHeights';
import { ScrollableFeed } from '@/screens/discover/lists/ScrollableFeed';
import { useFeedNavigation } from '@/screens/discover/useFeedNavigation';
import { palette } from '@/theme/palettes';
import { DISCOVER_TABS_HEIGHT } from './DiscoverTabs';
import { refetchPortals } from './refetchPortals';

// Loaded right away, since the first posts need their heights.
loadHeights().catch(logError);

/** Loads the code of the published pages in this feed's posts, after the first posts, which it would delay. */
const loadPages = () => import('@framework/app-builder/loader/CreateContent');

type Props = {
  isVisible: boolean;
  /** Whether to render the posts instead of a skeleton. */
  shouldRender: boolean;
};

/** The feed of posts selected for the shopper, one below the other. */
export function ForYou({ shouldRender, isVisible }: Props) {
  const { topInset } = useScreenDimensions();
  const navigation = useFeedNavigation();
  const { scrollRef } = useTabScrollToTop<{ scrollToTop: () => void }>();
  usePrefetch(loadPages, 3 * ONE_SECOND_IN_MS);
  return (
    <View style={[styles.page, { paddingTop: topInset + DISCOVER_TABS_HEIGHT }]}>
      {shouldRender || isVisible ? (
        <TarvikFeed
          {...navigation}
          isVisible={isVisible}
          onRefresh={() => refetchPortals().catch(logError)}
          renderGhost={() => <EngagementCompGhost />}
          renderFeed={(feed) =>
            shouldRender ? (
              <ScrollableFeed {...feed} isVisible={isVisible} scrollRef={isVisible ? scrollRef : undefined} />
            ) : (
              <EngagementCompGhost />
            )
          }
          tags="discover"
        />
      ) : (
        <EngagementCompGhost />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: palette.systemBackgroundPrimary, flex: 1, overflow: 'hidden' },
});
