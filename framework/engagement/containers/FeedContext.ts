import { createContext, type ReactElement, type ReactNode, type Ref, type RefCallback } from 'react';
import type { FlatListProps } from 'react-native';
import type { ContentRecord } from '../records';
import type { Scrollable } from './useScrollToTop';

/** The props of lists that scroll freely. */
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

/** An entry of a feed's list: a post, a page or a product. */
export type FeedItem = ContentRecord & { readonly id?: string; readonly key?: string };

/** The props of a feed's list, for an app that renders the list itself. */
export type RenderFeedArgs<T> = ScrollingProps<T> & {
  data: readonly T[];
  keyExtractor: (item: T) => string;
  /** The `ref` for the app's list, by which the feed goes back to its top. */
  flatListRef: RefCallback<Scrollable>;
  renderItem: (entry: { item: T; index: number }) => ReactElement | null;
  /** For a list of pages, which calls it with the index of the visible page. */
  onPageScroll?: (index: number) => void;
};

export type RenderFeed = <T extends FeedItem>(feed: RenderFeedArgs<T>) => ReactNode;

/** The settings that a screen gives to the feed in it. */
export type FeedContextValue = {
  renderFeed?: RenderFeed;
  /** A counter: raised, it brings the feed back to its top. */
  scrollToTop?: number;
  /** Receives the feed's list. */
  feedsRef?: Ref<Scrollable | null>;
  /** Stops the videos of all pages. */
  isPaused?: boolean;
  /** Loads the feed again, and ends when it is there, or can't be had. */
  refresh?: () => Promise<void>;
  renderProductItem?: (product: FeedItem, index: number) => ReactElement | null;
  renderListEmptyItem?: () => ReactNode;
};

export const FeedContext = createContext<FeedContextValue>({});

/**
 * The index of the visible page, in a list of pages. Each page asks for itself, so that a turn doesn't render them all.
 */
export const ShownPage = createContext(0);

/** The list around a post, if that is one that scrolls freely. */
export const FeedListContext = createContext<Scrollable | null>(null);
