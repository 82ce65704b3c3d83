import type { RenderFeedArgs } from '@framework/engagement/containers/FeedContext';
import type { Scrollable } from '@framework/engagement/containers/useScrollToTop';
import { useEffect, useEffectEvent, useRef } from 'react';

type Pages<T> = Pick<RenderFeedArgs<T>, 'data' | 'flatListRef' | 'keyExtractor' | 'onPageScroll'> & {
  height: number;
};

/**
 * Keeps the current page in view when pages are inserted before it, or when the height of all pages changes: a phone
 * would keep the scroll offset, which is then between two pages. A reader on the first page sees the new first page.
 */
export function useReadingPlace<T>({ data, flatListRef, height, keyExtractor, onPageScroll }: Pages<T>) {
  const list = useRef<Scrollable>(null);
  const read = useRef({ index: 0, key: '', offset: 0 });
  const note = (index: number) => {
    const page = data[index];
    if (page) read.current = { index, key: keyExtractor(page), offset: index * height };
  };
  const stay = useEffectEvent(() => {
    const { index, key, offset } = read.current;
    if (index === 0) return;
    const next = data.findIndex((page) => keyExtractor(page) === key);
    // A removed page is replaced by the one after it.
    const place = next < 0 ? index : next;
    if (place * height !== offset) {
      list.current?.scrollToOffset({ animated: false, offset: place * height });
    }
    note(place);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only these can move the visible page.
  useEffect(() => stay(), [data, height]);
  return {
    flatListRef(given: Scrollable | null) {
      list.current = given;
      flatListRef(given);
    },
    onPageScroll(index: number) {
      note(index);
      onPageScroll?.(index);
    },
  };
}
