import { Text as PlatformText } from '@platform/media/text';
import { type ComponentProps, memo } from 'react';
import { StyleSheet, type TextStyle } from 'react-native';
import { usePalette } from '@/theme/styles';
import { getTypeStyle, type TextType } from './textTypes';

/** Single values override those of the text's type, and `style` overrides both. */
export type TextProps = ComponentProps<typeof PlatformText> &
  Pick<
    TextStyle,
    'fontSize' | 'fontWeight' | 'letterSpacing' | 'lineHeight' | 'textAlign' | 'textTransform'
  > & {
    type?: TextType;
    color?: TextStyle['color'];
    /** Letter spacing relative to the font size: 0.2 is a fifth of it. */
    letterSpacingPercentage?: number;
    /** Converts the characters "\n" and "\r\n" in a text to real line breaks. */
    parseEscapedNewlines?: boolean;
  };

const parseNewlines = (text: string): string => text.replaceAll('\\r\\n', '\n').replaceAll('\\n', '\n');

/** The app's text component. It is memoized, since long lists contain many of them. */
export const Text = memo(function Text({
  children,
  color,
  fontSize,
  fontWeight,
  letterSpacing,
  letterSpacingPercentage,
  lineHeight,
  parseEscapedNewlines,
  style,
  textAlign,
  textTransform,
  type,
  ...props
}: TextProps) {
  const { textPrimary } = usePalette();
  const typeStyle = getTypeStyle(type);
  const getRelativeSpacing = (factor: number) =>
    factor * (fontSize ?? StyleSheet.flatten(style)?.fontSize ?? typeStyle.fontSize ?? 0);
  const spacing = letterSpacingPercentage && getRelativeSpacing(letterSpacingPercentage);
  const ownStyle: TextStyle = {
    ...typeStyle,
    color: color ?? textPrimary,
    fontSize: fontSize ?? typeStyle.fontSize,
    fontWeight: fontWeight ?? typeStyle.fontWeight,
    letterSpacing: letterSpacing ?? spacing ?? typeStyle.letterSpacing,
    // A font that shrinks to fit its box would otherwise keep the line height of its full size.
    lineHeight: lineHeight ?? (props.adjustsFontSizeToFit ? undefined : typeStyle.lineHeight),
    textAlign,
    textTransform: textTransform ?? typeStyle.textTransform,
  };
  return (
    <PlatformText {...props} style={[ownStyle, style]}>
      {parseEscapedNewlines && typeof children === 'string' ? parseNewlines(children) : children}
    </PlatformText>
  );
});
