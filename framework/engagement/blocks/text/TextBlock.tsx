import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { localization, role, textBoxStyle } from '@framework/engagement/blocks/fields';
import { canWrap, isInRow, SHRINKING, SHRINKING_LAST } from '@framework/engagement/blocks/layout/shrinking';
import { cleanFontSize, isAccessible } from '@framework/engagement/render/blockHelpers';
import { CardContext, EngagementContext } from '@framework/engagement/render/contexts';
import { fillText, localize } from '@framework/engagement/render/fillText';
import { toNumber } from '@framework/engagement/render/insets';
import { usePostInfo, usePressedOpacity } from '@framework/engagement/render/useConditionalAction';
import { fieldsOf, number, text } from '@framework/guards/readers';
import { textStyle } from '@framework/guards/viewProps';
import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import { type ComponentProps, memo, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { FadingText } from './FadingText';

const LAST_FADING = 3;
const INK = { color: '#000' };
const CENTRED = { justifyContent: 'center' } as const;
/**
 * Texts of this size and above ignore the system's font scale: enlarged, they would overflow their image and break
 * words.
 */
const HEADLINE = 30;

/** A text of a post in the shopper's language. Placeholders like "{{key}}" are replaced by the shopper's data. */
export const TextBlock = defineBlock(
  {
    text,
    localization,
    textStyle,
    subtitle: fieldsOf({
      text,
      textStyle,
      containerStyle: textBoxStyle,
      accessibilityLabel: text,
      accessibilityRole: role,
    }),
    /** The URL that a press on the text opens, regardless of the enclosing card. */
    link: text,
    tag: text,
    activeOpacity: number,
    /** The index in an animated list, whose first texts fade in. */
    animateIndex: number,
  },
  memo(function TextBlock(record) {
    const { accessibilityLabel, accessibilityRole, animateIndex, containerStyle, fromComponentRow } = record;
    const { link, localization, subtitle, text = '', textStyle } = record;
    const { dynamicData, language } = useContext(EngagementContext);
    const follow = useTextLink(record);
    const opacity = usePressedOpacity(record.activeOpacity);
    const { isLink } = useContext(CardContext);
    // Screen readers treat a link and its content as one element.
    const isStop = (...args: Parameters<typeof isAccessible>) => !link && !isLink && isAccessible(...args);
    const Words = animateIndex && animateIndex <= LAST_FADING ? FadingText : Text;
    const title = fillText(localize(text, localization, language), dynamicData);
    const place = isInRow(record) && (canWrap(title) || canWrap(subtitle?.text) ? SHRINKING : SHRINKING_LAST);
    const words = (
      <>
        <Words
          allowFontScaling={toNumber(StyleSheet.flatten(textStyle)?.fontSize) < HEADLINE}
          aria-label={accessibilityLabel}
          // With a button role, Android would make the text focusable on its own.
          role={link ? undefined : accessibilityRole}
          style={[INK, cleanFontSize(textStyle)]}
        >
          {title}
        </Words>
        {subtitle && (
          <View accessible={isStop(subtitle.accessibilityLabel)} style={subtitle.containerStyle}>
            <Words
              aria-label={subtitle.accessibilityLabel}
              role={subtitle.accessibilityRole}
              style={[INK, subtitle.textStyle]}
            >
              {fillText(subtitle.text ?? '', dynamicData)}
            </Words>
          </View>
        )}
      </>
    );
    if (!link) {
      return (
        <View accessible={isStop(accessibilityLabel, accessibilityRole)} style={[place, containerStyle]}>
          {words}
        </View>
      );
    }
    // The pressable is the row's flex item, not the view inside it.
    const { flex, flexBasis, flexGrow, ...rest } = containerStyle ?? {};
    return (
      <Pressable
        accessibilityRole="link"
        activeOpacity={opacity}
        onPress={follow}
        style={[place, { flex, flexBasis, flexGrow }]}
      >
        <View style={[rest, fromComponentRow && CENTRED]}>{words}</View>
      </Pressable>
    );
  }),
);

function useTextLink({
  cid,
  feedType,
  link,
  plausibleService,
  tag,
}: ComponentProps<typeof TextBlock>): () => void {
  const { handleAction } = useContext(EngagementContext);
  const { contentType, id, name, postPosition } = usePostInfo();
  return () => {
    if (!handleAction) return;
    const clickType = 'deep-link';
    plausibleService?.trackClickEvent({
      postId: id,
      postTitle: name,
      componentTag: tag,
      feedType,
      clickType,
      componentId: cid,
    });
    handleAction({
      type: clickType,
      value: link,
      name,
      id,
      tag,
      contentType,
      postPosition,
      componentId: cid,
    });
  };
}
