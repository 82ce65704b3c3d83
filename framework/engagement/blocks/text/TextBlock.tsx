import type { PlausibleService } from '@framework/engagement/extensions/PlausibleService';
import { cleanFontSize, isAccessible } from '@framework/engagement/render/blockHelpers';
import { EngagementContext } from '@framework/engagement/render/contexts';
import { fillText, type Localization, localize } from '@framework/engagement/render/fillText';
import { usePostFacts, usePressedOpacity } from '@framework/engagement/render/useConditionalAction';
import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import { memo, useContext } from 'react';
import { type Role, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { FadingText } from './FadingText';

export type TextRecord = {
  text?: string;
  localization?: Localization;
  textStyle?: StyleProp<TextStyle>;
  containerStyle?: ViewStyle;
  subtitle?: Pick<
    TextRecord,
    'text' | 'textStyle' | 'containerStyle' | 'accessibilityLabel' | 'accessibilityRole'
  >;
  /** The address that a press on the text opens, whatever the card around it does. */
  link?: string;
  tag?: string;
  cid?: string;
  activeOpacity?: number;
  accessibilityLabel?: string;
  accessibilityRole?: Role;
  /** The place in an animated list, whose first texts fade in. */
  animateIndex?: number;
  fromComponentRow?: boolean;
  feedType?: string;
  plausibleService?: PlausibleService;
};

const LAST_FADING = 3;
const INK = { color: '#000' };
const CENTRED = { justifyContent: 'center' } as const;
/** Lets the text wrap within its row. */
const YIELDING = { flexShrink: 1 } as const;

/** A text of a post, in the shopper's language, with the shopper's own values in the place of "{{key}}". */
export const TextBlock = memo(function TextBlock(record: TextRecord) {
  const { accessibilityLabel, accessibilityRole, animateIndex, containerStyle, fromComponentRow } = record;
  const { link, localization, subtitle, text = '', textStyle } = record;
  const { dynamicData, language } = useContext(EngagementContext);
  const follow = useTextLink(record);
  const opacity = usePressedOpacity(record.activeOpacity);
  const accessible = isAccessible(accessibilityLabel, accessibilityRole);
  const place = fromComponentRow && YIELDING;
  const style = [INK, cleanFontSize(textStyle)];
  const words = {
    'aria-label': accessibilityLabel,
    children: fillText(localize(text, localization, language), dynamicData),
    role: accessibilityRole,
    style,
  };
  const second = subtitle && (
    <View accessible={isAccessible(subtitle.accessibilityLabel)} style={subtitle.containerStyle}>
      <Text
        aria-label={subtitle.accessibilityLabel}
        role={subtitle.accessibilityRole}
        style={[INK, subtitle.textStyle]}
      >
        {fillText(subtitle.text ?? '', dynamicData)}
      </Text>
    </View>
  );

  if (animateIndex && animateIndex <= LAST_FADING) {
    return (
      <View accessible={accessible} style={[place, containerStyle]}>
        <FadingText {...words} key={animateIndex} />
      </View>
    );
  }
  if (!link) {
    return (
      <View accessible={accessible} style={[place, containerStyle]}>
        <Text {...words} />
        {second}
      </View>
    );
  }
  return (
    <Pressable activeOpacity={opacity} onPress={follow} style={[place, { flex: containerStyle?.flex }]}>
      <View accessible={accessible} style={[containerStyle, fromComponentRow && CENTRED]}>
        <Text {...words} />
        {second}
      </View>
    </Pressable>
  );
});

function useTextLink({ cid, feedType, link, plausibleService, tag }: TextRecord): () => void {
  const { handleAction } = useContext(EngagementContext);
  const { contentType, id, name, postPosition } = usePostFacts();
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
