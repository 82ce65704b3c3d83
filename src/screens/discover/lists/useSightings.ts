import type { RenderFeedArgs } from '@framework/engagement/containers/FeedContext';
import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useState } from 'react';

type Feed<T> = Pick<RenderFeedArgs<T>, 'onViewableItemsChanged'> & {
  isOnShow: boolean;
  list: RefObject<FlashListRef<T> | null>;
};

/**
 * Reports the posts that the shopper sees. The list also reports posts without a height yet or under another page,
 * and each of them only once. So it looks again when a post is drawn, and when the feed comes on show.
 */
export function useSightings<T>({ isOnShow, list, onViewableItemsChanged }: Feed<T>) {
  const [drawn] = useState(() => new Set<string>());
  useEffect(() => {
    if (isOnShow) list.current?.recomputeViewableItems();
  }, [isOnShow, list]);
  const reportSeen: Feed<T>['onViewableItemsChanged'] = ({ changed, viewableItems }) => {
    const seen = changed.filter(({ key }) => isOnShow && drawn.has(key));
    onViewableItemsChanged?.({ changed: seen, viewableItems });
  };
  /** To be called when something of a post is drawn. */
  const noteDrawn = (id: string): void => {
    if (drawn.has(id)) return;
    drawn.add(id);
    list.current?.recomputeViewableItems();
  };
  return { noteDrawn, onViewableItemsChanged: reportSeen };
}
