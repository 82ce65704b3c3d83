import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { isInRow, YIELDING } from '@framework/engagement/blocks/layout/yielding';
import { FILLING } from '@framework/engagement/render/placement';
import { eachOf } from '@framework/guards/readers';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CTABlock } from './CTABlock';

/** Buttons side by side, all equally wide. */
export const CTARow = defineBlock(
  { items: eachOf(CTABlock.read) },
  memo(function CTARow(props) {
    const { containerStyle, items = [], plausibleService } = props;
    return (
      <View style={[FILLING, isInRow(props) && YIELDING]}>
        <View style={[styles.row, containerStyle]}>
          {items.map((item, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: buttons have no names, and never change places.
            <View key={place} style={styles.cell}>
              <CTABlock plausibleService={plausibleService} {...item} />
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
