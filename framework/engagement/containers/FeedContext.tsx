import { createContext, type ReactElement, type ReactNode, type Ref, type RefCallback } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import type { ContentRecord } from '../records';
import type { Scrollable } from './useScrollToTop';

/** The props of continuously scrolling lists. */
type ScrollingProps<T> = Pick<
  FlatListProps<T>,
  | 'contentContainerStyle'
  | 'ListEmptyComponent'
  | 'ListFooterComponent'
  | 'ListHeaderComponent'
  | 'onScroll'
  | 'onViewableItemsChanged'
  | 'refreshControl'
>;

/** An item of a feed's list: a post, or a block of a story. */
export type FeedItem = ContentRecord & { readonly id?: string; readonly key?: string };

/** The props of a feed's list, which the screen renders. */
export type RenderFeedArgs<T> = ScrollingProps<T> & {
  data: readonly T[];
  keyExtractor: (item: T) => string;
  /** The `ref` of the list, which the feed uses to scroll to the top. */
  flatListRef: RefCallback<Scrollable>;
  renderItem: (entry: { item: T; index: number }) => ReactElement | null;
};

export type RenderFeed = <T extends FeedItem>(feed: RenderFeedArgs<T>) => ReactNode;

/** The settings that a screen passes to its feed. */
export type FeedContextValue = {
  renderFeed: RenderFeed;
  /** A counter: each increment scrolls the feed to its top. */
  scrollToTop?: number;
  /** Receives the feed's list. */
  feedsRef?: Ref<Scrollable | null>;
  /** Pauses the videos of all pages. */
  isPaused?: boolean;
  /** Reloads the feed. Resolves when that is complete or has failed. */
  refresh?: () => Promise<void>;
};

/** Without a screen, as in previews, posts are in a plain list. */
export const FeedContext = createContext<FeedContextValue>({
  renderFeed: ({ flatListRef, ...list }) => (
    <FlatList {...list} keyboardShouldPersistTaps="handled" ref={flatListRef} />
  ),
});

/** The index of the visible page in a paged list. A separate context, so that paging doesn't re-render all pages. */
export const VisiblePageContext = createContext(0);

/** The list that contains the post, if it scrolls continuously. */
export const FeedListContext = createContext<Scrollable | null>(null);
