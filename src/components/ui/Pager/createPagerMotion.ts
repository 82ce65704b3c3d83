import { Animated, Easing } from 'react-native';

/** Turns a carousel's pages from outside. */
export type CarouselHandle = { next: () => void; prev: () => void; scrollTo: (index: number) => void };

type Ring = {
  length: number;
  /** The width of a page, in layout points. */
  width: number;
  /** Called at each step of a movement. Values between the last page and `length` lead to the first. */
  onProgress: (progress: number) => void;
};

const TURN_MS = 320;
/** The minimum speed of a swipe that turns the page, in points per second. */
const FLICK = 300;

/** Moves the pages of a ring, by finger and by animation. */
export function createPagerMotion(first = 0) {
  // The position isn't limited to one round; `toRing` returns the page.
  const position = new Animated.Value(first);
  let ring: Ring = { length: 1, width: 1, onProgress: () => {} };
  let place = first;
  let target = first;
  let origin = 0;
  const toRing = (value: number) => ((value % ring.length) + ring.length) % ring.length;

  position.addListener(({ value }) => {
    place = value;
    ring.onProgress(toRing(value));
  });

  const jumpTo = (page: number) => {
    target = toRing(page);
    position.setValue(target);
  };
  const turnTo = (page: number) => {
    target = page;
    Animated.timing(position, {
      duration: TURN_MS,
      easing: Easing.out(Easing.cubic),
      toValue: page,
      useNativeDriver: true,
    }).start(({ finished }) => finished && jumpTo(page));
  };
  /** Returns the position for a finger's distance: at most one page further. */
  const pull = (distance: number) => origin - Math.max(-1, Math.min(distance / ring.width, 1));

  /** Moves the pages with a finger. */
  const finger = {
    hold: () => {
      origin = place;
      position.stopAnimation((value) => {
        origin = value;
      });
    },
    move: (distance: number) => position.setValue(pull(distance)),
    release: (distance: number, speed: number) => {
      const reached = pull(distance);
      if (Math.abs(speed) < FLICK) turnTo(Math.round(reached));
      else turnTo(speed < 0 ? Math.ceil(reached) : Math.floor(reached));
    },
  };

  const handle: CarouselHandle = {
    next: () => turnTo(target + 1),
    prev: () => turnTo(target - 1),
    scrollTo: jumpTo,
  };
  return {
    finger,
    handle,
    position,
    follow: (given: Ring): void => {
      ring = given;
      // The visible page may have been removed.
      if (ring.length > 0 && target >= ring.length) jumpTo(target);
    },
  };
}
