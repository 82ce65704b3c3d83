import type { FeedItem, RenderFeedArgs } from '@framework/engagement/containers/FeedContext';
import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';
import { MissingFeed } from './MissingFeed';
import { SteadyScrollView } from './SteadyScrollView';

type Props<T> = RenderFeedArgs<T> & Pick<FlashListProps<T>, 'contentContainerStyle'>;

/** Posts of any height, one below the other. */
export function ScrollableFeed<T extends FeedItem>({ flatListRef, renderItem, ...list }: Props<T>) {
  if (list.data.length === 0) return <MissingFeed />;
  return (
    <View style={styles.list}>
      <FlashList
        {...list}
        drawDistance={AHEAD}
        getItemType={getHeightGroup}
        ref={flatListRef}
        // A row is used again for another post, but what was drawn in it is not.
        renderItem={({ index, item }) => (
          <View key={list.keyExtractor(item)}>{renderItem({ index, item })}</View>
        )}
        renderScrollComponent={SteadyScrollView}
        showsVerticalScrollIndicator={false}
        viewabilityConfig={HALF_IN_SIGHT}
      />
    </View>
  );
}

/**
 * The list takes a post to be as high as the last ones of its group. The app's own widgets may take no room at all, and
 * would have it draw many posts at once.
 */
const getHeightGroup = ({ private_type }: FeedItem) => (private_type === 'CreateContent' ? 'widget' : 'post');

/** How far beyond the screen posts are drawn, in points: far enough for who looks for something. */
const AHEAD = 800;

const HALF_IN_SIGHT = { itemVisiblePercentThreshold: 50 };

const styles = StyleSheet.create({
  // A list without any size draws nothing, and later on neither.
  list: { flex: 1, minHeight: 2, minWidth: 2 },
});
