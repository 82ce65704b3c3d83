import type { FeedItem, RenderFeedArgs } from '@framework/engagement/containers/FeedContext';
import { FlashList } from '@shopify/flash-list';
import { type ComponentProps, startTransition, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { getHeight } from './knownHeights';
import { MissingFeed } from './MissingFeed';
import { SteadyPost } from './SteadyPost';
import { useDrawDistance } from './useDrawDistance';
import { useImpressions } from './useImpressions';
import { useRows } from './useRows';

/** A scroll view that stays smooth while new rows render: they render as a transition, before they come into view. */
const SteadyScrollView = ({ onScroll, ...view }: ComponentProps<typeof ScrollView>) => (
  <ScrollView
    {...view}
    onScroll={(event) => startTransition(() => onScroll?.(event))}
    // Reports every frame. A browser otherwise reports only the end of scrolling.
    scrollEventThrottle={1}
  />
);

/** A row of a feed: its post, or an empty view of the same height while the post is far out of view. */
function FeedRow(post: ComponentProps<typeof SteadyPost>) {
  const { id, rows } = post;
  const [isRendered, setRendered] = useState(true);
  useEffect(() => rows.watch(() => startTransition(() => setRendered(rows.isRendered(id)))), [id, rows]);
  if (!isRendered) return <View style={{ height: getHeight(id) }} />;
  return <SteadyPost {...post} />;
}

type Props<T> = RenderFeedArgs<T> & {
  /** Whether the feed is visible. Otherwise no post counts as seen. */
  isVisible: boolean;
};

/** The list of a feed or a story, with posts or blocks of any height. */
export function ScrollableFeed<T extends FeedItem>(props: Props<T>) {
  const { flatListRef, isVisible, ...list } = props;
  // Destructured individually, since `list` is a new object whenever the feed's visibility changes, and everything that
  // depends on it would render again.
  const { data, keyExtractor, onScroll, renderItem } = props;
  const { list: listRef, markUsed, rows, listProps } = useRows({ data, flatListRef, keyExtractor });
  const { drawDistance, markScrolled } = useDrawDistance(rows);
  const { markRendered, onViewableItemsChanged } = useImpressions({ ...list, isVisible, list: listRef });
  const postsWithPage = new Set(data.filter(containsPage));
  if (data.length === 0 && !list.ListEmptyComponent) return <MissingFeed />;
  return (
    <View style={styles.list}>
      <FlashList
        {...list}
        {...listProps}
        drawDistance={drawDistance}
        // The list recycles rows for posts of the same type, and estimates their heights from that type. So a post that
        // the shopper has used has its own type, and posts with pages, which may be empty, don't affect the estimate of
        // others.
        getItemType={(post) => {
          const id = keyExtractor(post);
          if (rows.isUsed(id)) return id;
          return postsWithPage.has(post) ? 'page' : 'post';
        }}
        keyboardShouldPersistTaps="handled"
        onScroll={(event) => {
          // The list also reports its initial position.
          if (event.nativeEvent.contentOffset.y > 0) markScrolled();
          onScroll?.(event);
        }}
        renderItem={({ index, item }) => {
          const id = keyExtractor(item);
          return (
            // Without the key, a recycled row would keep the state of its previous post.
            <FeedRow
              id={id}
              isWidget={postsWithPage.has(item)}
              key={id}
              onRender={() => markRendered(id)}
              onUse={() => postsWithPage.has(item) && markUsed(id)}
              index={index}
              rows={rows}
            >
              {renderItem({ index, item })}
            </FeedRow>
          );
        }}
        onViewableItemsChanged={onViewableItemsChanged}
        renderScrollComponent={SteadyScrollView}
        showsVerticalScrollIndicator={false}
        viewabilityConfig={HALF_VISIBLE}
      />
    </View>
  );
}

/** Returns whether a post contains a published page, which must load first. The page may be nested deeply. */
const containsPage = (post: FeedItem) =>
  // The story that opens from a post is not rendered in it.
  JSON.stringify({ ...post, story: undefined }).includes('"CreateContent"');

const HALF_VISIBLE = { itemVisiblePercentThreshold: 50 };

const styles = StyleSheet.create({
  // A list without any size renders nothing, even after it is resized.
  list: { flex: 1, minHeight: 2, minWidth: 2 },
});
