import { Animated, Easing } from 'react-native';

/** The imperative handle of a carousel, which changes its page. */
export type CarouselHandle = { next: () => void; prev: () => void; scrollTo: (index: number) => void };

type PagerConfig = {
  length: number;
  /** The width of a page, in layout points. */
  width: number;
  /**
   * Called in each frame of an animation. Values between the last page and `length` are on the way to the first page.
   */
  onProgress: (progress: number) => void;
};

const ANIMATION_MS = 320;
/** The minimum speed of a swipe that changes the page, in points per second. */
const MIN_SWIPE_SPEED = 300;

/** Moves looped pages by dragging and by animation. */
export function createPagerMotion(first = 0) {
  // The position isn't limited to the number of pages; `wrapPosition` returns the page.
  const position = new Animated.Value(first);
  let config: PagerConfig = { length: 1, width: 1, onProgress: () => {} };
  let currentPosition = first;
  let target = first;
  let dragStart = 0;
  const wrapPosition = (value: number) => ((value % config.length) + config.length) % config.length;

  position.addListener(({ value }) => {
    currentPosition = value;
    config.onProgress(wrapPosition(value));
  });

  const jumpTo = (page: number) => {
    target = wrapPosition(page);
    position.setValue(target);
  };
  const animateTo = (page: number) => {
    target = page;
    Animated.timing(position, {
      duration: ANIMATION_MS,
      easing: Easing.out(Easing.cubic),
      toValue: page,
      useNativeDriver: true,
    }).start(({ finished }) => finished && jumpTo(page));
  };
  /** Returns the position for a drag distance, limited to one page. */
  const getDragPosition = (distance: number) =>
    dragStart - Math.max(-1, Math.min(distance / config.width, 1));

  const dragHandlers = {
    startDrag: () => {
      dragStart = currentPosition;
      position.stopAnimation((value) => {
        dragStart = value;
      });
    },
    updateDrag: (distance: number) => position.setValue(getDragPosition(distance)),
    endDrag: (distance: number, speed: number) => {
      const endPosition = getDragPosition(distance);
      if (Math.abs(speed) < MIN_SWIPE_SPEED) animateTo(Math.round(endPosition));
      else animateTo(speed < 0 ? Math.ceil(endPosition) : Math.floor(endPosition));
    },
  };

  const handle: CarouselHandle = {
    next: () => animateTo(target + 1),
    prev: () => animateTo(target - 1),
    scrollTo: jumpTo,
  };
  return {
    dragHandlers,
    handle,
    position,
    configure: (newConfig: PagerConfig): void => {
      config = newConfig;
      // The visible page may have been removed.
      if (config.length > 0 && target >= config.length) jumpTo(target);
    },
  };
}
