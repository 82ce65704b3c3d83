import type { ViewStyle } from 'react-native';

/**
 * A style for the rows of a long page, which browsers then lay out only near the visible part. `height` is the
 * approximate height of a row.
 */
export const laidOutLate = (height: number): ViewStyle =>
  ({ containIntrinsicSize: `auto ${height}px`, contentVisibility: 'auto' }) as ViewStyle;
