import { FeedListContext, type FeedListProps, type ScrollRef } from '@framework/engagement/feeds/FeedContext';
import { scrollListToTop } from '@framework/engagement/feeds/scrollUntilStable';
import type { EngagementBlock } from '@framework/engagement/records';
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import {
  type ComponentProps,
  startTransition,
  useDeferredValue,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useIsTrueFor } from '@/core/utilities/useIsTrueFor';
import { MissingFeed } from './MissingFeed';
import { HiddenPostsProvider, StablePost } from './StablePost';

/** A scroll view that stays smooth while new rows render: they render as a transition, before they come into view. */
const TransitionScrollView = ({ onScroll, ...view }: ComponentProps<typeof ScrollView>) => (
  <ScrollView
    {...view}
    onScroll={(event) => startTransition(() => onScroll?.(event))}
    // Reports every frame. A browser otherwise reports only the end of scrolling.
    scrollEventThrottle={1}
  />
);

type Props = FeedListProps & {
  scrollRef?: ScrollRef;
  /** Whether the feed is visible. Otherwise no post counts as seen. */
  isVisible: boolean;
};

/** The list of a feed or a story, with posts or blocks of any height. */
export function ScrollableFeed(props: Props) {
  const { isVisible, scrollRef, ...list } = props;
  // Destructured individually, since `list` is a new object whenever the feed's visibility changes, and everything that
  // depends on it would render again.
  const { data, keyExtractor, onScroll, onViewableItemsChanged, renderItem } = props;
  const listRef = useRef<FlashListRef<EngagementBlock>>(null);
  useImperativeHandle(scrollRef, () => ({ scrollToTop: () => scrollListToTop(listRef.current) }));
  /** Which posts the shopper has used. The list updates its item types only if `posts` is a new array. */
  const [usage, setUsage] = useState({ data, usedIds: NO_IDS, posts: data });
  if (usage.data !== data) setUsage({ ...usage, data, posts: data });
  const markUsed = (id: string) =>
    setUsage((last) =>
      last.usedIds.includes(id) ? last : { ...last, usedIds: [...last.usedIds, id], posts: [...last.data] },
    );
  /** The posts that were neither empty nor hidden. The list also reports others as viewable, and each only once. */
  const [visibleIds] = useState(() => new Set<string>());
  // The first posts render alone, so that nothing delays them, and not every shopper scrolls.
  const [hasScrolled, setScrolled] = useState(false);
  const isReady = useIsTrueFor(true, FIRST_POSTS_MS);
  const drawDistance = useDeferredValue(hasScrolled ? DRAW_DISTANCE : isReady ? DRAW_DISTANCE / 2 : 0);
  useEffect(() => {
    if (isVisible) listRef.current?.recomputeViewableItems();
  }, [isVisible]);
  const postsWithPage = new Set(data.filter(containsPage));
  if (data.length === 0 && !list.ListEmptyComponent) return <MissingFeed />;
  return (
    <View style={styles.list}>
      <FeedListContext value={listRef}>
        <HiddenPostsProvider>
          <FlashList
            {...list}
            data={usage.posts}
            drawDistance={drawDistance}
            // The list recycles rows of the same type, and estimates their heights by type. A post that the shopper has
            // used gets its own type, so that its row isn't recycled. Posts with pages may be empty, so their separate
            // type doesn't affect the estimate of others.
            getItemType={(post) => {
              const id = keyExtractor(post);
              if (usage.usedIds.includes(id)) return id;
              return postsWithPage.has(post) ? 'page' : 'post';
            }}
            keyboardShouldPersistTaps="handled"
            onScroll={(event) => {
              // The list also reports its initial position.
              if (event.nativeEvent.contentOffset.y > 0) setScrolled(true);
              onScroll?.(event);
            }}
            renderItem={({ index, item }) => {
              const id = keyExtractor(item);
              return (
                // Without the key, a recycled row would keep the state of its previous post.
                <StablePost
                  id={id}
                  containsPage={postsWithPage.has(item)}
                  key={id}
                  onInteraction={() => postsWithPage.has(item) && markUsed(id)}
                  onVisible={() => {
                    if (visibleIds.has(id)) return;
                    visibleIds.add(id);
                    listRef.current?.recomputeViewableItems();
                  }}
                  index={index}
                  hidesPostsBelow={!data.slice(index + 1).some((post) => visibleIds.has(keyExtractor(post)))}
                >
                  {renderItem({ index, item })}
                </StablePost>
              );
            }}
            onViewableItemsChanged={({ changed, viewableItems }) => {
              if (!isVisible) return;
              onViewableItemsChanged?.({
                changed: changed.filter(({ key }) => visibleIds.has(key)),
                viewableItems,
              });
            }}
            ref={listRef}
            renderScrollComponent={TransitionScrollView}
            showsVerticalScrollIndicator={false}
            viewabilityConfig={HALF_VISIBLE}
          />
        </HiddenPostsProvider>
      </FeedListContext>
    </View>
  );
}

/** Returns whether a post contains a published page, which must load first. The page may be nested deeply. */
const containsPage = (post: EngagementBlock) =>
  // The story that opens from a post is not rendered in it.
  JSON.stringify({ ...post, story: undefined }).includes('"CreateContent"');

/** How far beyond the screen posts are rendered, in points. */
const DRAW_DISTANCE = 1200;
const FIRST_POSTS_MS = 300;
const NO_IDS: readonly string[] = [];
const HALF_VISIBLE = { itemVisiblePercentThreshold: 50 };

const styles = StyleSheet.create({
  // A list without any size renders nothing, even after it is resized.
  list: { flex: 1, minHeight: 2, minWidth: 2 },
});
