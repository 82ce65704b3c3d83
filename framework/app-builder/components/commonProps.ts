import type { ReactNode } from 'react';
import type { AccessibilityProps, ViewStyle } from 'react-native';

/**
 * The props that a page can give to any of its parts, besides `if`, `else` and `slot`, which the code around the part
 * reads.
 */
export type CommonProps = Pick<
  AccessibilityProps,
  'accessibilityHint' | 'accessibilityLabel' | 'accessibilityRole' | 'accessible'
> & {
  children?: ReactNode;
  /** Data attributes, which only browsers have. */
  dataSet?: Readonly<Record<string, string>>;
  /** The name by which links within the page scroll to this part. */
  nativeID?: string;
  /** A flat record, not a list of styles. */
  style?: ViewStyle;
};
