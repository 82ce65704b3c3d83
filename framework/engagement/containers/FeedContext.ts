import { createContext, type ReactElement, type ReactNode, type RefCallback } from 'react';
import type { FlatListProps } from 'react-native';
import type { ContentRecord } from '../records';
import type { Scrollable } from './useScrollToTop';

type ListProps<T> = FlatListProps<T>;

/** What a feed lists: posts, pages or products. */
export type FeedItem = ContentRecord & { readonly id?: string; readonly key?: string };

/** A feed's list, as the app is asked to draw it. */
export type RenderFeedArgs<T> = {
  data: readonly T[];
  keyExtractor: (item: T) => string;
  /** Of the app's list, so that the feed can go back to its top. */
  flatListRef: RefCallback<Scrollable>;
  renderItem: (entry: { item: T; index: number }) => ReactElement | null;
  /** Of pages: to be told which one is on show. */
  onPageScroll?: (index: number) => void;
  /** The others are of lists that scroll freely. */
  onViewableItemsChanged?: ListProps<T>['onViewableItemsChanged'];
  onScroll?: ListProps<T>['onScroll'];
  refreshControl?: ListProps<T>['refreshControl'];
};

export type RenderFeed = <T extends FeedItem>(feed: RenderFeedArgs<T>) => ReactNode;

/** What a screen tells the feed that it holds, and how it draws the feed's list itself. */
export type FeedContextValue = {
  renderFeed?: RenderFeed;
  /** A counter: raised, it brings the feed back to its top. */
  scrollToTop?: number;
  /** Stops the films of all pages. */
  isPaused?: boolean;
  /** Loads the feed anew, and ends when it is there, or can't be had. */
  refresh?: () => Promise<void>;
  renderProductItem?: (product: FeedItem, index: number) => ReactElement | null;
  renderListEmptyItem?: () => ReactNode;
};

export const FeedContext = createContext<FeedContextValue>({});

/** The list that a post lies in, where that scrolls freely. */
export const FeedListContext = createContext<Scrollable | null>(null);
