import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useSidewaysSwipe } from '@/components/ui/SwipedPages/useSidewaysSwipe';
import { createPagerMotion } from './createPagerMotion';

type Ring = {
  length: number;
  /** The initial page. */
  first?: number;
  /** The width of a page, in layout points. */
  width: number;
  /** Whether other pages are about to replace these. The index is then already 0. */
  isLeaving?: boolean;
};

/**
 * Turns the pages of a `Pager`: by finger, with `swipe` for a `GestureDetector` around it, and by its `handle`. `index`
 * is the visible page, and `progress` moves the marks.
 */
export function usePager({ first = 0, isLeaving = false, length, width }: Ring) {
  const [{ finger, follow, handle, position }] = useState(() => createPagerMotion(first));
  const [progress] = useState(() => new Animated.Value(first));
  const [index, setIndex] = useState(first);
  const { hold, move, release } = finger;
  /** Where and when the touch started. The pages follow it only from the point where it counts as a swipe. */
  const down = useSharedValue({ at: 0, x: 0 });
  const swipe = useSidewaysSwipe()
    .onBegin(({ absoluteX }) => {
      'worklet';
      down.set({ at: Date.now(), x: absoluteX });
    })
    .onStart(() => {
      'worklet';
      scheduleOnRN(hold);
    })
    .onUpdate(({ translationX }) => {
      'worklet';
      scheduleOnRN(move, translationX);
    })
    .onEnd(({ absoluteX, velocityX }, isSwipe) => {
      'worklet';
      const { at, x } = down.get();
      const way = absoluteX - x;
      // A busy browser reports a swipe as a few moves, without a speed.
      const speed = velocityX || (1000 * way) / (Date.now() - at);
      scheduleOnRN(release, way, isSwipe ? speed : 0);
    });
  useEffect(() => {
    const onProgress = (reported: number) => {
      const reached = isLeaving ? 0 : reported;
      progress.setValue(reached);
      setIndex(Math.round(reached) % length);
    };
    follow({ length, onProgress, width });
  }, [follow, isLeaving, length, progress, width]);
  return { handle, index, position, progress, swipe };
}
