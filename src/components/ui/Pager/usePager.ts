import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useSidewaysSwipe } from '@/components/ui/SwipedPages/useSidewaysSwipe';
import { createPagerMotion } from './createPagerMotion';

type Ring = {
  length: number;
  /** The first visible page. */
  first?: number;
  /** The width of a page, in layout points. */
  width: number;
  /** True while other pages are about to replace these. The index is then 0 already. */
  isLeaving?: boolean;
};

/**
 * Turns the pages of a `Pager`: by finger, with `swipe` for a `GestureDetector` around it, and by its `handle`. `index` is the
 * visible page, and `progress` moves the marks.
 */
export function usePager({ first = 0, isLeaving = false, length, width }: Ring) {
  const [{ finger, follow, handle, position }] = useState(() => createPagerMotion(first));
  const [progress] = useState(() => new Animated.Value(first));
  const [index, setIndex] = useState(first);
  const { hold, move, release } = finger;
  const heldAt = useSharedValue(0);
  const swipe = useSidewaysSwipe()
    .onStart(() => {
      'worklet';
      heldAt.set(Date.now());
      scheduleOnRN(hold);
    })
    .onUpdate(({ translationX }) => {
      'worklet';
      scheduleOnRN(move, translationX);
    })
    .onEnd(({ translationX }, isSwipe) => {
      'worklet';
      const speed = translationX / (Date.now() - heldAt.get());
      scheduleOnRN(release, translationX, isSwipe ? speed : 0);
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
