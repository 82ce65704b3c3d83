import { useEffect, useState } from 'react';
import { Animated, Easing, type ImageSourcePropType } from 'react-native';

const TURN_MS = 1000;

/** An image that turns clockwise, once a second, for as long as it is shown. */
export function TurningImage({ source }: { source: ImageSourcePropType }) {
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const once = Animated.timing(turn, {
      toValue: 1,
      duration: TURN_MS,
      easing: Easing.linear,
      // In a browser, lists would otherwise wait for its end before they draw more rows.
      isInteraction: false,
      useNativeDriver: true,
    });
    const turning = Animated.loop(once);
    turning.start();
    return () => turning.stop();
  }, [turn]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return <Animated.Image source={source} style={{ transform: [{ rotate }] }} testID="spinner" />;
}
