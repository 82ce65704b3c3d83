import type { HorizontalListProps } from '@platform/controls/horizontalList.types';
import { useScreenReader } from '@platform/device/screenReader';
import {
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import type { FlatList } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { useInView } from '../state/useInView';
import { useLatestState } from '../state/useLatestState';
import { getPageAfterDrag, getPageAt, getPageBefore, type Pages } from './pages';

type ScrollOptions = { animated?: boolean };

/** Changes a carousel's pages from outside. */
export type CarouselController = { goTo: (page: number, options?: ScrollOptions) => void };

export type PagingProps = {
  /**
   * Changes the pages automatically until an arrow is pressed. Disabled with reduced motion, and for screen readers,
   * whose focus would move along.
   */
  autoplay?: boolean;
  autoplayTimeoutDuration?: number;
  carouselController?: Ref<CarouselController>;
  /** Called when the list scrolls to another page. */
  onSlideChange?: (change: { currentIndex: number; nextIndex: number }) => void;
};

type Options = PagingProps & {
  firstPage?: number;
  /** Lets the list stop between pages. */
  hasFreeScroll?: boolean;
  /** Called with the list's position whenever it changes. */
  onScroll?: (x: number) => void;
  /** Called with the page at which the list has stopped, once no finger drags it. */
  onRest?: (page: number) => void;
  /** Prevents a drag on the last page from wrapping around to the first. */
  staysAtEnd?: boolean;
};

const AUTOPLAY_MS = 5000;
/** With a shorter interval than this, autoplay jumps instead of sliding. */
const SLIDE_MS = 300;
const REST_MS = 150;

/**
 * Returns the props of a `HorizontalList` that stops at pages, and its current page, which changes only when the list
 * scrolls.
 */
export function usePagedList<T>(
  pages: Pages,
  {
    autoplay = false,
    autoplayTimeoutDuration = AUTOPLAY_MS,
    carouselController,
    firstPage = 0,
    hasFreeScroll = false,
    onRest,
    onScroll,
    onSlideChange,
    staysAtEnd,
  }: Options,
) {
  const { itemWidth, pageCount, pageWidth } = pages;
  const list = useRef<FlatList<T>>(null);
  const scrollX = useRef(firstPage * pageWidth);
  const drag = useRef<{ x: number; page: number } | undefined>(undefined);
  // The scroll handler reads the current page, but the list must not re-render for every page.
  const { change: setPage, getLatest: getPage, setState, state: page } = useLatestState(firstPage);
  const [isStopped, setStopped] = useState(false);
  const [isTouched, setTouched] = useState(false);

  const lastPage = Math.max(0, pageCount - 1);
  if (page > lastPage) setState(lastPage);

  const goTo = (next: number, { animated = true }: ScrollOptions = {}) =>
    list.current?.scrollToOffset({ animated, offset: next * pageWidth });
  useImperativeHandle(carouselController, () => ({ goTo }));
  /** Wraps around from the last page to the first. */
  const goToNext = (options?: ScrollOptions) => goTo(getPage() < pageCount - 1 ? getPage() + 1 : 0, options);
  const jumpTo = (next: number) => {
    goTo(next, { animated: false });
    onScroll?.(next * pageWidth);
  };

  // Sets the position before paint: in a window of another width, the current page starts at another one.
  const restorePosition = useEffectEvent(() => {
    if (page > 0) jumpTo(page);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: it determines the positions of the pages.
  useLayoutEffect(() => restorePosition(), [pageWidth]);

  const hasScreenReader = useScreenReader();
  const isAutoplayDisabled = useReducedMotion() || hasScreenReader || isStopped;
  const mayPlay = autoplay && !isAutoplayDisabled && pageCount > 1 && pageWidth > 0;
  const isPlaying = useInView(() => list.current?.getNativeScrollRef(), mayPlay) && !isTouched;
  const play = useEffectEvent(() => goToNext({ animated: autoplayTimeoutDuration > SLIDE_MS }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: every page is visible for the whole duration.
  useEffect(() => {
    if (!isPlaying) return;
    // An interval, because anything that moves the screen may interrupt a page change.
    const timer = setInterval(() => play(), autoplayTimeoutDuration);
    return () => clearInterval(timer);
  }, [autoplayTimeoutDuration, isPlaying, page, pageCount, pageWidth]);

  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(restTimer.current), []);
  const waitForRest = () => {
    clearTimeout(restTimer.current);
    if (!onRest || drag.current) return;
    restTimer.current = setTimeout(() => onRest(Math.round(scrollX.current / pageWidth)), REST_MS);
  };

  // Pauses autoplay while a finger touches the list, on which it may rest without dragging.
  const pauseAutoplay = () => setTouched(autoplay);
  const resumeAutoplay = () => setTouched(false);
  const listProps = {
    decelerationRate: hasFreeScroll ? 'normal' : 0,
    getItemLayout: (_, index) => ({ index, length: itemWidth, offset: itemWidth * index }),
    onDragEnd({ velocity, x }) {
      const start = drag.current;
      drag.current = undefined;
      resumeAutoplay();
      waitForRest();
      if (!start || hasFreeScroll || velocity === undefined) return;
      // The content moves in the opposite direction to the scroll position.
      const dragResult = { distance: x - start.x, velocity: -velocity, from: start.page, to: getPage() };
      const previousPage = getPageBefore(start.page, start.x, pageWidth);
      goTo(getPageAfterDrag({ ...dragResult, previousPage, staysAtEnd }, pageCount));
    },
    onDragStart(x) {
      clearTimeout(restTimer.current);
      drag.current = { x, page: getPage() };
      pauseAutoplay();
    },
    onScroll({ nativeEvent: { contentOffset, contentSize } }) {
      scrollX.current = contentOffset.x;
      onScroll?.(contentOffset.x);
      waitForRest();
      // The list may still be rendering the rest of the row.
      const contentWidth = Math.max(contentSize.width, pages.rowWidth);
      const next = getPageAt(contentOffset.x, contentWidth, pages);
      if (pageWidth === 0 || next === getPage()) return;
      onSlideChange?.({ currentIndex: getPage(), nextIndex: next });
      setPage(next);
    },
    onTouchCancel: resumeAutoplay,
    onTouchEnd: resumeAutoplay,
    onTouchStart: pauseAutoplay,
    ref: list,
    scrollEventThrottle: 16,
    showsHorizontalScrollIndicator: false,
    snapToInterval: hasFreeScroll ? undefined : pageWidth,
  } satisfies Partial<HorizontalListProps<T>>;

  return {
    jumpTo,
    listProps,
    page,
    pressNext: () => {
      setStopped(true);
      goToNext();
    },
    pressPrev: () => {
      setStopped(true);
      goTo(getPageBefore(getPage(), scrollX.current, pageWidth));
    },
  };
}
