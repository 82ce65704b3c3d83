import type { RenderFeedArgs } from '@framework/engagement/containers/FeedContext';
import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useState } from 'react';

type Feed<T> = Pick<RenderFeedArgs<T>, 'onViewableItemsChanged'> & {
  isVisible: boolean;
  list: RefObject<FlashListRef<T> | null>;
};

/**
 * Reports the posts that the shopper has seen. The list also reports posts that have no height yet or are covered by
 * another page, and reports each of them only once. So the visible posts are computed again when a post has rendered,
 * and when the feed becomes visible.
 */
export function useImpressions<T>({ isVisible, list, onViewableItemsChanged }: Feed<T>) {
  const [rendered] = useState(() => new Set<string>());
  useEffect(() => {
    if (isVisible) list.current?.recomputeViewableItems();
  }, [isVisible, list]);
  const reportSeen: Feed<T>['onViewableItemsChanged'] = ({ changed, viewableItems }) => {
    const seen = changed.filter(({ key }) => isVisible && rendered.has(key));
    onViewableItemsChanged?.({ changed: seen, viewableItems });
  };
  /** Called when a post has visible content. */
  const markRendered = (id: string): void => {
    if (rendered.has(id)) return;
    rendered.add(id);
    list.current?.recomputeViewableItems();
  };
  return { markRendered, onViewableItemsChanged: reportSeen };
}
