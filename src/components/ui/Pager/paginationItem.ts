import type { Animated } from 'react-native';

/** The props of a single page indicator. */
export type PaginationItemProps = {
  index: number;
  length: number;
  progress: Animated.Value;
  indicatorSize?: number;
  activeWidth?: number;
  spacing?: number;
};

export const INDICATOR_SIZE = 4;
