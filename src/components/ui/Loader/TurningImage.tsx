import { InSight } from '@framework/ui-kit/state/InSight';
import { use, useEffect, useState } from 'react';
import { Animated, Easing, type ImageSourcePropType } from 'react-native';

const TURN_MS = 1000;

/** An image that turns clockwise, once a second, for as long as it can be seen. */
export function TurningImage({ source }: { source: ImageSourcePropType }) {
  const isInSight = use(InSight);
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isInSight) return;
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
  }, [isInSight, turn]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return <Animated.Image source={source} style={{ transform: [{ rotate }] }} testID="spinner" />;
}
