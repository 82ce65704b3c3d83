import { useState } from 'react';
import { Animated } from 'react-native';

const FADE_MS = 300;

/** Images that load within this time appear without a fade, since the shopper hasn't seen the screen without them. */
const NO_FADE_MS = 300;

/** Returns an opacity that fades in when `show` is called. */
export function useFadeIn() {
  const [fade] = useState(() => {
    const opacity = new Animated.Value(0);
    const start = performance.now();
    const show = () => {
      const duration = performance.now() - start < NO_FADE_MS ? 0 : FADE_MS;
      Animated.timing(opacity, { duration, toValue: 1, useNativeDriver: true }).start();
    };
    return { opacity, show };
  });
  return fade;
}
