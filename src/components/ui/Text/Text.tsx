import { Text as PlatformText } from '@platform/media/text';
import { type ComponentProps, memo } from 'react';
import { resolveTextStyle, type TextStyleProps } from './resolveTextStyle';
import { usePalette } from './usePalette';

export type TextProps = Omit<ComponentProps<typeof PlatformText>, keyof TextStyleProps> &
  TextStyleProps & {
    /** Converts the characters "\n" and "\r\n" in a text to real line breaks. */
    parseEscapedNewlines?: boolean;
  };

const parseNewlines = (text: string): string => text.replaceAll('\\r\\n', '\n').replaceAll('\\n', '\n');

/** The app's text component. It is memoized, since long lists contain many of them. */
export const Text = memo(function Text({ children, parseEscapedNewlines, ...props }: TextProps) {
  const { textPrimary } = usePalette();
  const textStyle = [resolveTextStyle(props, textPrimary), props.style];
  const text = parseEscapedNewlines && typeof children === 'string' ? parseNewlines(children) : children;
  // The platform's text only supports these as styles.
  const {
    type,
    color,
    fontSize,
    fontWeight,
    lineHeight,
    letterSpacing,
    letterSpacingPercentage,
    textAlign,
    textTransform,
    ...platformProps
  } = props;
  return (
    <PlatformText {...platformProps} style={textStyle}>
      {text}
    </PlatformText>
  );
});
