import { useState } from 'react';
import { Animated } from 'react-native';

const FADE_MS = 300;

/** An image that loads within this time does not fade in: the shopper has not seen the screen without it. */
const AT_ONCE_MS = 300;

/** Fades a view in when `show` is called, once its image has loaded. */
export function useFadeIn() {
  const [fade] = useState(() => {
    const opacity = new Animated.Value(0);
    const start = performance.now();
    const show = () => {
      const duration = performance.now() - start < AT_ONCE_MS ? 0 : FADE_MS;
      Animated.timing(opacity, { duration, toValue: 1, useNativeDriver: true }).start();
    };
    return { opacity, show };
  });
  return fade;
}
