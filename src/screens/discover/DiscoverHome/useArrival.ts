import { startTransition, useEffect, useState } from 'react';
import { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/**
 * Whether a page is to be drawn: once it was chosen by name, or has come to rest after a swipe. Drawing it sooner would
 * hold up the finger that turns the pages.
 */
export function useArrival(place: number, position: SharedValue<number>, isChosen: boolean): boolean {
  const [hasArrived, setArrived] = useState(isChosen);
  // Drawn bit by bit, so that the pages can move meanwhile.
  const [arrive] = useState(() => () => startTransition(() => setArrived(true)));
  useEffect(() => {
    const isSwiped = !Number.isInteger(position.get());
    if (isChosen && !isSwiped) arrive();
  }, [arrive, isChosen, position]);
  useAnimatedReaction(
    () => position.get() === place,
    (isThere) => {
      if (isThere) scheduleOnRN(arrive);
    },
  );
  return hasArrived;
}
