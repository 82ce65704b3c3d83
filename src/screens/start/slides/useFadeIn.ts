import { useState } from 'react';
import { Animated } from 'react-native';

const FADE_MS = 600;

/** Brings something into view once it is there to be seen. */
export function useFadeIn() {
  const [fade] = useState(() => {
    const opacity = new Animated.Value(0);
    const show = () =>
      Animated.timing(opacity, { duration: FADE_MS, toValue: 1, useNativeDriver: true }).start();
    return { opacity, show };
  });
  return fade;
}
