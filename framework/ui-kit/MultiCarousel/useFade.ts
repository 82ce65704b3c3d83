import { useEffect, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';

export type FadeProps<T> = {
  /** The item at the page's number has been replaced: whoever wants the carousel to fade in again starts that. */
  itemUpdated?: (before: T, now: T, page: number, startFade: () => void) => void;
  /** Asked in place of `itemUpdated`: true starts the fade. */
  itemsAreEqual?: (before: T, now: T) => boolean;
};

type Input<T> = FadeProps<T> & { items: readonly T[]; page: number; isMeasured: boolean };

/** The opacity of a carousel that fades in: at first, and where an item is replaced. */
export function useFade<T>({ isMeasured, itemsAreEqual, itemUpdated, items, page }: Input<T>) {
  const fades = Boolean(itemUpdated || itemsAreEqual);
  const [opacity] = useState(() => new Animated.Value(fades ? 0 : 1));
  const known = useRef(items);

  useEffect(() => {
    if (fades && isMeasured) fadeIn(opacity, Easing.in(Easing.cubic));
  }, [fades, isMeasured, opacity]);

  useEffect(() => {
    const before = known.current[page];
    const now = items[page];
    known.current = items;
    if (before === now || before === undefined || now === undefined) return;
    const startFade = () => {
      opacity.setValue(0);
      fadeIn(opacity);
    };
    if (!itemsAreEqual) itemUpdated?.(before, now, page, startFade);
    else if (itemsAreEqual(before, now)) startFade();
  }, [items, itemsAreEqual, itemUpdated, opacity, page]);

  return opacity;
}

const fadeIn = (opacity: Animated.Value, easing?: (value: number) => number) =>
  Animated.timing(opacity, { easing, toValue: 1, useNativeDriver: true }).start();
