import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import { type ReactNode, useState } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { style as styles } from './styles';

export type MoreTextProps = {
  text: string;
  /** Longer text is truncated after this number of characters. */
  numberOfCharacters: number;
  /**
   * "outward" puts the link below the text. "inward" puts it at the end of the text, and makes the whole text
   * pressable.
   */
  format?: 'outward' | 'inward';
  textMore?: string;
  textLess?: string;
  /** Replaces the link below the text. */
  renderMoreLessOutwardSection?: (isCollapsed: boolean, toggle: () => void) => ReactNode;
  /** These styles replace the default ones. */
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  textMoreLessStyle?: StyleProp<TextStyle>;
};

/** Truncates a text, but never in the middle of an emoji. */
const truncate = (text: string, length: number) =>
  text.slice(0, Math.max(0, length)).replace(/[\uD800-\uDBFF]$/, '');

/** A long text that stays truncated until the shopper presses "Read More". */
export const MoreText = (props: MoreTextProps) =>
  props.text.length > props.numberOfCharacters ? (
    // The key collapses a new text.
    <CollapsibleText key={`${props.numberOfCharacters} ${props.text}`} {...props} />
  ) : (
    <Text style={props.textStyle ?? styles.text}>{props.text}</Text>
  );

function CollapsibleText({
  containerStyle = styles.container,
  format,
  numberOfCharacters,
  renderMoreLessOutwardSection,
  text,
  textLess = kitI18n.string(translationKeys.tarvik.moreText.readLess),
  textMore = kitI18n.string(translationKeys.tarvik.moreText.readMore),
  textMoreLessStyle = styles.textMoreLess,
  textStyle = styles.text,
}: MoreTextProps) {
  const [isCollapsed, setIsCollapsed] = useState(true);
  const toggle = () => setIsCollapsed(!isCollapsed);
  const visibleText = isCollapsed ? truncate(text, numberOfCharacters) : text;
  const linkText = isCollapsed ? textMore : textLess;
  const link = <Text style={textMoreLessStyle}>{linkText}</Text>;
  const pressable = {
    accessibilityLabel: linkText,
    accessibilityRole: 'button',
    activeOpacity: 0.5,
    onPress: toggle,
  } as const;

  if (format === 'inward')
    return (
      <View style={containerStyle}>
        {/* The label hides the text from screen readers, so they read the hint. */}
        <Pressable accessibilityHint={visibleText} {...pressable}>
          <Text style={textStyle}>
            {visibleText} {link}
          </Text>
        </Pressable>
      </View>
    );
  return (
    <View style={containerStyle}>
      <Text style={textStyle}>{visibleText}</Text>
      {renderMoreLessOutwardSection ? (
        renderMoreLessOutwardSection(isCollapsed, toggle)
      ) : (
        <Pressable hitSlop={LINK_HIT_SLOP} {...pressable}>
          {link}
        </Pressable>
      )}
    </View>
  );
}

const LINK_HIT_SLOP = { bottom: 12, left: 10, right: 10, top: 10 };
