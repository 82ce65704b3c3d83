import type { RenderFeedArgs } from '@framework/engagement/containers/FeedContext';
import type { Scrollable } from '@framework/engagement/containers/useScrollToTop';
import { useEffect, useEffectEvent, useRef } from 'react';

type Pages<T> = Pick<RenderFeedArgs<T>, 'data' | 'flatListRef' | 'keyExtractor' | 'onPageScroll'> & {
  height: number;
};

/**
 * Keeps the page that is being read on show when other pages come before it. A reader who is at the first page sees
 * the new first page.
 */
export function useReadingPlace<T>({ data, flatListRef, height, keyExtractor, onPageScroll }: Pages<T>) {
  const list = useRef<Scrollable>(null);
  const read = useRef({ index: 0, key: '' });
  const stay = useEffectEvent(() => {
    const { index, key } = read.current;
    const next = data.findIndex((page) => keyExtractor(page) === key);
    if (index > 0 && next >= 0 && next !== index) {
      list.current?.scrollToOffset({ animated: false, offset: next * height });
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only other pages can move the one on show.
  useEffect(() => stay(), [data]);
  return {
    flatListRef(given: Scrollable | null) {
      list.current = given;
      flatListRef(given);
    },
    onPageScroll(index: number) {
      const page = data[index];
      if (page) read.current = { index, key: keyExtractor(page) };
      onPageScroll?.(index);
    },
  };
}
