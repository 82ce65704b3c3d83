import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

/* Functions that split one style between nested views. */

/** The styles that position a view among its siblings. They belong to the outermost view, the host. */
const HOST =
  /^display$|flex$|flexShrink|flexGrow|flexBasis|Self|margin|position|top|left|right|bottom|height|maxHeight|width|maxWidth/;
/** The styles that arrange a view's children. */
const CONTAINER = /display|Content|Items|flex(?!$)/;

function split<S extends object>(
  style: StyleProp<S>,
  test: RegExp,
): [matching: Partial<S>, rest: Partial<S>] {
  const matching: Partial<S> = {};
  const rest: Partial<S> = {};
  const flat = StyleSheet.flatten(style) ?? {};
  for (const [key, value] of Object.entries(flat))
    Object.assign(test.test(key) ? matching : rest, { [key]: value });
  return [matching, rest];
}

export const conditionalStyle = <S extends object>(
  condition: unknown,
  style: S,
  otherwise?: S | null,
): S | Record<string, never> => (condition ? style : (otherwise ?? {}));

/**
 * Splits a style between the host and the view inside it. If the host has a height or a width, the inner view fills it.
 */
export function extractHostStyles<S extends ViewStyle>(
  style?: StyleProp<S>,
): [host: Partial<S>, inner: Partial<S>] {
  const [host, inner] = split(style, HOST);
  if ('height' in host) Object.assign(inner, { height: '100%' });
  if ('width' in host) Object.assign(inner, { width: '100%' });
  return [host, inner];
}

/**
 * Splits a style between a list and its content. The content is as large as its items, and at least as large as the
 * list, because it has the background.
 */
export function extractListStyles<S extends ViewStyle>(
  style?: StyleProp<S>,
): [list: Partial<S>, content: ViewStyle] {
  const [list, content] = split(style, HOST);
  return [list, { ...content, flexGrow: 1 }];
}

export const extractContainerStyles = <S extends ViewStyle>(
  style?: StyleProp<S>,
): [container: Partial<S>, rest: Partial<S>] => split(style, CONTAINER);

/** Splits a style between three nested views: the host, the container and the content. */
export function extractSandwichedStyles<S extends ViewStyle>(
  style?: StyleProp<S>,
): [host: Partial<S>, content: Partial<S>, container: Partial<S>] {
  const [host, inner] = extractHostStyles(style);
  const [container, content] = split(inner, CONTAINER);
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
