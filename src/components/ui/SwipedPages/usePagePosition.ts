import { useEffect, useEffectEvent, useRef } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';

export const PAGE_ANIMATION_MS = 250;

/** Returns the position of swiped pages, counted from the first: a fraction while they move. */
export const usePagePosition = (index: number) => usePageTransition(index).position;

/**
 * Returns the position of swiped pages, and `animateToPage` for tabs: it starts the animation before the new index has
 * rendered.
 */
export function usePageTransition(index: number) {
  const position = useSharedValue(index);
  const target = useRef(index);
  const animateToPage = (page: number) => {
    if (target.current === page) return;
    target.current = page;
    position.set(withTiming(page, { duration: PAGE_ANIMATION_MS }));
  };
  const follow = useEffectEvent(animateToPage);
  useEffect(() => follow(index), [index]);
  return { position, animateToPage };
}
