import { useState } from 'react';
import { Animated } from 'react-native';

const FADE_MS = 300;

/** What comes this soon is simply there: nobody has seen the screen without it. */
const AT_ONCE_MS = 300;

/** Brings something into view once it is there to be seen. */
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
