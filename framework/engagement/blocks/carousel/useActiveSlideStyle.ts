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
export function useActiveSlideStyle(look: ActiveSlideStyle, firstPage: number, pageWidth: number) {
  const [place] = useState(() => new Animated.Value(firstPage * pageWidth));
  const getStyle = (page: number) => {
    const neighbors = [page - 1, page, page + 1].map((near) => near * pageWidth);
    const follow = (factor: number) =>
      place.interpolate({ extrapolate: 'clamp', inputRange: neighbors, outputRange: [factor, 1, factor] });
    return {
      opacity: follow(toFactor(look.inactiveSlideOpacity)),
      transform: [{ scale: follow(toFactor(look.inactiveSlideScale)) }],
    };
  };
  return {
    getSlideStyle: (page: number) => hasActiveSlideStyle(look) && getStyle(page),
    follow: (x: number) => place.setValue(x),
  };
}
