import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '@/components/ui/Text/Text';
import type { TextType } from '@/components/ui/Text/textTypes';

/** A piece of the paragraph. With `onLinkPress` it is a link. */
type LinkPart = string | { text: string; onLinkPress?: () => void };

type Props = {
  links: readonly LinkPart[];
  type?: TextType;
  textStyle?: StyleProp<TextStyle>;
  /** The links' own type and style, where they differ from the text's. */
  linkType?: TextType;
  linkTextStyle?: StyleProp<TextStyle>;
};

/** One paragraph with links in it. */
export function LinkText({ links, linkTextStyle, linkType, textStyle, type }: Props) {
  return (
    <Text style={textStyle} type={type}>
      {links.map((link, index) => {
        if (typeof link === 'string') return link;
        if (!link.onLinkPress) return link.text;
        return (
          <Text
            accessibilityRole="link"
            // biome-ignore lint/suspicious/noArrayIndexKey: a paragraph's parts stay in their places.
            key={index}
            onPress={link.onLinkPress}
            style={linkTextStyle ?? textStyle}
            type={linkType ?? type}
          >
            {link.text}
          </Text>
        );
      })}
    </Text>
  );
}
