import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { blocks } from '@framework/engagement/blocks/fields';
import { onlyBlocks } from '@framework/engagement/blocks/registry';
import type { ContentRecord, EngagementBlock } from '@framework/engagement/records';
import { drawBlock, drawBlocks } from '@framework/engagement/render/drawBlock';
import { toPlace } from '@framework/engagement/render/placement';
import { listRecords } from '@framework/engagement/service/listRecords';
import { boolean, fieldsOf, text } from '@framework/guards/readers';
import { boxStyle, withPlainCorners } from '@framework/guards/viewProps';
import { HorizontalList } from '@platform/controls/horizontalList';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { getNestedProps } from './nestedProps';

export const rowBlocks = onlyBlocks(
  'Text',
  'Image',
  'CTA',
  'ComponentRow',
  'InteractiveLike',
  'InteractiveShare',
);

/** Small blocks side by side. */
export const ComponentRow = defineBlock(
  {
    items: blocks,
    containerStyle: boxStyle,
    options: fieldsOf({ horizontalAlignment: text, verticalAlignment: text, scrollable: boolean }),
  },
  memo(function ComponentRow(props) {
    const { containerStyle, items, options = {} } = props;
    const { horizontalAlignment = 'left', scrollable, verticalAlignment = 'center' } = options;
    const alignment = {
      alignItems: toPlace(verticalAlignment),
      justifyContent: toPlace(horizontalAlignment),
    };
    const hasText = listRecords(items).some(({ private_type }) => private_type === 'Text');
    const getProps = ({ private_type }: EngagementBlock, { containerStyle: own }: ContentRecord) => ({
      ...getNestedProps(props),
      fromComponentRow: true,
      // A button keeps its width beside a text, which wraps.
      ...(hasText && private_type === 'CTA' && { containerStyle: [own, styles.button] }),
    });
    if (!scrollable) {
      return (
        <View style={[styles.row, containerStyle, alignment]}>{drawBlocks(rowBlocks, items, getProps)}</View>
      );
    }
    return (
      <HorizontalList
        contentContainerStyle={[styles.list, alignment]}
        data={listRecords(items)}
        keyExtractor={(_item, place) => String(place)}
        renderItem={({ item }) => drawBlock(rowBlocks, item, getProps)}
        showsHorizontalScrollIndicator={false}
        style={withPlainCorners(containerStyle)}
      />
    );
  }),
);

const styles = StyleSheet.create({
  button: { flexShrink: 0, maxWidth: '100%' },
  list: { flexGrow: 1 },
  // Without `maxWidth`, a phone lets the row grow with its texts wherever it isn't stretched.
  row: { flexDirection: 'row', maxWidth: '100%' },
});
