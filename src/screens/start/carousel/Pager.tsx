import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

export type CarouselItem = { id: string | number };

/**
 * How many pages an item lies from the one on show: negative to its left. The platform itself animates it, so it can
 * drive transforms and opacity, but no sizes.
 */
export type ItemDistance = Animated.Value | Animated.AnimatedInterpolation<number>;

export type CarouselEntry<T> = { item: T; index: number; animationValue: ItemDistance };

type Props<T> = {
  data: readonly T[];
  height: number;
  width: number;
  /** The page on show, which alone is read out. */
  index: number;
  position: Animated.Value;
  renderItem: (entry: CarouselEntry<T>) => ReactNode;
};

/** Pages side by side, in a ring: before the first lies the last. */
export function Pager<T extends CarouselItem>({
  data,
  height,
  index: shown,
  position,
  renderItem,
  width,
}: Props<T>) {
  const { length } = data;
  const half = length / 2;
  return (
    <View style={[styles.window, { height, width }]}>
      {data.map((item, index) => {
        const distance = Animated.modulo(Animated.subtract(index + half, position), length);
        const times = (size: number) =>
          distance.interpolate({ inputRange: [0, length], outputRange: [-half * size, half * size] });
        return (
          <Animated.View
            aria-hidden={index !== shown}
            key={item.id}
            style={[StyleSheet.absoluteFill, { transform: [{ translateX: times(width) }] }]}
          >
            {renderItem({ animationValue: times(1), index, item })}
          </Animated.View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ window: { overflow: 'hidden' } });
