import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import type { FeedListProps, Scrollable } from './FeedContext';

type Pages = Pick<FeedListProps, 'data' | 'keyExtractor'> & {
  height: number;
  list: RefObject<Scrollable | null>;
};

/**
 * Keeps the current page in view when pages are inserted before it, or when the height of all pages changes: a phone
 * would keep the scroll offset, which is then between two pages. On the first page, the shopper sees the new first page
 * instead. Call the returned function with the index of each page that comes into view.
 */
export function useMaintainVisiblePage({ data, height, keyExtractor, list }: Pages) {
  const visiblePage = useRef({ index: 0, key: '', offset: 0 });
  const trackPage = (index: number) => {
    const page = data[index];
    if (page) visiblePage.current = { index, key: keyExtractor(page), offset: index * height };
  };
  const restorePage = useEffectEvent(() => {
    const { index, key, offset } = visiblePage.current;
    if (index === 0) return;
    const foundIndex = data.findIndex((page) => keyExtractor(page) === key);
    // A removed page is replaced by the one after it.
    const nextIndex = foundIndex < 0 ? index : foundIndex;
    if (nextIndex * height !== offset) {
      list.current?.scrollToOffset({ animated: false, offset: nextIndex * height });
    }
    trackPage(nextIndex);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only these can move the visible page.
  useEffect(() => restorePage(), [data, height]);
  return trackPage;
}
