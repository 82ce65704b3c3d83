import type { RenderFeedArgs } from '@framework/engagement/containers/FeedContext';
import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useState } from 'react';

type Feed<T> = Pick<RenderFeedArgs<T>, 'onViewableItemsChanged'> & {
  isVisible: boolean;
  list: RefObject<FlashListRef<T> | null>;
};

/**
 * Reports the posts that the shopper sees. The list also reports posts without a height yet or under another page, and
 * each of them only once. So it looks again when a post is rendered, and when the feed becomes visible.
 */
export function useSightings<T>({ isVisible, list, onViewableItemsChanged }: Feed<T>) {
  const [rendered] = useState(() => new Set<string>());
  useEffect(() => {
    if (isVisible) list.current?.recomputeViewableItems();
  }, [isVisible, list]);
  const reportSeen: Feed<T>['onViewableItemsChanged'] = ({ changed, viewableItems }) => {
    const seen = changed.filter(({ key }) => isVisible && rendered.has(key));
    onViewableItemsChanged?.({ changed: seen, viewableItems });
  };
  /** To be called when something of a post is rendered. */
  const noteDrawn = (id: string): void => {
    if (rendered.has(id)) return;
    rendered.add(id);
    list.current?.recomputeViewableItems();
  };
  return { noteDrawn, onViewableItemsChanged: reportSeen };
}
