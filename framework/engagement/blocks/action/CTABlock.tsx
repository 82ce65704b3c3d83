import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { action, localization, textBoxStyle } from '@framework/engagement/blocks/fields';
import { EngagementContext } from '@framework/engagement/render/contexts';
import { localize } from '@framework/engagement/render/fillText';
import { growFromText, isInRow, SHRINK_FIRST, SHRINK_LAST } from '@framework/engagement/render/placement';
import { useConditionalAction } from '@framework/engagement/render/presses';
import { fieldsOf, readNumber, readText } from '@framework/guards/readers';
import { readImageStyle, readTextStyle } from '@framework/guards/viewProps';
import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import { type ComponentProps, memo, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { ArrowIcon } from './ArrowIcon';

/** A button of the feed. Renders nothing without a label, icon, or action, so blocks can include it unconditionally. */
export const CTABlock = defineBlock(
  {
    text: readText,
    localization,
    textStyle: readTextStyle,
    buttonStyle: textBoxStyle,
    icon: fieldsOf({ type: readText, iconStyle: readImageStyle }),
    /** The button's own action; the action of the enclosing card takes precedence. */
    actions: action,
    activeOpacity: readNumber,
  },
  memo(function CTABlock(record) {
    const { accessibilityLabel, actions, buttonStyle, cid, containerStyle } = record;
    const { feedType, icon, isReel, localization, reportsClicks, text = '', textStyle } = record;
    const { language } = useContext(EngagementContext);
    const press = useConditionalAction();
    const rowStyle = isInRow(record) && (isStretched(record) ? SHRINK_FIRST : SHRINK_LAST);
    const label = localize(text, localization, language);
    if (!label && !icon && !actions) return null;

    return (
      <View style={[styles.frame, rowStyle, containerStyle]}>
        <Pressable
          accessibilityLabel={accessibilityLabel}
          accessibilityRole="button"
          activeOpacity={record.activeOpacity || 1}
          disabled={isReel === true}
          onPress={() => press({ ...actions, feedType, componentId: cid, reportsClicks })}
          style={[
            styles.button,
            growFromText(buttonStyle),
            // With `width` alone, Yoga applies a percentage twice if the frame is as wide as its content.
            typeof buttonStyle?.width === 'string' && { flexBasis: buttonStyle.width },
          ]}
        >
          <View style={styles.content}>
            <Text style={[styles.label, textStyle]}>{label}</Text>
            {icon && <ArrowIcon style={[styles.arrow, icon.iconStyle]} type={icon.type} />}
          </View>
        </Pressable>
      </View>
    );
  }),
);

/** Whether the button fills the available width instead of fitting its label. */
export const isStretched = ({ buttonStyle }: Pick<ComponentProps<typeof CTABlock>, 'buttonStyle'> = {}) =>
  Boolean(typeof buttonStyle?.width === 'string' || buttonStyle?.flex || buttonStyle?.flexGrow);

const styles = StyleSheet.create({
  arrow: { height: 13, width: 8 },
  button: { flexShrink: 1 },
  frame: { alignItems: 'center', flexDirection: 'row', justifyContent: 'center' },
  content: { alignItems: 'center', flexDirection: 'row' },
  label: { flexShrink: 1 },
});
