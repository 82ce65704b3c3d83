import type { FeedItem, RenderFeedArgs } from '@framework/engagement/containers/FeedContext';
import { FlashList } from '@shopify/flash-list';
import { type ComponentProps, startTransition, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { getHeight } from './knownHeights';
import { MissingFeed } from './MissingFeed';
import { SteadyPost } from './SteadyPost';
import { useDrawDistance } from './useDrawDistance';
import { useRows } from './useRows';
import { useSightings } from './useSightings';

/** A scroll view that keeps moving while new rows are rendered: this is done bit by bit, before the rows are seen. */
const SteadyScrollView = ({ onScroll, ...view }: ComponentProps<typeof ScrollView>) => (
  <ScrollView
    {...view}
    onScroll={(event) => startTransition(() => onScroll?.(event))}
    // Reports every frame: a browser's view otherwise reports only when it has come to rest.
    scrollEventThrottle={1}
  />
);

/** A row of a feed: its post, or an empty view of the same height while the post is out of reach. */
function FeedRow(post: ComponentProps<typeof SteadyPost>) {
  const { id, rows } = post;
  const [isRendered, setRendered] = useState(true);
  useEffect(() => rows.watch(() => startTransition(() => setRendered(rows.isDrawn(id)))), [id, rows]);
  if (!isRendered) return <View style={{ height: getHeight(id) }} />;
  return <SteadyPost {...post} />;
}

type Props<T> = RenderFeedArgs<T> & {
  /** Whether the feed is visible. Otherwise no post counts as seen. */
  isVisible: boolean;
};

/** The list of a feed or a story, whose posts or blocks have any height, one below the other. */
export function ScrollableFeed<T extends FeedItem>(props: Props<T>) {
  const { flatListRef, isVisible, ...list } = props;
  // Read one by one: what depends on `list` is new, and renders all posts again, whenever the feed goes on or off show.
  const { data, keyExtractor, onScroll, renderItem } = props;
  const { list: listRef, noteUse, rows, watched } = useRows({ data, flatListRef, keyExtractor });
  const { drawDistance, noteScroll } = useDrawDistance(rows);
  const { noteDrawn, onViewableItemsChanged } = useSightings({ ...list, isVisible, list: listRef });
  const withPage = new Set(data.filter(holdsPage));
  if (data.length === 0 && !list.ListEmptyComponent) return <MissingFeed />;
  return (
    <View style={styles.list}>
      <FlashList
        {...list}
        {...watched}
        drawDistance={drawDistance}
        // The list gives a row to other posts of the same type, and takes them to be as high as the last ones. So a used
        // post has a type of its own, and posts with pages, which may take no room at all, don't count for the others.
        getItemType={(post) => {
          const id = keyExtractor(post);
          if (rows.isUsed(id)) return id;
          return withPage.has(post) ? 'page' : 'post';
        }}
        keyboardShouldPersistTaps="handled"
        onScroll={(event) => {
          // The list also reports the place where it begins.
          if (event.nativeEvent.contentOffset.y > 0) noteScroll();
          onScroll?.(event);
        }}
        renderItem={({ index, item }) => {
          const id = keyExtractor(item);
          return (
            // The key keeps the state of one post out of the next post in the same row.
            <FeedRow
              id={id}
              isWidget={withPage.has(item)}
              key={id}
              onRender={() => noteDrawn(id)}
              onUse={() => withPage.has(item) && noteUse(id)}
              place={index}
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

/** Whether a post holds a published page, which has to load first. The page may lie deep within the post. */
const holdsPage = (post: FeedItem) =>
  // The story that opens from a post is not rendered in it.
  JSON.stringify({ ...post, story: undefined }).includes('"CreateContent"');

const HALF_IN_SIGHT = { itemVisiblePercentThreshold: 50 };

const styles = StyleSheet.create({
  // A list without any size renders nothing, and later on neither.
  list: { flex: 1, minHeight: 2, minWidth: 2 },
});
