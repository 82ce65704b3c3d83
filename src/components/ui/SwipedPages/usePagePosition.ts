import { useEffect } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';

/** The way to the next page, once the finger has let go or another one was chosen. */
export const TURN_MS = 250;

/** Where swiped pages are, in pages from the first: between two while they move. */
export function usePagePosition(index: number) {
  const position = useSharedValue(index);
  useEffect(() => {
    position.set(withTiming(index, { duration: TURN_MS }));
  }, [index, position]);
  return position;
}
