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
   * Changes the pages automatically until an arrow is pressed. Disabled with reduced motion, and for screen readers,
   * whose focus would move along.
   */
  autoplay?: boolean;
  autoplayTimeoutDuration?: number;
  /** Receives the functions that change the pages, again whenever they are updated. */
  carouselController?: (controller: CarouselController) => void;
  /** Called when the list scrolls to another page. */
  onSlideChange?: (change: { currentIndex: number; nextIndex: number }) => void;
};

type Options = PagingProps & {
  firstPage?: number;
  /** Prevents a drag on the last page from wrapping around to the first. */
  staysAtEnd?: boolean;
};

const AUTOPLAY_MS = 5000;
/** With a shorter interval than this, autoplay jumps instead of sliding. */
const SLIDE_MS = 300;

/** Manages a carousel's current page, which changes only when the list scrolls. */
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
  const scrollX = useRef(firstPage * pageWidth);
  const drag = useRef<{ x: number; page: number } | undefined>(undefined);
  // The scroll handler reads the current page, but the list must not re-render for every page.
  const { change: setPage, getLatest: getPage, setState, state: page } = useLatestState(firstPage);
  const [isStopped, setStopped] = useState(false);
  const [isTouched, setTouched] = useState(false);

  const lastPage = Math.max(0, pageCount - 1);
  if (page > lastPage) setState(lastPage);

  const passController = useEffectEvent((controller: CarouselController) => carouselController?.(controller));
  useEffect(() => {
    passController(createController(list, page, scrollX, { pageCount, pageWidth }));
  }, [list, page, pageCount, pageWidth]);

  const hasScreenReader = useScreenReader();
  const isAutoplayDisabled = useReducedMotion() || hasScreenReader;
  const mayPlay = Boolean(autoplay) && !isAutoplayDisabled && !isStopped && pageCount > 1 && pageWidth > 0;
  const isPlaying = useInView(() => list.current?.getNativeScrollRef(), mayPlay) && !isTouched;
  useEffect(() => {
    if (!isPlaying) return;
    const { goToNext } = createController(list, page, scrollX, { pageCount, pageWidth });
    // An interval, because anything that moves the screen may interrupt a page change.
    const timer = setInterval(
      () => goToNext({ animated: autoplayTimeoutDuration > SLIDE_MS }),
      autoplayTimeoutDuration,
    );
    return () => clearInterval(timer);
  }, [autoplayTimeoutDuration, isPlaying, list, page, pageCount, pageWidth]);

  const getController = () => createController(list, getPage(), scrollX, pages);
  // Pauses autoplay while a finger touches the list.
  const pauseAutoplay = () => setTouched(Boolean(autoplay));
  const resumeAutoplay = () => setTouched(false);
  return {
    page,
    /** Touch handlers for the list, because a finger may rest on it without dragging. */
    touches: { onTouchCancel: resumeAutoplay, onTouchEnd: resumeAutoplay, onTouchStart: pauseAutoplay },
    handleScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { contentOffset, contentSize } = nativeEvent;
      scrollX.current = contentOffset.x;
      // The list may still be rendering the rest of the row.
      const contentWidth = Math.max(contentSize.width, pages.rowWidth);
      const next = getPageAt(contentOffset.x, contentWidth, pages);
      if (pageWidth === 0 || next === getPage()) return;
      onSlideChange?.({ currentIndex: getPage(), nextIndex: next });
      setPage(next);
    },
    beginDrag: (x: number) => {
      drag.current = { x, page: getPage() };
      pauseAutoplay();
    },
    endDrag: ({ x, velocity }: DragEnd) => {
      resumeAutoplay();
      if (!drag.current || velocity === undefined) return;
      const { x: start, page: from } = drag.current;
      // The content moves in the opposite direction to the scroll position.
      const dragResult = { distance: x - start, velocity: -velocity, from, to: getPage() };
      const previousPage = getPageBefore(from, start, pageWidth);
      getController().goTo(getPageAfterDrag({ ...dragResult, previousPage, staysAtEnd }, pageCount));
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
