import type { ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';

type Props = {
  children: ReactNode;
  /** Animates from 1 to 0 as a full-screen card opens its story, and back. */
  sight: Animated.Value;
  /** The distance that the layer moves up as it fades. */
  rise?: number;
};

/** A number or title over the posts. */
export function PageLayer({ children, rise = 0, sight }: Props) {
  const translateY = sight.interpolate({ inputRange: [0, 1], outputRange: [-rise, 0] });
  return (
    <Animated.View style={[styles.layer, { opacity: sight, transform: [{ translateY }] }]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
