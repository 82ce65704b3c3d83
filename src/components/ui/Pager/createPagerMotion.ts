import { Animated, Easing, PanResponder } from 'react-native';

/** Turns the pages of a carousel from outside. */
export type CarouselHandle = { next: () => void; prev: () => void; scrollTo: (index: number) => void };

type Ring = {
  length: number;
  /** Of a page, in layout points. */
  width: number;
  /** Told at each step of a movement: between the last page and `length` on the way round to the first. */
  onProgress: (progress: number) => void;
};

const TURN_MS = 320;
/** How far a finger goes sideways before it moves the pages: until then the screen may scroll, and buttons work. */
const REACH = 20;
/** Points in a millisecond. */
const FLICK = 0.3;

/** Moves the pages of a ring, with the finger and by themselves. */
export function createPagerMotion(first = 0) {
  // Any number of rounds either way; pages take it by the ring's length.
  const position = new Animated.Value(first);
  let ring: Ring = { length: 1, width: 1, onProgress: () => {} };
  let place = first;
  let target = first;
  let held = 0;
  /** How far the finger had gone when it took hold: pages don't jump there, but the way counts. */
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
  /** Where a finger brings the pages: one further at most. */
  const pull = (distance: number) => held - Math.max(-1, Math.min(distance / ring.width, 1));

  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponderCapture: (_event, { dx, dy, numberActiveTouches }) => {
      lead = dx;
      // Two fingers enlarge what is on the page.
      return numberActiveTouches < 2 && Math.abs(dx) > REACH && Math.abs(dx) > Math.abs(dy);
    },
    onPanResponderGrant: () => {
      held = place;
      position.stopAnimation((value) => {
        held = value;
      });
    },
    onPanResponderMove: (_event, { dx }) => position.setValue(pull(dx)),
    // A slow phone may tell of a whole swipe in one move.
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
      // The page on show may have gone.
      if (ring.length > 0 && target >= ring.length) jumpTo(target);
    },
  };
}
