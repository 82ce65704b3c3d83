import type { FeedItem, RenderFeedArgs } from '@framework/engagement/containers/FeedContext';
import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { View } from 'react-native';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { DISCOVER_TABS_HEIGHT } from './tabsHeight';

type Props<T> = RenderFeedArgs<T> & Pick<FlashListProps<T>, 'contentContainerStyle'>;

/** Posts of any height, one below the other. */
export function ScrollableFeed<T extends FeedItem>({ flatListRef, renderItem, ...list }: Props<T>) {
  const { safeHeight, screenWidth } = useScreenDimensions();
  return (
    <View style={{ height: Math.max(safeHeight - DISCOVER_TABS_HEIGHT, LEAST), width: screenWidth }}>
      <FlashList
        {...list}
        ref={flatListRef}
        // A row is used again for another post, but what was drawn in it is not.
        renderItem={({ index, item }) => (
          <View key={list.keyExtractor(item)}>{renderItem({ index, item })}</View>
        )}
        showsVerticalScrollIndicator={false}
        viewabilityConfig={HALF_IN_SIGHT}
      />
    </View>
  );
}

/** A list without any size draws nothing, and later on neither. */
const LEAST = 2;
const HALF_IN_SIGHT = { itemVisiblePercentThreshold: 50 };
