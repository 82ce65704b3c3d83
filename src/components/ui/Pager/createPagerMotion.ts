import { Animated, Easing, PanResponder } from 'react-native';

/** Turns a carousel's pages from outside. */
export type CarouselHandle = { next: () => void; prev: () => void; scrollTo: (index: number) => void };

type Ring = {
  length: number;
  /** The width of a page, in layout points. */
  width: number;
  /** Called at each step of a movement. Between the last page and `length`, the pages go round to the first. */
  onProgress: (progress: number) => void;
};

const TURN_MS = 320;
/**
 * How far a finger moves sideways before the pages follow. Until then the screen may scroll, and buttons can be
 * pressed.
 */
const REACH = 20;
/** The speed from which a swipe turns the page, in points per millisecond. */
const FLICK = 0.3;

/** Moves the pages of a ring, by finger and by animation. */
export function createPagerMotion(first = 0) {
  // The position counts on through any number of rounds; `toRing` gives the page.
  const position = new Animated.Value(first);
  let ring: Ring = { length: 1, width: 1, onProgress: () => {} };
  let place = first;
  let target = first;
  let held = 0;
  /**
   * The distance of the finger before the pages began to follow. It counts for the swipe, but the pages don't jump by
   * it.
   */
  let lead = 0;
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
  const settle = () => turnTo(Math.round(place));
  /** The position for a finger's distance: at most one page further. */
  const pull = (distance: number) => held - Math.max(-1, Math.min(distance / ring.width, 1));

  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponderCapture: (_event, { dx, dy, numberActiveTouches }) => {
      lead = dx;
      // Two fingers enlarge the picture on a page instead.
      return numberActiveTouches < 2 && Math.abs(dx) > REACH && Math.abs(dx) > Math.abs(dy);
    },
    onPanResponderGrant: () => {
      held = place;
      position.stopAnimation((value) => {
        held = value;
      });
    },
    onPanResponderMove: (_event, { dx }) => position.setValue(pull(dx)),
    // A slow phone may report a whole swipe as one move.
    onPanResponderRelease: (_event, { dx, vx }) => {
      const reached = pull(lead + dx);
      if (Math.abs(vx) < FLICK) turnTo(Math.round(reached));
      else turnTo(vx < 0 ? Math.ceil(reached) : Math.floor(reached));
    },
    onPanResponderTerminate: settle,
    onPanResponderTerminationRequest: () => false,
  });

  const handle: CarouselHandle = {
    next: () => turnTo(target + 1),
    prev: () => turnTo(target - 1),
    scrollTo: jumpTo,
  };
  return {
    handle,
    panHandlers,
    position,
    follow: (given: Ring): void => {
      ring = given;
      // The visible page may have been removed.
      if (ring.length > 0 && target >= ring.length) jumpTo(target);
    },
  };
}
