import { useInertUnless } from '@platform/controls/useInertUnless';
import type { PropsWithChildren, ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

export type CarouselItem = { id: string | number };

/**
 * The distance of an item from the visible page, in pages; negative to its left. It is animated natively, so it can
 * drive transforms and opacity, but no sizes.
 */
type ItemDistance = Animated.Value | Animated.AnimatedInterpolation<number>;

export type CarouselEntry<T> = {
  item: T;
  index: number;
  animationValue: ItemDistance;
  /** Whether the item's page is the visible one. */
  isShown: boolean;
};

type Props<T> = {
  data: readonly T[];
  height: number;
  width: number;
  /** The visible page. Only this one is accessible and can be pressed. */
  index: number;
  position: Animated.Value;
  renderItem: (entry: CarouselEntry<T>) => ReactNode;
  /** How many pages are rendered on each side of the visible one; by default all. */
  renderDistance?: number;
};

/** Returns the shortest distance between two pages of the loop. */
function getLoopDistance(from: number, to: number, length: number): number {
  const distance = Math.abs(from - to);
  return Math.min(distance, length - distance);
}

/** Looped pages: the first one follows the last. */
export function Pager<T extends CarouselItem>({
  data,
  height,
  index: visibleIndex,
  position,
  renderDistance = Number.POSITIVE_INFINITY,
  renderItem,
  width,
}: Props<T>) {
  const { length } = data;
  const half = length / 2;
  return (
    <View style={[styles.window, { height, width }]}>
      {data.map((item, index) => {
        const distance = Animated.modulo(Animated.subtract(index + half, position), length);
        const scaleDistance = (size: number) =>
          distance.interpolate({ inputRange: [0, length], outputRange: [-half * size, half * size] });
        const isShown = index === visibleIndex;
        return (
          <Page isShown={isShown} key={item.id} left={scaleDistance(width)}>
            {getLoopDistance(index, visibleIndex, length) <= renderDistance &&
              renderItem({ animationValue: scaleDistance(1), index, isShown, item })}
          </Page>
        );
      })}
    </View>
  );
}

type PageProps = PropsWithChildren<{ isShown: boolean; left: ItemDistance }>;

const Page = ({ children, isShown, left: translateX }: PageProps) => (
  <Animated.View
    {...useInertUnless(isShown)}
    style={[StyleSheet.absoluteFill, { transform: [{ translateX }] }]}
  >
    {children}
  </Animated.View>
);

const styles = StyleSheet.create({ window: { overflow: 'hidden' } });
