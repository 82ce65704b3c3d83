import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { blocks, textBoxStyle } from '@framework/engagement/blocks/fields';
import { onlyBlocks } from '@framework/engagement/blocks/registry';
import { getHorizontalInsets } from '@framework/engagement/render/insets';
import {
  FULL_WIDTH,
  getNestedProps,
  isInRow,
  MAX_PARENT_WIDTH,
  SHRINK_FIRST,
  toFlexAlignment,
} from '@framework/engagement/render/placement';
import { renderBlockList } from '@framework/engagement/render/renderBlock';
import { fieldsOf, type Read, readNumber, readText } from '@framework/guards/readers';
import { memo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

const column = fieldsOf({
  options: fieldsOf({ flex: readNumber, verticalAlignment: readText, horizontalAlignment: readText }),
  containerStyle: textBoxStyle,
  items: blocks,
});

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
export const FlexView = defineBlock(
  { contents: fieldsOf({ left: column, right: column }) },
  memo(function FlexView(props) {
    const { cardContainerStyle, containerStyle, contents = {} } = props;
    const { width: windowWidth } = useWindowDimensions();
    const width = windowWidth - getHorizontalInsets(containerStyle, cardContainerStyle);
    const getFlex = (side?: Read<typeof column>) => side?.options?.flex || 1;
    const totalFlex = getFlex(contents.left) + getFlex(contents.right);
    return (
      <View style={[MAX_PARENT_WIDTH, isInRow(props) && SHRINK_FIRST, containerStyle]}>
        <View style={styles.row}>
          {(['left', 'right'] as const).map((side) => {
            const column = contents[side];
            const { horizontalAlignment = side, verticalAlignment = 'top' } = column?.options ?? {};
            const flex = getFlex(column);
            const parentWidth = (width * flex) / totalFlex - getHorizontalInsets(column?.containerStyle);
            return (
              <View
                key={side}
                style={[column?.containerStyle, { alignSelf: toFlexAlignment(verticalAlignment), flex }]}
              >
                <View style={[styles.items, { alignItems: toFlexAlignment(horizontalAlignment) }]}>
                  {renderBlockList(columnBlocks, column?.items, () => ({
                    ...getNestedProps(props),
                    parentWidth,
                  }))}
                </View>
              </View>
            );
          })}
        </View>
      </View>
    );
  }),
);

const styles = StyleSheet.create({
  items: { width: '100%' },
  row: { ...FULL_WIDTH, alignItems: 'center', flexDirection: 'row' },
});
