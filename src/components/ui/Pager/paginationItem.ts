import type { Animated } from 'react-native';

/** What the mark of one page is drawn from. */
export type PaginationItemProps = {
  index: number;
  length: number;
  progress: Animated.Value;
  indicatorSize?: number;
  activeWidth?: number;
  spacing?: number;
};

export const INDICATOR_SIZE = 4;
