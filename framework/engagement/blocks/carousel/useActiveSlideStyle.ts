import { toNumber } from '@framework/engagement/render/insets';
import { useState } from 'react';
import { Animated } from 'react-native';
import type { CarouselOptions } from './CarouselRecord';

export type ActiveSlideStyle = Pick<CarouselOptions, 'inactiveSlideOpacity' | 'inactiveSlideScale'>;

const toFactor = (value: unknown): number => toNumber(value ?? 1);

export const hasActiveSlideStyle = ({
  inactiveSlideOpacity,
  inactiveSlideScale,
}: ActiveSlideStyle): boolean => toFactor(inactiveSlideOpacity) !== 1 || toFactor(inactiveSlideScale) !== 1;

/** Fades and shrinks slides as they are scrolled away from the active position. */
export function useActiveSlideStyle(options: ActiveSlideStyle, firstPage: number, pageWidth: number) {
  const [scrollX] = useState(() => new Animated.Value(firstPage * pageWidth));
  const getStyle = (page: number) => {
    const neighbors = [page - 1, page, page + 1].map((neighbor) => neighbor * pageWidth);
    const interpolate = (factor: number) =>
      scrollX.interpolate({ extrapolate: 'clamp', inputRange: neighbors, outputRange: [factor, 1, factor] });
    return {
      opacity: interpolate(toFactor(options.inactiveSlideOpacity)),
      transform: [{ scale: interpolate(toFactor(options.inactiveSlideScale)) }],
    };
  };
  return {
    getSlideStyle: (page: number) => hasActiveSlideStyle(options) && getStyle(page),
    setScrollX: (x: number) => scrollX.setValue(x),
  };
}
