import { useEffect } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';

const TURN_MS = 250;

/** Where swiped pages are, in pages from the first: between two while they move. */
export function usePagePosition(index: number) {
  const position = useSharedValue(index);
  useEffect(() => {
    position.set(withTiming(index, { duration: TURN_MS }));
  }, [index, position]);
  return position;
}
