import { type PropsWithChildren, useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';

type Props = PropsWithChildren<{
  isRotating: boolean;
  /** The time of one turn. */
  periodMs: number;
  style?: StyleProp<ViewStyle>;
}>;

/**
 * A view that turns clockwise, and stands still unless `isRotating`. Views with the same period turn in step. Android
 * turns it by itself; other animations would have all views laid out again for each frame.
 */
export function Rotating({ children, isRotating, periodMs, style }: Props) {
  const [turns] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isRotating) return;
    const start = (Date.now() % periodMs) / periodMs;
    turns.setValue(start);
    const once = Animated.timing(turns, {
      duration: periodMs,
      easing: Easing.linear,
      isInteraction: false,
      toValue: start + 1,
      useNativeDriver: true,
    });
    const turning = Animated.loop(once);
    turning.start();
    return () => turning.stop();
  }, [isRotating, periodMs, turns]);
  const rotate = turns.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return <Animated.View style={[style, { transform: [{ rotate }] }]}>{children}</Animated.View>;
}
