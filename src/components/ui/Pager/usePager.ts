import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { createPagerMotion } from './createPagerMotion';

type Ring = {
  length: number;
  /** The page that is on show at the beginning. */
  first?: number;
  /** Of a page, in layout points. */
  width: number;
  /** Other pages are about to take their place: until then it counts as standing at the first. */
  isLeaving?: boolean;
};

/**
 * Turns the pages of a `Pager`, by finger (`panHandlers`, on a view around it) and through its `handle`, and tells where
 * they are: `index` is the page on show, and `progress` moves its marks.
 */
export function usePager({ first = 0, isLeaving = false, length, width }: Ring) {
  const [{ follow, handle, panHandlers, position }] = useState(() => createPagerMotion(first));
  const [progress] = useState(() => new Animated.Value(first));
  const [index, setIndex] = useState(first);
  useEffect(() => {
    const onProgress = (reported: number) => {
      const reached = isLeaving ? 0 : reported;
      progress.setValue(reached);
      setIndex(Math.round(reached) % length);
    };
    follow({ length, onProgress, width });
  }, [follow, isLeaving, length, progress, width]);
  return { handle, index, panHandlers, position, progress };
}
