import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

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
