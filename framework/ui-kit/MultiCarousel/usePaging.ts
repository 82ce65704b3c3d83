import { useInView } from '@framework/ui-kit/state/useInView';
import { useLatestState } from '@framework/ui-kit/state/useLatestState';
import type { DragEnd } from '@platform/controls/horizontalList.types';
import { useScreenReader } from '@platform/device/screenReader';
import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { type CarouselController, createController } from './controller';
import { getPageAfterDrag, getPageAt, getPageBefore, type Pages } from './pages';

export type PagingProps = {
  /**
   * Turns the pages automatically until an arrow is pressed. Not on a device that asks for less motion, nor for a screen
   * reader, which would be taken along.
   */
  autoplay?: boolean;
  autoplayTimeoutDuration?: number;
  /** Receives the functions that turn the pages, again whenever they change. */
  carouselController?: (controller: CarouselController) => void;
  /** Called when the list scrolls to another page. */
  onSlideChange?: (change: { currentIndex: number; nextIndex: number }) => void;
};

type Options = PagingProps & {
  firstPage?: number;
  /** Keeps a drag on the last page from leading to the first. */
  staysAtEnd?: boolean;
};

const AUTOPLAY_MS = 5000;
/** With a shorter interval than this, autoplay jumps instead of sliding. */
const SLIDE_MS = 300;

/**
 * Holds a carousel's current page and everything that turns it. The current page changes only when the list scrolls.
 */
export function usePaging<T>(
  list: RefObject<FlatList<T> | null>,
  pages: Pages,
  {
    autoplay,
    autoplayTimeoutDuration = AUTOPLAY_MS,
    carouselController,
    firstPage = 0,
    onSlideChange,
    staysAtEnd,
  }: Options,
) {
  const { pageCount, pageWidth } = pages;
  const place = useRef(firstPage * pageWidth);
  const drag = useRef<{ x: number; page: number } | undefined>(undefined);
  // The list reads the current page while it scrolls, and must not be rendered again for every page.
  const { change: setPage, getLatest: getPage, setState, state: page } = useLatestState(firstPage);
  const [isStopped, setStopped] = useState(false);
  const [isHeld, setHeld] = useState(false);

  const lastPage = Math.max(0, pageCount - 1);
  if (page > lastPage) setState(lastPage);

  const handOver = useEffectEvent((controller: CarouselController) => carouselController?.(controller));
  useEffect(() => {
    handOver(createController(list, page, place, { pageCount, pageWidth }));
  }, [list, page, pageCount, pageWidth]);

  const isRead = useScreenReader();
  const isCalm = useReducedMotion() || isRead;
  const mayPlay = Boolean(autoplay) && !isCalm && !isStopped && pageCount > 1 && pageWidth > 0;
  const isPlaying = useInView(() => list.current?.getNativeScrollRef(), mayPlay) && !isHeld;
  useEffect(() => {
    if (!isPlaying) return;
    const { goToNext } = createController(list, page, place, { pageCount, pageWidth });
    // Again and again: whatever moves the screen may break off a turn.
    const timer = setInterval(
      () => goToNext({ animated: autoplayTimeoutDuration > SLIDE_MS }),
      autoplayTimeoutDuration,
    );
    return () => clearInterval(timer);
  }, [autoplayTimeoutDuration, isPlaying, list, page, pageCount, pageWidth]);

  const getController = () => createController(list, getPage(), place, pages);
  // The pages must not turn while a finger holds the list.
  const hold = () => setHeld(Boolean(autoplay));
  const letGo = () => setHeld(false);
  return {
    page,
    /** Touch handlers for the list, which a finger may hold without moving it. */
    touches: { onTouchCancel: letGo, onTouchEnd: letGo, onTouchStart: hold },
    followScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { contentOffset, contentSize } = nativeEvent;
      place.current = contentOffset.x;
      // The list may still be drawing the rest of the row.
      const contentWidth = Math.max(contentSize.width, pages.rowWidth);
      const next = getPageAt(contentOffset.x, contentWidth, pages);
      if (pageWidth === 0 || next === getPage()) return;
      onSlideChange?.({ currentIndex: getPage(), nextIndex: next });
      setPage(next);
    },
    beginDrag: (x: number) => {
      drag.current = { x, page: getPage() };
      hold();
    },
    endDrag: ({ x, velocity }: DragEnd) => {
      letGo();
      if (!drag.current || velocity === undefined) return;
      const { x: start, page: from } = drag.current;
      // The content moves in the opposite direction to the scroll position.
      const way = { distance: x - start, velocity: -velocity, from, to: getPage() };
      const before = getPageBefore(from, start, pageWidth);
      getController().goTo(getPageAfterDrag({ ...way, before, staysAtEnd }, pageCount));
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
