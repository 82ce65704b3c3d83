import type { DragEnd } from '@platform/horizontalList.types';
import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { type CarouselController, createController } from './controller';
import { getPageAfterDrag, getPageAt, type Pages } from './pages';

export type TurningProps = {
  /** Turns the pages by themselves, until an arrow is pressed. */
  autoplay?: boolean;
  autoplayTimeoutDuration?: number;
  /** Gets the operations that turn the pages, anew whenever they change. */
  carouselController?: (controller: CarouselController) => void;
  /** Another page is being scrolled to. */
  onSlideChange?: (change: { currentIndex: number; nextIndex: number }) => void;
};

const AUTOPLAY_MS = 5000;
/** Pages that follow one another faster than this don't slide. */
const SLIDE_MS = 300;

/** Which page is on show, and all that turns it. Only the list's own scrolling makes another the current one. */
export function useTurning<T>(
  list: RefObject<FlatList<T> | null>,
  pages: Pages,
  { autoplay, autoplayTimeoutDuration = AUTOPLAY_MS, carouselController, onSlideChange }: TurningProps,
) {
  const { pageCount, pageWidth } = pages;
  const drag = useRef<{ x: number; page: number } | undefined>(undefined);
  const [page, setPage] = useState(0);
  const [isStopped, setStopped] = useState(false);

  const lastPage = Math.max(0, pageCount - 1);
  if (page > lastPage) setPage(lastPage);

  // The list asks for it while it scrolls, and is not to be drawn again for every page.
  const shown = useRef(page);
  useEffect(() => {
    shown.current = page;
  }, [page]);

  const handOver = useEffectEvent((controller: CarouselController) => carouselController?.(controller));
  useEffect(() => {
    handOver(createController(list, page, { pageCount, pageWidth }));
  }, [list, page, pageCount, pageWidth]);

  const isPlaying = Boolean(autoplay) && !isStopped && pageCount > 0 && pageWidth > 0;
  useEffect(() => {
    if (!isPlaying) return;
    const { goToNext } = createController(list, page, { pageCount, pageWidth });
    const timer = setTimeout(
      () => goToNext({ animated: autoplayTimeoutDuration > SLIDE_MS }),
      autoplayTimeoutDuration,
    );
    return () => clearTimeout(timer);
  }, [autoplayTimeoutDuration, isPlaying, list, page, pageCount, pageWidth]);

  const getController = () => createController(list, shown.current, pages);
  return {
    page,
    followScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { contentOffset, contentSize } = nativeEvent;
      const next = getPageAt(contentOffset.x, contentSize.width, pages);
      if (pageWidth === 0 || next === shown.current) return;
      onSlideChange?.({ currentIndex: shown.current, nextIndex: next });
      shown.current = next;
      setPage(next);
    },
    beginDrag: (x: number) => {
      drag.current = { x, page: shown.current };
    },
    endDrag: ({ x, velocity }: DragEnd) => {
      if (!drag.current || velocity === undefined) return;
      const { x: start, page: from } = drag.current;
      // The finger goes the other way than what it shows.
      const way = { distance: x - start, velocity: -velocity, from, to: shown.current };
      getController().goTo(getPageAfterDrag(way, pageCount));
    },
    pressPrev: () => {
      setStopped(true);
      getController().goToPrev();
    },
    pressNext: () => {
      setStopped(true);
      getController().goToNext();
    },
  };
}
