import type { FeedItem, RenderFeedArgs } from '@framework/engagement/containers/FeedContext';
import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';
import { MissingFeed } from './MissingFeed';
import { SteadyPost } from './SteadyPost';
import { SteadyScrollView } from './SteadyScrollView';
import { useReach } from './useReach';

type Props<T> = RenderFeedArgs<T> & Pick<FlashListProps<T>, 'contentContainerStyle'>;

/** Posts of any height, one below the other. */
export function ScrollableFeed<T extends FeedItem>({ flatListRef, renderItem, ...list }: Props<T>) {
  const reach = useReach();
  if (list.data.length === 0) return <MissingFeed />;
  return (
    <View style={styles.list}>
      <FlashList
        {...list}
        drawDistance={reach}
        getItemType={getHeightGroup}
        // No post is drawn with what another one left behind, so nothing is kept of those that are out of reach.
        maxItemsInRecyclePool={0}
        ref={flatListRef}
        renderItem={({ index, item }) => (
          <SteadyPost id={list.keyExtractor(item)} isWidget={isWidget(item)} key={list.keyExtractor(item)}>
            {renderItem({ index, item })}
          </SteadyPost>
        )}
        renderScrollComponent={SteadyScrollView}
        showsVerticalScrollIndicator={false}
        viewabilityConfig={HALF_IN_SIGHT}
      />
    </View>
  );
}

/** One of the app's own, which has to load first. */
const isWidget = ({ private_type }: FeedItem) => private_type === 'CreateContent';

/**
 * The list takes a post to be as high as the last ones of its group. The app's own widgets may take no room at all, and
 * would have it draw many posts at once.
 */
const getHeightGroup = (post: FeedItem) => (isWidget(post) ? 'widget' : 'post');

const HALF_IN_SIGHT = { itemVisiblePercentThreshold: 50 };

const styles = StyleSheet.create({
  // A list without any size draws nothing, and later on neither.
  list: { flex: 1, minHeight: 2, minWidth: 2 },
});
