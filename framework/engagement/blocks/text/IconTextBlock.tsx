import { ArrowIcon } from '@framework/engagement/blocks/action/ArrowIcon';
import { CTABlock } from '@framework/engagement/blocks/action/CTABlock';
import { PressableBlocks } from '@framework/engagement/blocks/action/PressableBlocks';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { imageField, role } from '@framework/engagement/blocks/fields';
import { StoredImage } from '@framework/engagement/blocks/image/SizedImage';
import { toNumber } from '@framework/engagement/render/insets';
import { FULL_WIDTH, isInRow, REMAINING_WIDTH, SHRINK_FIRST } from '@framework/engagement/render/placement';
import { useConditionalAction, useHasTarget } from '@framework/engagement/render/presses';
import { fieldsOf, type Read, readNumber, readText } from '@framework/guards/readers';
import { readBoxStyle, readImageStyle } from '@framework/guards/viewProps';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { DividerBlock } from './DividerBlock';
import { TextBlock } from './TextBlock';

/** The fields of a small image beside text. */
const icon = fieldsOf({
  source: imageField,
  containerStyle: readBoxStyle,
  iconWidth: readNumber,
  /** Width divided by height. */
  ratio: readNumber,
  /** Between the image and the text beside it. */
  iconSpacing: readNumber,
  accessibilityLabel: readText,
  accessibilityRole: role,
});

type IconProps = {
  icon: Read<typeof icon>;
  /** The side of the text on which the image is rendered. */
  side?: 'left' | 'right';
};

/** A small image that belongs to the text beside it, and is pressed with it. */
function IconImage({ icon, side = 'left' }: IconProps) {
  const { accessibilityLabel, accessibilityRole, ratio, source } = icon;
  const width = toNumber(icon.iconWidth);
  const spacing = toNumber(icon.iconSpacing);
  return (
    <View
      style={[styles.icon, { width }, side === 'left' ? { marginRight: spacing } : { marginLeft: spacing }]}
    >
      {source && (
        <View style={icon.containerStyle}>
          <StoredImage
            accessibilityLabel={accessibilityLabel}
            accessible={false}
            role={accessibilityRole}
            source={source}
            style={{ height: ratio ? width / toNumber(ratio) : 0, width }}
          />
        </View>
      )}
    </View>
  );
}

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

/** A title and a line below it, beside a small image. */
export const TextWithIconBlock = defineBlock(
  {
    contents: fieldsOf({ Image: icon, Title: TextBlock.read, Subtitle: TextBlock.read }),
  },
  memo(function TextWithIconBlock({ containerStyle, contents = {} }) {
    return (
      <View style={[styles.beside, containerStyle]}>
        {contents.Image && <IconImage icon={contents.Image} />}
        <View style={styles.texts}>
          <TextBlock {...contents.Title} />
          <TextBlock {...contents.Subtitle} />
        </View>
      </View>
    );
  }),
);

const styles = StyleSheet.create({
  icon: { alignItems: 'center', justifyContent: 'flex-start' },
  beside: { flexDirection: 'row' },
  reversed: { flexDirection: 'row-reverse' },
  row: { alignItems: 'center', flexDirection: 'row' },
  texts: REMAINING_WIDTH,
  top: { alignItems: 'flex-start' },
});
