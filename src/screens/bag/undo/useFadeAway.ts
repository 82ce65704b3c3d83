import { useEffect, useEffectEvent, useState } from 'react';
import { Animated } from 'react-native';
import { ONE_MINUTE_IN_MS } from '@/core/constants';

const FADE_MS = 500;

/** The opacity of a view that fades away after a minute, unless it is held. */
export function useFadeAway(isHeld: boolean, onGone: () => void): Animated.Value {
  const [opacity] = useState(() => new Animated.Value(1));
  const end = useEffectEvent(onGone);
  useEffect(() => {
    if (isHeld) return;
    const fade = Animated.timing(opacity, {
      delay: ONE_MINUTE_IN_MS,
      duration: FADE_MS,
      // In a browser, lists would otherwise wait for its end before they draw more rows.
      isInteraction: false,
      toValue: 0,
      useNativeDriver: true,
    });
    fade.start(({ finished }) => finished && end());
    return () => fade.stop();
  }, [isHeld, opacity]);
  return opacity;
}
