import { useState } from 'react';
import { Animated, type ImageProps } from 'react-native';

const FADE_MS = 200;

/** An image that fades in once it is loaded. */
export function FadeInImage({ onLoad, style, ...image }: ImageProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  return (
    <Animated.Image
      {...image}
      // Android has a fade of its own, which would come on top.
      fadeDuration={0}
      onLoad={(event) => {
        Animated.timing(opacity, { duration: FADE_MS, toValue: 1, useNativeDriver: true }).start();
        onLoad?.(event);
      }}
      style={[{ opacity }, style]}
    />
  );
}
