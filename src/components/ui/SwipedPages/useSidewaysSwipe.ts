import { noteMove } from '@platform/controls/pressGuard';
import { Gesture } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** The distance after which Android's pages take a finger, and scroll. */
const SLOP = 8;
/** A distance at which Android's lists, too, have surely taken a finger that they want. */
const LIST_SLOP = 12;

/**
 * Recognises a swipe that begins more sideways than upright. Any other scrolls the page around it. On a phone the first of
 * both to take the finger keeps it, so this decides as early as a page does, and doesn't wait for the script. With
 * `hasLists`, the rows in the swiped view come first. What is added to the gesture must be a worklet, too.
 */
export function useSidewaysSwipe({ hasLists = false } = {}) {
  /** Where the finger came down, until it is decided what it moves. */
  const start = useSharedValue<{ x: number; y: number } | undefined>(undefined);
  const isLeftToLists = useSharedValue(false);
  return Gesture.Pan()
    .manualActivation(true)
    .maxPointers(1)
    .onTouchesDown(({ allTouches: [finger] }) => {
      start.set(finger && { x: finger.absoluteX, y: finger.absoluteY });
      isLeftToLists.set(hasLists);
    })
    .onTouchesMove(({ allTouches: [finger] }, state) => {
      const from = start.get();
      if (!finger || !from) return;
      const across = Math.abs(finger.absoluteX - from.x);
      const along = Math.abs(finger.absoluteY - from.y);
      if (Math.max(across, along) < (hasLists ? LIST_SLOP : SLOP)) return;
      if (isLeftToLists.get()) {
        // Android tells gestures of each movement before it tells the lists.
        isLeftToLists.set(false);
        return;
      }
      start.set(undefined);
      if (across <= along) return state.fail();
      state.activate();
      // With a mouse, letting go would press what lies there.
      scheduleOnRN(noteMove);
    });
}
