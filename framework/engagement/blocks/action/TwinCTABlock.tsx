import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { isInRow, SHRINK_FIRST } from '@framework/engagement/blocks/layout/shrinking';
import { FULL_WIDTH } from '@framework/engagement/render/placement';
import { fieldsOf } from '@framework/guards/readers';
import { readBoxStyle } from '@framework/guards/viewProps';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CTABlock } from './CTABlock';

export const TwinCTABlock = defineBlock(
  {
    contents: fieldsOf({ leftCTA: CTABlock.read, rightCTA: CTABlock.read }),
    buttonSpacing: readBoxStyle,
  },
  memo(function TwinCTABlock(props) {
    const { buttonSpacing, containerStyle, contents, feedType, reportsClicks } = props;
    return (
      <View style={[FULL_WIDTH, isInRow(props) && SHRINK_FIRST]}>
        <View style={[styles.row, containerStyle]}>
          <View style={styles.cell}>
            <CTABlock feedType={feedType} {...contents?.leftCTA} reportsClicks={reportsClicks} />
          </View>
          <View style={[styles.cell, buttonSpacing]}>
            <CTABlock feedType={feedType} {...contents?.rightCTA} reportsClicks={reportsClicks} />
          </View>
        </View>
      </View>
    );
  }),
);

const styles = StyleSheet.create({
  cell: { flex: 1 },
  row: { alignItems: 'center', flexDirection: 'row' },
});
