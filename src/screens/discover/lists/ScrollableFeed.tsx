import type { FeedItem, RenderFeedArgs } from '@framework/engagement/containers/FeedContext';
import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';
import { FeedRow } from './FeedRow';
import { MissingFeed } from './MissingFeed';
import { SteadyScrollView } from './SteadyScrollView';
import { useReach } from './useReach';
import { useRows } from './useRows';
import { useSightings } from './useSightings';

type Props<T> = RenderFeedArgs<T> &
  Pick<FlashListProps<T>, 'contentContainerStyle'> & {
    /** Otherwise no post counts as seen. */
    isOnShow: boolean;
  };

/** Posts of any height, one below the other. */
export function ScrollableFeed<T extends FeedItem>({ flatListRef, isOnShow, renderItem, ...list }: Props<T>) {
  const reach = useReach();
  const { list: listRef, rows, watched } = useRows({ ...list, flatListRef });
  const { noteDrawn, onViewableItemsChanged } = useSightings({ ...list, isOnShow, list: listRef });
  if (list.data.length === 0) return <MissingFeed />;
  return (
    <View style={styles.list}>
      <FlashList
        {...list}
        {...watched}
        drawDistance={reach}
        // The list keeps a row for the next post of its kind, and a used post is the only one of its kind.
        getItemType={(post) => {
          const id = list.keyExtractor(post);
          return rows.isUsed(id) ? id : getHeightGroup(post);
        }}
        keyboardShouldPersistTaps="handled"
        renderItem={({ index, item }) => {
          const id = list.keyExtractor(item);
          return (
            // No post is drawn with what another one left behind.
            <FeedRow
              id={id}
              isWidget={isWidget(item)}
              key={id}
              onDraw={() => noteDrawn(id)}
              onUse={() => holdsPage(item) && rows.use(id)}
              rows={rows}
            >
              {renderItem({ index, item })}
            </FeedRow>
          );
        }}
        onViewableItemsChanged={onViewableItemsChanged}
        renderScrollComponent={SteadyScrollView}
        showsVerticalScrollIndicator={false}
        viewabilityConfig={HALF_IN_SIGHT}
      />
    </View>
  );
}

/** One of the app's own, which has to load first. */
const isWidget = ({ private_type }: FeedItem) => private_type === 'CreateContent';

/** Only what is typed and chosen in published pages is kept nowhere else. They may lie deep within a post. */
const holdsPage = (post: FeedItem) => JSON.stringify(post).includes('"CreateContent"');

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
