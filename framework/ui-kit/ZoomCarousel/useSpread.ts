import { useRef } from 'react';
import { type Finger, measureFingers } from './fingers';

/** By how much two fingers move apart before they mean it. */
const SPREAD = 5;

type Touch = { nativeEvent: { changedTouches: Finger[] } };

const movesTwoFingers = ({ nativeEvent }: Touch) => nativeEvent.changedTouches.length > 1;

/** For a view on which two fingers are spread. A single one is left to what is inside. */
export function useSpread(onSpread: () => void) {
  /** How far apart the fingers were at first; once they have spread, nothing more comes of them. */
  const first = useRef<number | 'spent'>(undefined);
  return {
    onStartShouldSetResponder: movesTwoFingers,
    onMoveShouldSetResponder: movesTwoFingers,
    onResponderGrant: () => {
      first.current = undefined;
      // Lists inside must not scroll with these fingers.
      return true;
    },
    onResponderMove: (event: Touch) => {
      if (!movesTwoFingers(event) || first.current === 'spent') return;
      const { apart } = measureFingers(event.nativeEvent.changedTouches);
      if (first.current === undefined) first.current = apart;
      if (apart - first.current <= SPREAD) return;
      first.current = 'spent';
      onSpread();
    },
    onResponderTerminationRequest: () => false,
  };
}
