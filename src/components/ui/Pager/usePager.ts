import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useHorizontalSwipe } from '@/components/ui/SwipedPages/useHorizontalSwipe';
import { createPagerMotion } from './createPagerMotion';

type PagerOptions = {
  length: number;
  /** The initial page. */
  first?: number;
  /** The width of a page, in layout points. */
  width: number;
  /** Whether new pages have replaced the others, and the first isn't visible yet. `index` then only changes to 0. */
  isReplaced?: boolean;
};

/**
 * Controls a `Pager`. Pass `swipe` to a `GestureDetector` around it, and use `handle` to change the page. `index` is
 * the visible page, and `progress` animates the `Pagination`.
 */
export function usePager({ first = 0, isReplaced = false, length, width }: PagerOptions) {
  const [{ dragHandlers, configure, handle, position }] = useState(() => createPagerMotion(first));
  const [progress] = useState(() => new Animated.Value(first));
  const [index, setIndex] = useState(first);
  const { startDrag, updateDrag, endDrag } = dragHandlers;
  /** Where and when the touch started. The pages only move once it is recognized as a swipe. */
  const touchStart = useSharedValue({ at: 0, x: 0 });
  const swipe = useHorizontalSwipe()
    .onBegin(({ absoluteX }) => {
      'worklet';
      touchStart.set({ at: Date.now(), x: absoluteX });
    })
    .onStart(() => {
      'worklet';
      scheduleOnRN(startDrag);
    })
    .onUpdate(({ translationX }) => {
      'worklet';
      scheduleOnRN(updateDrag, translationX);
    })
    .onEnd(({ absoluteX, velocityX }, isSwipe) => {
      'worklet';
      const { at, x } = touchStart.get();
      const distance = absoluteX - x;
      // A busy browser reports a swipe as a few moves, without a speed.
      const speed = velocityX || (1000 * distance) / (Date.now() - at);
      scheduleOnRN(endDrag, distance, isSwipe ? speed : 0);
    });
  useEffect(() => {
    const onProgress = (pagerProgress: number) => {
      const newProgress = isReplaced ? 0 : pagerProgress;
      progress.setValue(newProgress);
      setIndex(Math.round(newProgress) % length);
    };
    configure({ length, onProgress, width });
  }, [configure, isReplaced, length, progress, width]);
  return { handle, index, position, progress, swipe };
}
