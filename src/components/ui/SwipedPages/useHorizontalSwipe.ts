import { blockAccidentalPresses } from '@platform/controls/pressGuard';
import { Gesture } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** The distance after which Android's pages capture a touch, and scroll. */
const SLOP = 8;
/** A distance at which Android's lists, too, have surely captured a touch. */
const LIST_SLOP = 12;

/**
 * Recognizes horizontal swipes; vertical ones scroll the parent. On Android the first view that captures a touch keeps
 * it, so this is decided on the UI thread, as early as scroll views do. With `hasHorizontalLists`, horizontal lists
 * inside the view take precedence. Callbacks of the gesture must be worklets.
 */
export function useHorizontalSwipe({ hasHorizontalLists = false } = {}) {
  /** Where the touch started, until it is recognized. */
  const start = useSharedValue<{ x: number; y: number } | undefined>(undefined);
  const shouldDeferToLists = useSharedValue(false);
  return Gesture.Pan()
    .manualActivation(true)
    .maxPointers(1)
    .onTouchesDown(({ allTouches: [finger] }) => {
      start.set(finger && { x: finger.absoluteX, y: finger.absoluteY });
      shouldDeferToLists.set(hasHorizontalLists);
    })
    .onTouchesMove(({ allTouches: [finger] }, state) => {
      const from = start.get();
      if (!finger || !from) return;
      const horizontal = Math.abs(finger.absoluteX - from.x);
      const vertical = Math.abs(finger.absoluteY - from.y);
      if (Math.max(horizontal, vertical) < (hasHorizontalLists ? LIST_SLOP : SLOP)) return;
      if (shouldDeferToLists.get()) {
        // Android reports each movement to gestures before it reports it to lists.
        shouldDeferToLists.set(false);
        return;
      }
      start.set(undefined);
      if (horizontal <= vertical) return state.fail();
      state.activate();
      // With a mouse, the release would press what is under it.
      scheduleOnRN(blockAccidentalPresses);
    });
}
