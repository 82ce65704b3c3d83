import { OUT_OF_REACH } from '@framework/ui-kit/style/outOfReach';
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
  /** The page on show, which alone is read out and pressed. */
  index: number;
  position: Animated.Value;
  renderItem: (entry: CarouselEntry<T>) => ReactNode;
  /** How many pages to each side of the one on show are drawn; all of them unless said. */
  reach?: number;
};

/** How many pages lie between two, the shorter way round. */
function getWay(from: number, to: number, length: number): number {
  const way = Math.abs(from - to);
  return Math.min(way, length - way);
}

/** Pages side by side, in a ring: before the first lies the last. */
export function Pager<T extends CarouselItem>({
  data,
  height,
  index: shown,
  position,
  reach = Number.POSITIVE_INFINITY,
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
            {...(index !== shown && OUT_OF_REACH)}
            key={item.id}
            style={[StyleSheet.absoluteFill, { transform: [{ translateX: times(width) }] }]}
          >
            {getWay(index, shown, length) <= reach && renderItem({ animationValue: times(1), index, item })}
          </Animated.View>
        );
      })}
    </View>
  );
}

/** For the view around it that is swiped: up and down, a finger scrolls the screen; sideways it turns the pages alone. */
export const SWIPED_SIDEWAYS = { touchAction: 'pan-y', userSelect: 'none' } as const;

const styles = StyleSheet.create({ window: { overflow: 'hidden' } });
