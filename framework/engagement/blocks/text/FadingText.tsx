import { Text } from '@platform/media/text';
import { useEffect, useState } from 'react';
import { Animated, Easing, type TextProps } from 'react-native';

const AnimatedText = Animated.createAnimatedComponent(Text);

/** A text that fades in a moment after it is first rendered. */
export function FadingText({ style, ...props }: TextProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fade = Animated.timing(opacity, {
      delay: 250,
      duration: 400,
      easing: Easing.out(Easing.ease),
      toValue: 1,
      useNativeDriver: true,
    });
    fade.start();
    return () => fade.stop();
  }, [opacity]);
  return <AnimatedText {...props} style={[style, { opacity }]} />;
}
