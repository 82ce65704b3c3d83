import { ArrowIcon } from '@framework/engagement/blocks/action/ArrowIcon';
import { CTABlock } from '@framework/engagement/blocks/action/CTABlock';
import { PressableBlocks } from '@framework/engagement/blocks/action/PressableBlocks';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { isInRow, SHRINK_FIRST } from '@framework/engagement/blocks/layout/shrinking';
import { FULL_WIDTH, REMAINING_WIDTH } from '@framework/engagement/render/placement';
import { useConditionalAction, useHasTarget } from '@framework/engagement/render/useConditionalAction';
import { fieldsOf, readNumber, readText } from '@framework/guards/readers';
import { readImageStyle } from '@framework/guards/viewProps';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { DividerBlock } from './DividerBlock';
import { IconImage, icon } from './IconImage';
import { TextBlock } from './TextBlock';

/** A pressable row with a small image, text, and an arrow. */
export const IconTextBlock = defineBlock(
  {
    contents: fieldsOf({
      Image: icon,
      Eyebrow: TextBlock.read,
      Text: TextBlock.read,
      CTA: CTABlock.read,
      /** The arrow at the end. */
      Icon: fieldsOf({ type: readText, iconStyle: readImageStyle, accessibilityLabel: readText }),
      Divider: DividerBlock.read,
    }),
    verticalAlignment: readText,
    imageAlignment: readText,
    link: readText,
    tag: readText,
    activeOpacity: readNumber,
  },
  memo(function IconTextBlock(props) {
    const { cid, containerStyle, contents = {}, imageAlignment, link, reportsClicks, tag } = props;
    const { CTA, Divider, Eyebrow, Icon, Image, Text } = contents;
    const press = useConditionalAction();
    const isReversed = imageAlignment === 'right';
    return (
      <View style={isInRow(props) || containerStyle?.alignSelf ? SHRINK_FIRST : FULL_WIDTH}>
        <PressableBlocks
          activeOpacity={props.activeOpacity || 1}
          hasTarget={useHasTarget(link)}
          press={() => press({ link, tag, componentId: cid, reportsClicks })}
          style={containerStyle}
        >
          <View
            style={[
              styles.row,
              props.verticalAlignment === 'top' && styles.top,
              isReversed && styles.reversed,
            ]}
          >
            {Image && <IconImage icon={Image} side={isReversed ? 'right' : 'left'} />}
            <View style={styles.texts}>
              {Eyebrow?.enabled && <TextBlock {...Eyebrow} />}
              <TextBlock {...Text} />
              {CTA?.enabled && <CTABlock {...CTA} />}
            </View>
            {Icon && (
              <View aria-label={Icon.accessibilityLabel} role={Icon.accessibilityLabel ? 'img' : undefined}>
                <ArrowIcon style={Icon.iconStyle} type={Icon.type ?? 'rightArrow'} />
              </View>
            )}
          </View>
        </PressableBlocks>
        {Divider && <DividerBlock {...Divider} />}
      </View>
    );
  }),
);

const styles = StyleSheet.create({
  reversed: { flexDirection: 'row-reverse' },
  row: { alignItems: 'center', flexDirection: 'row' },
  texts: REMAINING_WIDTH,
  top: { alignItems: 'flex-start' },
});
