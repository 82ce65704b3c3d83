import { type ReactNode, useContext, useState } from 'react';
import { FlatList, type ViewToken } from 'react-native';
import { plausibleService } from '../services';
import {
  FeedContext,
  type FeedItem,
  FeedListContext,
  type RenderFeed,
  type RenderFeedArgs,
} from './FeedContext';
import { useScrollToTop } from './useScrollToTop';

type Props<T> = Omit<RenderFeedArgs<T>, 'flatListRef' | 'onPageScroll' | 'onViewableItemsChanged'> & {
  /** Whether the items are posts, which are reported when they come into view. */
  tracksImpressions?: boolean;
};

/** A list of posts or blocks, which the screen can render itself. */
export function ViewableItemsChangedFlatList<T extends FeedItem>(props: Props<T>): ReactNode {
  const { tracksImpressions, ...list } = props;
  const { renderFeed } = useContext(FeedContext);
  const [feedList, flatListRef] = useScrollToTop({ hasPages: false });
  // Lists don't support changing this listener.
  const [onViewableItemsChanged] = useState(() => ({ changed }: { changed: ViewToken<T>[] }) => {
    for (const { isViewable, item } of changed) {
      // A post that was removed in the meantime is reported without its data.
      if (!isViewable || !item || !tracksImpressions) continue;
      plausibleService.trackPostImpression({ ...item, postId: item.id, feedType: 'scrollable-feed' });
    }
  });
  const render = renderFeed ?? renderList;
  return (
    <FeedListContext value={feedList}>
      {render({ ...list, flatListRef, onViewableItemsChanged })}
    </FeedListContext>
  );
}

const renderList: RenderFeed = ({ flatListRef, ...list }) => (
  <FlatList {...list} keyboardShouldPersistTaps="handled" ref={flatListRef} />
);
