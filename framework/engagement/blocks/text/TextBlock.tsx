import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { localization, role, textBoxStyle } from '@framework/engagement/blocks/fields';
import { CardContext, EngagementContext } from '@framework/engagement/render/contexts';
import { fillText, localize } from '@framework/engagement/render/fillText';
import { toNumber } from '@framework/engagement/render/insets';
import { canWrap, isInRow, SHRINK_FIRST, SHRINK_LAST } from '@framework/engagement/render/placement';
import { plausibleService } from '@framework/engagement/service/PlausibleService';
import { fieldsOf, readNumber, readText } from '@framework/guards/readers';
import { readTextStyle } from '@framework/guards/viewProps';
import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import { type ComponentProps, memo, useContext, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, type TextProps, View } from 'react-native';

const LAST_FADING_INDEX = 3;
const DEFAULT_COLOR = { color: '#000' };
const CENTERED = { justifyContent: 'center' } as const;
/**
 * Text of this size and above ignores the system's font scale: enlarged, it would overflow its image and break words.
 */
const HEADLINE_FONT_SIZE = 30;

/** A text of a post in the shopper's language. Placeholders like "{{key}}" are replaced by the shopper's data. */
export const TextBlock = defineBlock(
  {
    text: readText,
    localization,
    textStyle: readTextStyle,
    subtitle: fieldsOf({
      text: readText,
      textStyle: readTextStyle,
      containerStyle: textBoxStyle,
      accessibilityLabel: readText,
      accessibilityRole: role,
    }),
    /** The URL that a press on the text opens, regardless of the enclosing card. */
    link: readText,
    tag: readText,
    activeOpacity: readNumber,
    /** The index in an animated list, whose first lines of text fade in. */
    animateIndex: readNumber,
  },
  memo(function TextBlock(record) {
    const { accessibilityLabel, accessibilityRole, animateIndex, containerStyle, fromComponentRow } = record;
    const { link, localization, subtitle, text = '', textStyle } = record;
    const { dynamicData, language } = useContext(EngagementContext);
    const follow = useTextLink(record);
    const { isLink } = useContext(CardContext);
    // Screen readers treat a link and its content as one element.
    const isFocusable = (description?: string) => !link && !isLink && Boolean(description);
    const TextComponent = animateIndex && animateIndex <= LAST_FADING_INDEX ? FadingText : Text;
    const title = fillText(localize(text, localization, language), dynamicData);
    const shrinkStyle =
      isInRow(record) && (canWrap(title) || canWrap(subtitle?.text) ? SHRINK_FIRST : SHRINK_LAST);
    const content = (
      <>
        <TextComponent
          allowFontScaling={toNumber(StyleSheet.flatten(textStyle)?.fontSize) < HEADLINE_FONT_SIZE}
          aria-label={accessibilityLabel}
          // With a button role, Android would make the text focusable on its own.
          role={link ? undefined : accessibilityRole}
          style={[DEFAULT_COLOR, textStyle]}
        >
          {title}
        </TextComponent>
        {subtitle && (
          <View accessible={isFocusable(subtitle.accessibilityLabel)} style={subtitle.containerStyle}>
            <TextComponent
              aria-label={subtitle.accessibilityLabel}
              role={subtitle.accessibilityRole}
              style={[DEFAULT_COLOR, subtitle.textStyle]}
            >
              {fillText(subtitle.text ?? '', dynamicData)}
            </TextComponent>
          </View>
        )}
      </>
    );
    if (!link) {
      return (
        <View
          accessible={isFocusable(accessibilityLabel || accessibilityRole)}
          style={[shrinkStyle, containerStyle]}
        >
          {content}
        </View>
      );
    }
    // The pressable is the row's flex item, not the view inside it.
    const { flex, flexBasis, flexGrow, ...rest } = containerStyle ?? {};
    return (
      <Pressable
        accessibilityRole="link"
        activeOpacity={record.activeOpacity || 1}
        onPress={follow}
        style={[shrinkStyle, { flex, flexBasis, flexGrow }]}
      >
        <View style={[rest, fromComponentRow && CENTERED]}>{content}</View>
      </Pressable>
    );
  }),
);

function useTextLink({
  cid,
  feedType,
  link,
  reportsClicks,
  tag,
}: ComponentProps<typeof TextBlock>): () => void {
  const { handleAction, post } = useContext(EngagementContext);
  return () => {
    if (!handleAction) return;
    const type = 'deep-link';
    if (reportsClicks) {
      const source = { postId: post?.id, postTitle: post?.name, componentTag: tag, feedType };
      plausibleService.trackClickEvent({ ...source, clickType: type, componentId: cid });
    }
    handleAction({ ...post, type, value: link, tag, componentId: cid });
  };
}

const AnimatedText = Animated.createAnimatedComponent(Text);

/** A text that fades in a moment after it is first rendered. */
function FadingText({ style, ...props }: TextProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fade = Animated.timing(opacity, {
      delay: 250,
      duration: 400,
      easing: Easing.out(Easing.ease),
      toValue: 1,
      useNativeDriver: true,
    });
    fade.start();
    return () => fade.stop();
  }, [opacity]);
  return <AnimatedText {...props} style={[style, { opacity }]} />;
}
