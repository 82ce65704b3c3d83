import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { isAccessible } from '@framework/engagement/render/blockHelpers';
import { fieldsOf } from '@framework/guards/readers';
import { readBoxStyle } from '@framework/guards/viewProps';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CTABlock } from './CTABlock';

/** Two buttons, one above the other. */
export const StackedButtons = defineBlock(
  {
    contents: fieldsOf({ topCTA: CTABlock.read, bottomCTA: CTABlock.read }),
    buttonSpacing: readBoxStyle,
  },
  memo(function StackedButtons({
    accessibilityLabel,
    accessibilityRole,
    buttonSpacing,
    containerStyle,
    contents,
  }) {
    return (
      <View
        accessible={isAccessible(accessibilityLabel, accessibilityRole)}
        aria-label={accessibilityLabel}
        role={accessibilityRole}
        style={[styles.buttons, containerStyle]}
      >
        <View style={buttonSpacing}>
          <CTABlock {...contents?.topCTA} />
        </View>
        <CTABlock {...contents?.bottomCTA} />
      </View>
    );
  }),
);

// Distributes the buttons over a fixed height.
const styles = StyleSheet.create({ buttons: { justifyContent: 'space-around' } });
