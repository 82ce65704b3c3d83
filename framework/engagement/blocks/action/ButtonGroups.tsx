import { type CommonBlockProps, defineBlock, getLabelProps } from '@framework/engagement/blocks/defineBlock';
import { FULL_WIDTH, isInRow, SHRINK_FIRST } from '@framework/engagement/render/placement';
import { eachOf, fieldsOf } from '@framework/guards/readers';
import { readBoxStyle } from '@framework/guards/viewProps';
import { type ComponentProps, memo } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { CTABlock } from './CTABlock';

type RowProps = {
  buttons: readonly ComponentProps<typeof CTABlock>[];
  /** The style of the last button's cell. */
  lastStyle?: ViewStyle;
  record: CommonBlockProps;
};

/** Buttons side by side, all of equal width. */
const ButtonRow = ({ buttons, lastStyle, record }: RowProps) => (
  <View style={[FULL_WIDTH, isInRow(record) && SHRINK_FIRST]}>
    <View style={[styles.row, record.containerStyle]}>
      {buttons.map((button, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: buttons have no ids and are never reordered.
        <View key={index} style={[styles.cell, index === buttons.length - 1 && lastStyle]}>
          <CTABlock {...button} reportsClicks={record.reportsClicks} />
        </View>
      ))}
    </View>
  </View>
);

export const CTARow = defineBlock(
  { items: eachOf(CTABlock.read) },
  memo(function CTARow({ items = [], ...record }) {
    return <ButtonRow buttons={items} record={record} />;
  }),
);

export const TwinCTABlock = defineBlock(
  {
    contents: fieldsOf({ leftCTA: CTABlock.read, rightCTA: CTABlock.read }),
    buttonSpacing: readBoxStyle,
  },
  memo(function TwinCTABlock({ buttonSpacing, contents = {}, ...record }) {
    const { feedType } = record;
    const buttons = [contents.leftCTA, contents.rightCTA].map((button) => ({ feedType, ...button }));
    return <ButtonRow buttons={buttons} lastStyle={buttonSpacing} record={record} />;
  }),
);

/** Two buttons, one above the other. */
export const StackedButtons = defineBlock(
  {
    contents: fieldsOf({ topCTA: CTABlock.read, bottomCTA: CTABlock.read }),
    buttonSpacing: readBoxStyle,
  },
  memo(function StackedButtons({ buttonSpacing, containerStyle, contents, ...record }) {
    return (
      <View {...getLabelProps(record)} style={[styles.stack, containerStyle]}>
        <View style={buttonSpacing}>
          <CTABlock {...contents?.topCTA} />
        </View>
        <CTABlock {...contents?.bottomCTA} />
      </View>
    );
  }),
);

const styles = StyleSheet.create({
  cell: { flex: 1 },
  row: { alignItems: 'center', flexDirection: 'row' },
  // Distributes the buttons over a fixed height.
  stack: { justifyContent: 'space-around' },
});
