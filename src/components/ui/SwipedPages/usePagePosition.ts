import { useEffect } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';

/** The duration of the animation to the next page. */
export const TURN_MS = 250;

/** The position of swiped pages, counted from the first: a fraction while they move. */
export function usePagePosition(index: number) {
  const position = useSharedValue(index);
  useEffect(() => {
    position.set(withTiming(index, { duration: TURN_MS }));
  }, [index, position]);
  return position;
}
