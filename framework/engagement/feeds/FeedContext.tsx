import { createContext, type ReactElement, type ReactNode, type Ref, type RefObject } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import type { EngagementBlock } from '../records';

/** The props of a list of posts, or of a story's blocks, which the screen renders. */
export type FeedListProps = Pick<
  FlatListProps<EngagementBlock>,
  | 'contentContainerStyle'
  | 'ListEmptyComponent'
  | 'ListFooterComponent'
  | 'ListHeaderComponent'
  | 'onScroll'
  | 'onViewableItemsChanged'
  | 'refreshControl'
> & {
  data: readonly EngagementBlock[];
  keyExtractor: (item: EngagementBlock) => string;
  renderItem: (entry: { item: EngagementBlock; index: number }) => ReactElement | null;
};

export type RenderFeed = (list: FeedListProps) => ReactNode;

/** What a feed passes to its posts. */
export type FeedContextValue = {
  /** Renders the list. */
  renderFeed: RenderFeed;
  /** Whether the feed is visible. Otherwise its videos are paused. */
  isVisible?: boolean;
  /** Reloads the feed. Resolves when that is complete or has failed. */
  refresh?: () => Promise<void>;
};

/** Without a screen, as in previews, posts are in a plain list. */
export const FeedContext = createContext<FeedContextValue>({
  renderFeed: (list) => <FlatList {...list} keyboardShouldPersistTaps="handled" />,
});

/** The index of the visible page in a paged list. A separate context, so that paging doesn't re-render all pages. */
export const VisiblePageContext = createContext(0);

/** Scrolls a list to its top. */
export type ScrollRef = Ref<{ scrollToTop: () => void }>;

/** The methods of a list that this package uses. */
export type Scrollable = {
  scrollToOffset: (position: { offset: number; animated?: boolean }) => void;
  getNativeScrollRef?: () => unknown;
};

/** The list that contains the post, if it scrolls continuously. */
export const FeedListContext = createContext<RefObject<Scrollable | null> | undefined>(undefined);
