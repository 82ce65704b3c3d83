import { startTransition, useEffect, useState } from 'react';
import { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/**
 * Whether a page is to be drawn: once it was chosen by name, or has come to rest after a swipe. Drawing it sooner would
 * hold up the finger that turns the pages.
 */
export function useArrival(place: number, position: SharedValue<number>, isChosen: boolean): boolean {
  const [hasArrived, setArrived] = useState(isChosen);
  useEffect(() => {
    const isSwiped = !Number.isInteger(position.get());
    // Bit by bit, so that the pages go on moving meanwhile.
    if (isChosen && !isSwiped) startTransition(() => setArrived(true));
  }, [isChosen, position]);
  useAnimatedReaction(
    () => position.get() === place,
    (isThere) => {
      if (isThere) scheduleOnRN(setArrived, true);
    },
  );
  return hasArrived;
}
