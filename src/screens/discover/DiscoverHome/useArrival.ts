import { useState } from 'react';
import { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** Whether the pages have ever come to rest at this one: drawing it sooner would hold up the finger that turns them. */
export function useArrival(place: number, position: SharedValue<number>, isShownFirst: boolean): boolean {
  const [hasArrived, setArrived] = useState(isShownFirst);
  useAnimatedReaction(
    () => position.get() === place,
    (isThere) => {
      if (isThere) scheduleOnRN(setArrived, true);
    },
  );
  return hasArrived;
}
