import type { ReactNode } from 'react';
import type { AccessibilityProps, ViewStyle } from 'react-native';

/**
 * The props that a page can set on any of its components, besides `if`, `else` and `slot`, which are handled outside of
 * the component.
 */
export type CommonProps = Pick<
  AccessibilityProps,
  'accessibilityHint' | 'accessibilityLabel' | 'accessibilityRole' | 'accessible'
> & {
  children?: ReactNode;
  /** Data attributes, which exist only on the web. */
  dataSet?: Readonly<Record<string, string>>;
  /** The anchor name to which links on the page can scroll. */
  nativeID?: string;
  /** A flat object, not a list of styles. */
  style?: ViewStyle;
};
