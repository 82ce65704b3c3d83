import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

/** Share one style between views that lie in each other. */

type Part<S> = Partial<S>;

/** What places a view among others: it belongs to the outermost one. */
const HOST =
  /^display$|flex$|flexShrink|flexGrow|flexBasis|Self|margin|position|top|left|right|bottom|height|maxHeight|width|maxWidth/;
/** What places the children of a view. */
const CONTAINER = /display|Content|Items|flex(?!$)/;

function split<S extends object>(style: StyleProp<S>, test: RegExp): [matching: Part<S>, rest: Part<S>] {
  const matching: Part<S> = {};
  const rest: Part<S> = {};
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

/** The host's own part, and that of the view inside it, which fills it where its size is set. */
export function extractHostStyles<S extends ViewStyle>(
  style?: StyleProp<S>,
): [host: Part<S>, inner: Part<S>] {
  const [host, inner] = split(style, HOST);
  if ('height' in host) Object.assign(inner, { height: '100%' });
  if ('width' in host) Object.assign(inner, { width: '100%' });
  return [host, inner];
}

export const extractContainerStyles = <S extends ViewStyle>(
  style?: StyleProp<S>,
): [container: Part<S>, rest: Part<S>] => split(style, CONTAINER);

/** For a view in a container in a host. */
export function extractSandwichedStyles<S extends ViewStyle>(
  style?: StyleProp<S>,
): [host: Part<S>, content: Part<S>, container: Part<S>] {
  const [host, inner] = extractHostStyles(style);
  const [container, content] = split(inner, CONTAINER);
  return [host, content, container];
}

const FONT_SIZE = 16;
const FAMILIES = '-apple-system, BlinkMacSystemFont, "Segoe UI", Roboto, Helvetica, Arial, sans-serif';

function writeFont(style: StyleProp<TextStyle>): string {
  const { fontFamily, fontSize, fontWeight, letterSpacing, lineHeight } = StyleSheet.flatten(style) ?? {};
  const size = (fontSize ?? FONT_SIZE) + 4 * (letterSpacing ?? 0);
  const height = lineHeight ?? 1.2 * (fontSize ?? FONT_SIZE);
  return `${fontWeight ?? '400'} ${size}px/${height}px ${fontFamily ?? FAMILIES}`;
}

const fonts = new WeakMap<object, string>();

/** The font as a page writes it: weight, size, line height and family. */
export function extractFont(style: StyleProp<TextStyle>): string {
  if (!style || typeof style !== 'object') return writeFont(style);
  const font = fonts.get(style) ?? writeFont(style);
  fonts.set(style, font);
  return font;
}
