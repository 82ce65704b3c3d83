import { blockAccidentalPresses } from '@platform/controls/pressGuard';
import { Gesture } from 'react-native-gesture-handler';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** The distance after which Android's pages capture a touch, and scroll. */
const SLOP = 8;
/** A distance at which Android's lists, too, have surely captured a touch. */
const LIST_SLOP = 12;
/** The minimum speed of a swipe that turns the page, in points per second. */
const MIN_SPEED = 300;

type Options = {
  /** The position of the pages, counted from the first: a fraction while they move. */
  position: SharedValue<number>;
  /** The width of a page. */
  width: number;
  /** The index of the last page. By default, the pages are endless in both directions. */
  last?: number;
  /** Gives precedence to horizontal lists inside the pages. */
  hasHorizontalLists?: boolean;
  /** Moves the pages when the finger lifts. Must be a worklet. */
  turnTo: (page: number) => void;
};

/**
 * Moves pages with a horizontal swipe; vertical ones scroll the parent. On Android the first view that captures a touch
 * keeps it, so this is decided on the UI thread, as early as scroll views do. `startPosition` is where the swipe
 * started, and undefined while no finger moves the pages.
 */
export function usePageSwipe({ hasHorizontalLists = false, last, position, turnTo, width }: Options) {
  /** The first touch, until it is recognized. */
  const touch = useSharedValue<{ x: number; y: number } | undefined>(undefined);
  const shouldDeferToLists = useSharedValue(false);
  const beginX = useSharedValue(0);
  const startPosition = useSharedValue<number | undefined>(undefined);

  /** Returns the position after a finger has moved the pages, by one page at most. */
  const getPosition = (from: number, distance: number): number => {
    'worklet';
    const next = from - Math.max(-1, Math.min(distance / width, 1));
    return last === undefined ? next : Math.max(0, Math.min(next, last));
  };

  const swipe = Gesture.Pan()
    .manualActivation(true)
    .maxPointers(1)
    .onBegin(({ absoluteX }) => {
      beginX.set(absoluteX);
    })
    .onTouchesDown(({ allTouches: [finger] }) => {
      touch.set(finger && { x: finger.absoluteX, y: finger.absoluteY });
      shouldDeferToLists.set(hasHorizontalLists);
    })
    .onTouchesMove(({ allTouches: [finger] }, state) => {
      const from = touch.get();
      if (!finger || !from) return;
      const horizontal = Math.abs(finger.absoluteX - from.x);
      const vertical = Math.abs(finger.absoluteY - from.y);
      if (Math.max(horizontal, vertical) < (hasHorizontalLists ? LIST_SLOP : SLOP)) return;
      if (shouldDeferToLists.get()) {
        // Android reports each movement to gestures before it reports it to lists.
        shouldDeferToLists.set(false);
        return;
      }
      touch.set(undefined);
      if (horizontal <= vertical) return state.fail();
      state.activate();
      // With a mouse, the release would press what is under it.
      scheduleOnRN(blockAccidentalPresses);
    })
    .onStart(() => {
      startPosition.set(position.get());
    })
    .onUpdate(({ translationX }) => {
      position.set(getPosition(startPosition.get() ?? position.get(), translationX));
    })
    .onFinalize(({ absoluteX, velocityX }, isSwipe) => {
      const from = startPosition.get();
      if (from === undefined) return;
      startPosition.set(undefined);
      // A busy browser reports a swipe as a single move, which `translationX` does not include.
      const end = getPosition(from, absoluteX - beginX.get());
      if (!isSwipe || Math.abs(velocityX) < MIN_SPEED) turnTo(Math.round(end));
      else turnTo(velocityX < 0 ? Math.ceil(end) : Math.floor(end));
    });
  return { startPosition, swipe };
}
