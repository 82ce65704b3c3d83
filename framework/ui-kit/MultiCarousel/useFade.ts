import { useEffect, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';

export type FadeProps<T> = {
  /**
   * Called when the item at the current page's index has been replaced. The carousel fades in again only if this
   * function calls `startFade`.
   */
  itemUpdated?: (previous: T, current: T, page: number, startFade: () => void) => void;
  /** Called instead of `itemUpdated`. Despite its name, the carousel fades in again if it returns true. */
  itemsAreEqual?: (previous: T, current: T) => boolean;
};

type Input<T> = FadeProps<T> & { items: readonly T[]; page: number; isMeasured: boolean };

/** Returns the opacity of a carousel that fades in on mount and when an item has been replaced. */
export function useFade<T>({ isMeasured, itemsAreEqual, itemUpdated, items, page }: Input<T>) {
  const fades = Boolean(itemUpdated || itemsAreEqual);
  const [opacity] = useState(() => new Animated.Value(fades ? 0 : 1));
  const previousItems = useRef(items);

  useEffect(() => {
    if (fades && isMeasured) fadeIn(opacity, Easing.in(Easing.cubic));
  }, [fades, isMeasured, opacity]);

  useEffect(() => {
    const previous = previousItems.current[page];
    const current = items[page];
    previousItems.current = items;
    if (previous === current || previous === undefined || current === undefined) return;
    const startFade = () => {
      opacity.setValue(0);
      fadeIn(opacity);
    };
    if (!itemsAreEqual) itemUpdated?.(previous, current, page, startFade);
    else if (itemsAreEqual(previous, current)) startFade();
  }, [items, itemsAreEqual, itemUpdated, opacity, page]);

  return opacity;
}

const fadeIn = (opacity: Animated.Value, easing?: (value: number) => number) =>
  Animated.timing(opacity, { easing, toValue: 1, useNativeDriver: true }).start();
