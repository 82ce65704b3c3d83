import { type ReactNode, useContext, useState } from 'react';
import { FlatList, type ViewToken } from 'react-native';
import type { PlausibleService } from '../extensions/PlausibleService';
import {
  FeedContext,
  type FeedItem,
  FeedListContext,
  type RenderFeed,
  type RenderFeedArgs,
} from './FeedContext';
import { useScrollToTop } from './useScrollToTop';

type Props<T> = Omit<RenderFeedArgs<T>, 'flatListRef' | 'onPageScroll' | 'onViewableItemsChanged'> & {
  plausibleService?: PlausibleService;
};

/** A list of posts or blocks, which the screen can render itself. Reports each post that comes into view. */
export function ViewableItemsChangedFlatList<T extends FeedItem>(props: Props<T>): ReactNode {
  const { plausibleService, ...list } = props;
  const { renderFeed } = useContext(FeedContext);
  const [feedList, flatListRef] = useScrollToTop({ hasPages: false });
  // Lists don't support changing this listener.
  const [onViewableItemsChanged] = useState(() => ({ changed }: { changed: ViewToken<T>[] }) => {
    for (const { isViewable, item } of changed) {
      // A post that was removed in the meantime is reported without its data.
      if (!isViewable || !item) continue;
      plausibleService?.trackPostImpression({ ...item, postId: item.id, feedType: 'scrollable-feed' });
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
