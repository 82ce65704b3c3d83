import { StyleSheet, View } from 'react-native';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { TarvikFeed } from '@/screens/discover/feed-config/feed';
import { ScrollableFeed } from '@/screens/discover/lists/ScrollableFeed';
import { DISCOVER_TABS_HEIGHT } from '@/screens/discover/lists/tabsHeight';
import { useFeedNavigation } from '@/screens/discover/useFeedNavigation';
import { palette } from '@/theme/palettes';
import { useTabPresses } from './useTabPresses';

/** What is chosen for this shopper, one below the other. */
export function ForYou({ isOnShow }: { isOnShow: boolean }) {
  const { topInset } = useScreenDimensions();
  return (
    <View style={[styles.page, { paddingTop: topInset + DISCOVER_TABS_HEIGHT }]}>
      <TarvikFeed
        {...useFeedNavigation()}
        renderFeed={(feed) => <ScrollableFeed {...feed} />}
        scrollToTop={useTabPresses(isOnShow)}
        tags="discover"
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: palette.systemBackgroundPrimary, flex: 1 } });
