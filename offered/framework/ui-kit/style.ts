import { extractContainerStyles, extractHostStyles } from '@framework/ui-kit/style/extractStyles';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

export const padding = { base: 10, wide: 15, narrow: 5 };

/** Font weights, to be combined with one of the `types`. */
export const weights = StyleSheet.create({
  light: { fontWeight: '300' },
  regular: { fontWeight: '400' },
  medium: { fontWeight: '500' },
});

export const conditionalStyle = <S extends object>(
  condition: unknown,
  style: S,
  otherwise?: S | null,
): S | Record<string, never> => (condition ? style : (otherwise ?? {}));

/** Splits a style between three nested views: the host, the container and the content. */
export function extractSandwichedStyles<S extends ViewStyle>(
  style?: StyleProp<S>,
): [host: Partial<S>, content: Partial<S>, container: Partial<S>] {
  const [host, inner] = extractHostStyles(style);
  const [container, content] = extractContainerStyles(inner);
  return [host, content, container];
}

const FONT_SIZE = 16;
const FAMILIES = '-apple-system, BlinkMacSystemFont, "Segoe UI", Roboto, Helvetica, Arial, sans-serif';

function formatFont(style: StyleProp<TextStyle>): string {
  const { fontFamily, fontSize, fontWeight, letterSpacing, lineHeight } = StyleSheet.flatten(style) ?? {};
  const size = (fontSize ?? FONT_SIZE) + 4 * (letterSpacing ?? 0);
  const height = lineHeight ?? 1.2 * (fontSize ?? FONT_SIZE);
  return `${fontWeight ?? '400'} ${size}px/${height}px ${fontFamily ?? FAMILIES}`;
}

const fonts = new WeakMap<object, string>();

/** Returns the font as CSS: its weight, size, line height and family. */
export function extractFont(style: StyleProp<TextStyle>): string {
  if (!style || typeof style !== 'object') return formatFont(style);
  const font = fonts.get(style) ?? formatFont(style);
  fonts.set(style, font);
  return font;
}
