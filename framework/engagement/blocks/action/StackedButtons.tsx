import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { isAccessible } from '@framework/engagement/render/blockHelpers';
import { fieldsOf } from '@framework/guards/readers';
import { boxStyle } from '@framework/guards/viewProps';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CTABlock } from './CTABlock';

/** Two buttons, one above the other. */
export const StackedButtons = defineBlock(
  {
    contents: fieldsOf({ topCTA: CTABlock.read, bottomCTA: CTABlock.read }),
    buttonSpacing: boxStyle,
    containerStyle: boxStyle,
  },
  memo(function StackedButtons({
    accessibilityLabel,
    accessibilityRole,
    buttonSpacing,
    containerStyle,
    contents,
  }) {
    // The buttons share a given height; without one, each has its own.
    const cell = containerStyle?.height !== undefined && styles.cell;
    return (
      <View
        accessible={isAccessible(accessibilityLabel, accessibilityRole)}
        aria-label={accessibilityLabel}
        role={accessibilityRole}
        style={containerStyle}
      >
        <View style={[cell, buttonSpacing]}>
          <CTABlock {...contents?.topCTA} />
        </View>
        <View style={cell}>
          <CTABlock {...contents?.bottomCTA} />
        </View>
      </View>
    );
  }),
);

const styles = StyleSheet.create({ cell: { flexGrow: 1, flexShrink: 1 } });
