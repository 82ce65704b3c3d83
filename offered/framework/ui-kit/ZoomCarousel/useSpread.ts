import { useRef } from 'react';
import { type Finger, measureFingers } from './fingers';

/** Two fingers that move apart by more points than this count as a spread. */
const MIN_SPREAD = 5;

type Touch = { nativeEvent: { changedTouches: Finger[] } };

const movesTwoFingers = ({ nativeEvent }: Touch) => nativeEvent.changedTouches.length > 1;

/** Returns touch handlers for a view that detects a two-finger spread. A single finger is left to the child views. */
export function useSpread(onSpread: () => void) {
  /** The initial distance between the fingers. After a spread, the rest of the gesture is ignored. */
  const initialDistance = useRef<number | 'detected'>(undefined);
  return {
    onStartShouldSetResponder: movesTwoFingers,
    onMoveShouldSetResponder: movesTwoFingers,
    onResponderGrant: () => {
      initialDistance.current = undefined;
      // Lists inside must not scroll with these fingers.
      return true;
    },
    onResponderMove: (event: Touch) => {
      if (!movesTwoFingers(event) || initialDistance.current === 'detected') return;
      const { distance } = measureFingers(event.nativeEvent.changedTouches);
      if (initialDistance.current === undefined) initialDistance.current = distance;
      if (distance - initialDistance.current <= MIN_SPREAD) return;
      initialDistance.current = 'detected';
      onSpread();
    },
    onResponderTerminationRequest: () => false,
  };
}
