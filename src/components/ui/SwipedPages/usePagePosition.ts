import { useEffect, useEffectEvent, useRef } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';

export const TURN_MS = 250;

/** Returns the position of swiped pages, counted from the first: a fraction while they move. */
export const usePagePosition = (index: number) => useTurningPages(index).position;

/**
 * Returns the position of swiped pages, and `turnTo` for a press on a page's name. It turns the pages at once, before
 * the press's other changes have rendered.
 */
export function useTurningPages(index: number) {
  const position = useSharedValue(index);
  const target = useRef(index);
  const turnTo = (page: number) => {
    if (target.current === page) return;
    target.current = page;
    position.set(withTiming(page, { duration: TURN_MS }));
  };
  const follow = useEffectEvent(turnTo);
  useEffect(() => follow(index), [index]);
  return { position, turnTo };
}
