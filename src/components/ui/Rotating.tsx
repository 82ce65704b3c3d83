import { type PropsWithChildren, useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';

type Props = PropsWithChildren<{
  isRotating: boolean;
  /** The duration of one turn. */
  periodMs: number;
  style?: StyleProp<ViewStyle>;
}>;

/**
 * A view that rotates clockwise while `isRotating`. Views with the same period rotate in sync. On Android this is a
 * native animation; the alternatives trigger a layout in each frame.
 */
export function Rotating({ children, isRotating, periodMs, style }: Props) {
  const [turns] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isRotating) return;
    const start = (Date.now() % periodMs) / periodMs;
    turns.setValue(start);
    const rotation = Animated.timing(turns, {
      duration: periodMs,
      easing: Easing.linear,
      isInteraction: false,
      toValue: start + 1,
      useNativeDriver: true,
    });
    const loop = Animated.loop(rotation);
    loop.start();
    return () => loop.stop();
  }, [isRotating, periodMs, turns]);
  const rotate = turns.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return <Animated.View style={[style, { transform: [{ rotate }] }]}>{children}</Animated.View>;
}
