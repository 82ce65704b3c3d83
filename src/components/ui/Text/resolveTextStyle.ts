import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { getTypeStyle, type TextType } from './textTypes';

/** The single values that a text may set over those of its type. */
export type TextStyleProps = {
  type?: TextType;
  color?: TextStyle['color'] | null;
  fontSize?: number;
  fontWeight?: TextStyle['fontWeight'] | '';
  lineHeight?: number;
  letterSpacing?: number | null;
  /** Letter spacing as a part of the font size: 0.2 is a fifth of it. */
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
  const drawnSize = fontSize ?? StyleSheet.flatten(style)?.fontSize ?? typeFontSize ?? 0;
  return letterSpacingPercentage * drawnSize;
}

/** What a text is drawn with before the caller's own style, which is laid over it and so wins. */
export function resolveTextStyle(props: TextStyleProps, defaultColor: string): TextStyle {
  const { lineHeight: typeLineHeight, ...typeStyle } = getTypeStyle(props.type);
  const { fontSize, fontWeight, textAlign, textTransform } = props;
  // A font that shrinks to fit its box would otherwise sit in a line made for its full size.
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
