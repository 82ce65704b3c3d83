import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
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
 * Turns the pages of a `Pager`: by finger, with `panHandlers` on a view around it, and by its `handle`. `index` is the
 * visible page, and `progress` moves the marks.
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
