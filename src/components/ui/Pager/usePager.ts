import { useState } from 'react';
import { useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { wrapPosition } from './loop';

/** The state of a `Pager`, or of several that turn together. `index` is the visible page. */
export function usePager(length: number, first = 0) {
  const position = useSharedValue(first);
  const [index, setIndex] = useState(first);
  useAnimatedReaction(
    () => wrapPosition(Math.round(position.get()), length),
    (page, previous) => {
      if (page !== previous) scheduleOnRN(setIndex, page);
    },
  );
  return { index, position };
}
