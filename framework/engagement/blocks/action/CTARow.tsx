import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { isInRow, SHRINK_FIRST } from '@framework/engagement/blocks/layout/shrinking';
import { FULL_WIDTH } from '@framework/engagement/render/placement';
import { eachOf } from '@framework/guards/readers';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CTABlock } from './CTABlock';

/** Buttons side by side, all of equal width. */
export const CTARow = defineBlock(
  { items: eachOf(CTABlock.read) },
  memo(function CTARow(props) {
    const { containerStyle, items = [], reportsClicks } = props;
    return (
      <View style={[FULL_WIDTH, isInRow(props) && SHRINK_FIRST]}>
        <View style={[styles.row, containerStyle]}>
          {items.map((item, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: buttons have no ids and are never reordered.
            <View key={index} style={styles.cell}>
              <CTABlock reportsClicks={reportsClicks} {...item} />
            </View>
          ))}
        </View>
      </View>
    );
  }),
);

const styles = StyleSheet.create({
  cell: { flex: 1 },
  row: { alignItems: 'center', flexDirection: 'row' },
});
