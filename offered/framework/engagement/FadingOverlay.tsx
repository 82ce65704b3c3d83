import type { ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';

type Props = {
  children: ReactNode;
  /** Animates from 1 to 0 as a full-screen card opens its story, and back. */
  opacity: Animated.Value;
  /** The distance that the layer moves up as it fades. */
  rise?: number;
};

/** A number or title over the posts. */
export function FadingOverlay({ children, rise = 0, opacity }: Props) {
  const translateY = opacity.interpolate({ inputRange: [0, 1], outputRange: [-rise, 0] });
  return (
    <Animated.View style={[styles.layer, { opacity, transform: [{ translateY }] }]}>{children}</Animated.View>
  );
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
