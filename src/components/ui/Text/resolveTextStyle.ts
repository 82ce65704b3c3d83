import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { getTypeStyle, type TextType } from './textTypes';

/** Single values that override those of the text's type. */
export type TextStyleProps = {
  type?: TextType;
  color?: TextStyle['color'] | null;
  fontSize?: number;
  fontWeight?: TextStyle['fontWeight'] | '';
  lineHeight?: number;
  letterSpacing?: number | null;
  /** Letter spacing relative to the font size: 0.2 is a fifth of it. */
  letterSpacingPercentage?: number;
  textAlign?: TextStyle['textAlign'] | '';
  textTransform?: TextStyle['textTransform'] | '';
  adjustsFontSizeToFit?: boolean;
  style?: StyleProp<TextStyle>;
};

function getLetterSpacing(props: TextStyleProps, typeFontSize?: number): number | undefined {
  const { letterSpacing, letterSpacingPercentage, fontSize, style } = props;
  if (letterSpacing != null) return letterSpacing;
  if (letterSpacingPercentage === undefined) return undefined;
  const renderedSize = fontSize ?? StyleSheet.flatten(style)?.fontSize ?? typeFontSize ?? 0;
  return letterSpacingPercentage * renderedSize;
}

/** Returns the style of a text, which the caller's own `style` overrides. */
export function resolveTextStyle(props: TextStyleProps, defaultColor: string): TextStyle {
  const { lineHeight: typeLineHeight, ...typeStyle } = getTypeStyle(props.type);
  const { fontSize, fontWeight, textAlign, textTransform } = props;
  // A font that shrinks to fit its box would otherwise keep the line height of its full size.
  const lineHeight = props.lineHeight ?? (props.adjustsFontSizeToFit ? undefined : typeLineHeight);
  const letterSpacing = getLetterSpacing(props, typeStyle.fontSize);
  return {
    ...typeStyle,
    color: props.color ?? defaultColor,
    ...(fontSize !== undefined && { fontSize }),
    ...(fontWeight && { fontWeight }),
    ...(letterSpacing !== undefined && { letterSpacing }),
    ...(lineHeight !== undefined && { lineHeight }),
    ...(textAlign && { textAlign }),
    ...(textTransform && { textTransform }),
  };
}
