import { type ReactNode, useContext, useState } from 'react';
import { FlatList, type FlatListProps, type ViewToken } from 'react-native';
import type { PlausibleService } from '../extensions/PlausibleService';
import { FeedContext, type FeedItem, FeedListContext, type RenderFeedArgs } from './FeedContext';
import { useScrollToTop } from './useScrollToTop';

type Handed = 'data' | 'keyExtractor' | 'onScroll' | 'refreshControl' | 'renderItem';

type Props<T> = Pick<RenderFeedArgs<T>, Handed> &
  Pick<
    FlatListProps<T>,
    'contentContainerStyle' | 'ListEmptyComponent' | 'ListFooterComponent' | 'ListHeaderComponent'
  > & {
    plausibleService?: PlausibleService;
    /** True for the list of the feed itself, which the app may draw in its own way. */
    isFeed?: boolean;
  };

/** A list of posts, which reports each post that comes into sight. */
export function ViewableItemsChangedFlatList<T extends FeedItem>(props: Props<T>): ReactNode {
  const { isFeed = false, plausibleService, ...list } = props;
  const { data, keyExtractor, onScroll, refreshControl, renderItem } = list;
  const { renderFeed } = useContext(FeedContext);
  const [feedList, flatListRef] = useScrollToTop();
  // A list keeps the listener that it was made with.
  const [onViewableItemsChanged] = useState(() => ({ changed }: { changed: ViewToken<T>[] }) => {
    for (const { isViewable, item } of changed) {
      // A post that was removed meanwhile is reported without its data.
      if (!isViewable || !item) continue;
      plausibleService?.trackPostImpression({ ...item, postId: item.id, feedType: 'scrollable-feed' });
    }
  });
  const drawn =
    isFeed && renderFeed ? (
      renderFeed({
        data,
        flatListRef,
        keyExtractor,
        onScroll,
        onViewableItemsChanged,
        refreshControl,
        renderItem,
      })
    ) : (
      <FlatList
        {...list}
        keyboardShouldPersistTaps="handled"
        onViewableItemsChanged={onViewableItemsChanged}
        ref={isFeed ? flatListRef : undefined}
      />
    );
  return <FeedListContext value={feedList}>{drawn}</FeedListContext>;
}
