import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { action, localization } from '@framework/engagement/blocks/fields';
import { cleanFontSize, isAccessible } from '@framework/engagement/render/blockHelpers';
import { CardContext, EngagementContext } from '@framework/engagement/render/contexts';
import { localize } from '@framework/engagement/render/fillText';
import { useConditionalAction, usePressedOpacity } from '@framework/engagement/render/useConditionalAction';
import { fieldsOf, number, text } from '@framework/guards/readers';
import { boxStyle, textStyle } from '@framework/guards/viewProps';
import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import { memo, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { ArrowIcon } from './ArrowIcon';

/** A button of the feed. */
export const CTABlock = defineBlock(
  {
    text,
    localization,
    textStyle,
    containerStyle: boxStyle,
    buttonStyle: boxStyle,
    icon: fieldsOf({ type: text, iconStyle: boxStyle }),
    /** The button's own action; that of the card around it comes first. */
    actions: action,
    activeOpacity: number,
  },
  memo(function CTABlock(record) {
    const { accessibilityLabel, accessibilityRole, actions, buttonStyle, cid, containerStyle } = record;
    const { feedType, icon, isReel, localization, plausibleService, text = '', textStyle } = record;
    const { cardPosition, language } = useContext(EngagementContext);
    const { cardActions, story } = useContext(CardContext);
    const press = useConditionalAction(plausibleService);
    const opacity = usePressedOpacity(record.activeOpacity);
    const opensStory = story && actions?.type === 'story';
    return (
      <View
        accessible={isAccessible(accessibilityLabel, accessibilityRole)}
        aria-label={accessibilityLabel}
        role={accessibilityRole}
        style={[styles.frame, containerStyle]}
      >
        <Pressable
          accessibilityRole="button"
          activeOpacity={opacity}
          disabled={isReel === true}
          onPress={() =>
            press({
              ...actions,
              cardActions: opensStory ? { type: 'story' } : cardActions,
              postPosition: cardPosition,
              feedType,
              componentId: cid,
            })
          }
          style={[styles.button, buttonStyle]}
        >
          <View style={styles.content}>
            <Text style={[styles.label, cleanFontSize(textStyle)]}>
              {localize(text, localization, language)}
            </Text>
            {icon && <ArrowIcon style={icon.iconStyle} type={icon.type} />}
          </View>
        </Pressable>
      </View>
    );
  }),
);

const styles = StyleSheet.create({
  button: { flexShrink: 1 },
  frame: { alignItems: 'center', flexDirection: 'row', flexShrink: 1, justifyContent: 'center' },
  content: { alignItems: 'center', flexDirection: 'row' },
  label: { flexShrink: 1 },
});
