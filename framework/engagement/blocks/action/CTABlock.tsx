import type { PlausibleService } from '@framework/engagement/extensions/PlausibleService';
import { cleanFontSize, isAccessible } from '@framework/engagement/render/blockHelpers';
import { CardContext, EngagementContext } from '@framework/engagement/render/contexts';
import { type Localization, localize } from '@framework/engagement/render/fillText';
import { useConditionalAction, usePressedOpacity } from '@framework/engagement/render/useConditionalAction';
import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import { memo, useContext } from 'react';
import { type Role, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { ArrowIcon } from './ArrowIcon';
import type { ActionInput } from './followAction';

export type CTARecord = {
  text?: string;
  localization?: Localization;
  textStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  icon?: { type?: string; iconStyle?: StyleProp<ViewStyle> };
  /** The button's own action; that of the card around it comes first. */
  actions?: Pick<ActionInput, 'type' | 'value' | 'link' | 'tag'>;
  cid?: string;
  /** True on a slide that is pressed as a whole: the button itself then takes no press. */
  isReel?: boolean;
  activeOpacity?: number;
  accessibilityLabel?: string;
  accessibilityRole?: Role;
  feedType?: string;
  plausibleService?: PlausibleService;
};

/** A button of the feed. */
export const CTABlock = memo(function CTABlock(record: CTARecord) {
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
});

const styles = StyleSheet.create({
  button: { flexShrink: 1 },
  frame: { alignItems: 'center', flexDirection: 'row', flexShrink: 1, justifyContent: 'center' },
  content: { alignItems: 'center', flexDirection: 'row' },
  label: { flexShrink: 1 },
});
