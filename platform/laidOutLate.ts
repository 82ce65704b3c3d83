import type { ViewStyle } from 'react-native';

/** For the rows of a long page: a browser leaves them alone until they are near to being seen. Give about their height. */
export const laidOutLate = (height: number): ViewStyle =>
  ({ containIntrinsicSize: `auto ${height}px`, contentVisibility: 'auto' }) as ViewStyle;
