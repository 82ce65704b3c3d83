import type { ReactNode } from 'react';
import type { AccessibilityProps, ViewStyle } from 'react-native';

/** What a page can give to any of its parts. `if`, `else` and `slot` are read by what is around them. */
export type CommonProps = Pick<
  AccessibilityProps,
  'accessibilityHint' | 'accessibilityLabel' | 'accessibilityRole' | 'accessible'
> & {
  children?: ReactNode;
  /** Data attributes, in a browser. */
  dataSet?: Readonly<Record<string, string>>;
  /** The name that links within the page scroll to. */
  nativeID?: string;
  /** One flat record. */
  style?: ViewStyle;
};
