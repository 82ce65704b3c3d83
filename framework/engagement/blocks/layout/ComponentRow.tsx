import { onlyBlocks } from '@framework/engagement/blocks/registry';
import type { EngagementBlock } from '@framework/engagement/records';
import { drawBlock, drawBlocks } from '@framework/engagement/render/drawBlock';
import { toPlace } from '@framework/engagement/render/placement';
import { listRecords } from '@framework/engagement/service/listRecords';
import { HorizontalList } from '@platform/controls/horizontalList';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { getNestedProps, type LayoutRecord } from './nestedProps';

type Props = LayoutRecord & {
  items?: readonly EngagementBlock[];
  options?: { horizontalAlignment?: string; verticalAlignment?: string; scrollable?: boolean };
};

export const rowBlocks = onlyBlocks(
  'Text',
  'Image',
  'CTA',
  'ComponentRow',
  'InteractiveLike',
  'InteractiveShare',
);

/** Small blocks side by side. */
export const ComponentRow = memo(function ComponentRow(props: Props) {
  const { containerStyle, items, options = {} } = props;
  const { horizontalAlignment = 'left', scrollable, verticalAlignment = 'center' } = options;
  const alignment = { alignItems: toPlace(verticalAlignment), justifyContent: toPlace(horizontalAlignment) };
  const hasText = listRecords(items).some(({ private_type }) => private_type === 'Text');
  const getProps = ({ containerStyle: own, private_type }: EngagementBlock) => ({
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
      style={containerStyle}
    />
  );
});

const styles = StyleSheet.create({
  button: { flexShrink: 0, maxWidth: '100%' },
  list: { flexGrow: 1 },
  // Without `maxWidth`, a phone lets the row grow with its texts wherever it isn't stretched.
  row: { flexDirection: 'row', maxWidth: '100%' },
});
