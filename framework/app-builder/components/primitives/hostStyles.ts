import * as kit from '@framework/ui-kit/style/extractStyles';
import type { ViewStyle } from 'react-native';

/** As the kit's, but for "display", which stays with the view inside. */
export function extractHostStyles({
  display,
  ...style
}: ViewStyle = {}): [host: ViewStyle, inside: ViewStyle] {
  const [host, inside] = kit.extractHostStyles(style);
  return [host, display ? { ...inside, display } : inside];
}

/** For a view in a container in a host. */
export function extractSandwichedStyles(
  style?: ViewStyle,
): [host: ViewStyle, middle: ViewStyle, container: ViewStyle] {
  const [host, inside] = extractHostStyles(style);
  const [container, middle] = kit.extractContainerStyles(inside);
  return [host, middle, container];
}
