import type { RenderFeedArgs } from '@framework/engagement/containers/FeedContext';
import type { Scrollable } from '@framework/engagement/containers/useScrollToTop';
import { useEffect, useEffectEvent, useRef } from 'react';

type Pages<T> = Pick<RenderFeedArgs<T>, 'data' | 'flatListRef' | 'keyExtractor' | 'onPageScroll'> & {
  height: number;
};

/**
 * Keeps the page that is being read on show when other pages come before it, and when all pages become lower or higher: a
 * phone leaves the list where it was, between two pages. A reader who is at the first page sees the new first page.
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
    // In place of a page that was removed, the one after it is read.
    const place = next < 0 ? index : next;
    if (place * height !== offset) {
      list.current?.scrollToOffset({ animated: false, offset: place * height });
    }
    note(place);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only these can move the page on show.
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
