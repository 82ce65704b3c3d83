import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { toNumber } from '@framework/engagement/render/insets';
import { FULL_WIDTH } from '@framework/engagement/render/placement';
import { fieldsOf, readNumber, readText } from '@framework/guards/readers';
import { readBoxStyle } from '@framework/guards/viewProps';
import { memo } from 'react';
import { View } from 'react-native';

/** A line across the post. */
export const DividerBlock = defineBlock(
  { options: fieldsOf({ thickness: readNumber, color: readText }), containerStyle: readBoxStyle },
  memo(function DividerBlock({ accessibilityLabel, accessibilityRole, containerStyle, options }) {
    return (
      <View
        accessible={Boolean(accessibilityLabel || accessibilityRole)}
        style={[containerStyle, FULL_WIDTH]}
      >
        <View
          aria-label={accessibilityLabel}
          role={accessibilityRole}
          style={{ backgroundColor: options?.color, height: toNumber(options?.thickness) }}
        />
      </View>
    );
  }),
);
