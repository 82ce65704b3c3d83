import { noteMove } from '@platform/controls/pressGuard';
import { Gesture } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** The distance after which Android's pages capture a touch, and scroll. */
const SLOP = 8;
/** A distance at which Android's lists, too, have surely captured a touch. */
const LIST_SLOP = 12;

/**
 * Recognizes a swipe that starts more horizontally than vertically. Any other scrolls the page around it. On a phone
 * the first of both to capture the touch keeps it, so this decides as early as a page does, and doesn't wait for the
 * JavaScript thread. With `hasLists`, the rows in the swiped view come first. Callbacks that are added to the gesture
 * must be worklets, too.
 */
export function useSidewaysSwipe({ hasLists = false } = {}) {
  /** Where the touch started, until it is decided what it moves. */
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
        // Android reports each movement to gestures before it reports it to lists.
        isLeftToLists.set(false);
        return;
      }
      start.set(undefined);
      if (across <= along) return state.fail();
      state.activate();
      // With a mouse, the release would press what is under it.
      scheduleOnRN(noteMove);
    });
}
