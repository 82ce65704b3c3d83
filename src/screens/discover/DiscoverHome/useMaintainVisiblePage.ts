import type { RenderFeedArgs } from '@framework/engagement/containers/FeedContext';
import type { Scrollable } from '@framework/engagement/containers/useScrollToTop';
import { useEffect, useEffectEvent, useRef } from 'react';

type Pages<T> = Pick<RenderFeedArgs<T>, 'data' | 'flatListRef' | 'keyExtractor'> & { height: number };

/**
 * Keeps the current page in view when pages are inserted before it, or when the height of all pages changes: a phone
 * would keep the scroll offset, which is then between two pages. On the first page, the shopper sees the new first page
 * instead.
 */
export function useMaintainVisiblePage<T>({ data, flatListRef, height, keyExtractor }: Pages<T>) {
  const list = useRef<Scrollable>(null);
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
  return {
    flatListRef(instance: Scrollable | null) {
      list.current = instance;
      flatListRef(instance);
    },
    onPageScroll: trackPage,
  };
}
