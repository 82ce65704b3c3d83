import { type PropsWithChildren, useState } from 'react';
import { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

type Props = PropsWithChildren<{
  isShown: boolean;
  /** Its place among the pages, and where these are. */
  place: number;
  position: SharedValue<number>;
}>;

/** A page that is drawn as soon as its edge comes into sight, and then stays. */
export function LatePage({ children, isShown, place, position }: Props) {
  const [isSeen, setSeen] = useState(isShown);
  useAnimatedReaction(
    () => Math.abs(position.get() - place) < 1,
    (isInSight) => {
      if (isInSight) scheduleOnRN(setSeen, true);
    },
  );
  return (isSeen || isShown) && children;
}
