import type { StyleProp, TextStyle } from 'react-native';
import { PressableText } from '@/components/ui/PressableText';
import { Text } from '@/components/ui/Text/Text';
import type { TextType } from '@/components/ui/Text/textTypes';

/** A part of the paragraph: a link if it has `onLinkPress`. `style` overrides the common style. */
type LinkPart = string | { text: string; onLinkPress?: () => void; style?: StyleProp<TextStyle> };

type Props = {
  /** The whole paragraph: the links and the text between them. */
  links: readonly LinkPart[];
  type?: TextType;
  textStyle?: StyleProp<TextStyle>;
  /** The links' own style, if it differs from the text's. */
  linkTextStyle?: StyleProp<TextStyle>;
};

/** One paragraph with links in it. */
export function LinkText({ links, linkTextStyle, textStyle, type }: Props) {
  const parts = links.map((part) => (typeof part === 'string' ? { text: part } : part));
  const [first, ...rest] = parts.filter(({ text }) => text);
  const linkProps = { style: linkTextStyle ?? textStyle, type };
  if (first?.onLinkPress && !rest.length) {
    return (
      <PressableText onPress={first.onLinkPress} style={textStyle} type={type}>
        <Text {...linkProps} style={first.style || linkProps.style}>
          {first.text}
        </Text>
      </PressableText>
    );
  }
  return (
    // A hardware keyboard can focus the links only if their text is accessible.
    <Text accessible={parts.some(({ onLinkPress }) => onLinkPress)} style={textStyle} type={type}>
      {parts.map(({ onLinkPress, style, text }, index) =>
        onLinkPress || style ? (
          <Text
            {...linkProps}
            accessibilityRole={onLinkPress && 'link'}
            // biome-ignore lint/suspicious/noArrayIndexKey: a paragraph's parts never change their order.
            key={index}
            onPress={onLinkPress}
            style={style || linkProps.style}
          >
            {text}
          </Text>
        ) : (
          text
        ),
      )}
    </Text>
  );
}
