import { useState } from 'react';
import { Animated, type ImageProps } from 'react-native';

const FADE_MS = 200;

/** An image that fades in once it is loaded. */
export function FadeInImage({ onLoad, style, ...image }: ImageProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  return (
    <Animated.Image
      {...image}
      // Turns off Android's own fade.
      fadeDuration={0}
      onLoad={(event) => {
        Animated.timing(opacity, { duration: FADE_MS, toValue: 1, useNativeDriver: true }).start();
        onLoad?.(event);
      }}
      style={[{ opacity }, style]}
    />
  );
}
