import * as uiKit from '@framework/ui-kit/style/extractStyles';
import type { ViewStyle } from 'react-native';

/**
 * Splits a style between a host and the view inside it. Unlike the function of the same name in `ui-kit`, it sets
 * "display" on the view inside.
 */
export function extractHostStyles({
  display,
  ...style
}: ViewStyle = {}): [host: ViewStyle, inside: ViewStyle] {
  const [host, inside] = uiKit.extractHostStyles(style);
  return [host, display ? { ...inside, display } : inside];
}

/** Splits a style between a host, the view inside it, and the container of the children. */
export function extractSandwichedStyles(
  style?: ViewStyle,
): [host: ViewStyle, middle: ViewStyle, container: ViewStyle] {
  const [host, inside] = extractHostStyles(style);
  const [container, middle] = uiKit.extractContainerStyles(inside);
  return [host, middle, container];
}
