import { onlyBlocks } from '@framework/engagement/blocks/registry';
import type { EngagementBlock } from '@framework/engagement/records';
import { drawBlocks } from '@framework/engagement/render/drawBlock';
import { getHorizontalInsets, toNumber } from '@framework/engagement/render/insets';
import { toPlace } from '@framework/engagement/render/placement';
import { memo } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { getNestedProps, type LayoutRecord } from './nestedProps';

type Column = {
  options?: { flex?: number; verticalAlignment?: string; horizontalAlignment?: string };
  containerStyle?: StyleProp<ViewStyle>;
  items?: readonly EngagementBlock[];
};

type Props = LayoutRecord & { contents?: { left?: Column; right?: Column } };

export const columnBlocks = onlyBlocks(
  'Text',
  'Image',
  'CTA',
  'ComponentRow',
  'CreateContent',
  'Divider',
  'Container',
  'IconText',
  'InteractiveCountdown',
  'InteractiveLike',
  'InteractivePoll',
  'InteractiveQuiz',
  'InteractiveShare',
  'ImageWithOverlay',
);

/** Two columns, which share the width by their `flex`. */
export const FlexView = memo(function FlexView(props: Props) {
  const { cardContainerStyle, containerStyle, contents = {} } = props;
  const { width: windowWidth } = useWindowDimensions();
  const width = windowWidth - getHorizontalInsets(containerStyle, StyleSheet.flatten(cardContainerStyle));
  const flexOf = (column?: Column) => toNumber(column?.options?.flex) || 1;
  const flexOfBoth = flexOf(contents.left) + flexOf(contents.right);
  return (
    <View style={containerStyle}>
      <View style={styles.row}>
        {(['left', 'right'] as const).map((side) => {
          const column = contents[side];
          const { horizontalAlignment = side, verticalAlignment = 'top' } = column?.options ?? {};
          const flex = flexOf(column);
          const parentWidth = (width * flex) / flexOfBoth - getHorizontalInsets(column?.containerStyle);
          return (
            <View
              key={side}
              style={[column?.containerStyle, { alignSelf: toPlace(verticalAlignment), flex }]}
            >
              <View style={[styles.items, { alignItems: toPlace(horizontalAlignment) }]}>
                {drawBlocks(columnBlocks, column?.items, () => ({ ...getNestedProps(props), parentWidth }))}
              </View>
            </View>
          );
        })}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  items: { width: '100%' },
  row: { alignItems: 'center', flexDirection: 'row' },
});
