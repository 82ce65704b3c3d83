import type { RenderFeedArgs } from '@framework/engagement/containers/FeedContext';
import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useState } from 'react';

type Feed<T> = Pick<RenderFeedArgs<T>, 'onViewableItemsChanged'> & {
  isOnShow: boolean;
  list: RefObject<FlashListRef<T> | null>;
};

/**
 * Tells of posts that the shopper sees. The list itself also tells of those that have no height yet, or lie under another
 * page, and of each only once; so it is asked anew when one of them is drawn, or comes on show.
 */
export function useSightings<T>({ isOnShow, list, onViewableItemsChanged }: Feed<T>) {
  const [drawn] = useState(() => new Set<string>());
  useEffect(() => {
    if (isOnShow) list.current?.recomputeViewableItems();
  }, [isOnShow, list]);
  const tellSeen: Feed<T>['onViewableItemsChanged'] = ({ changed, viewableItems }) => {
    const seen = changed.filter(({ key }) => isOnShow && drawn.has(key));
    onViewableItemsChanged?.({ changed: seen, viewableItems });
  };
  return {
    /** To be called when something of a post is drawn. */
    noteDrawn(id: string): void {
      if (drawn.has(id)) return;
      drawn.add(id);
      list.current?.recomputeViewableItems();
    },
    onViewableItemsChanged: tellSeen,
  };
}
