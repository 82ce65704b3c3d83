import { CTABlock, isStretched } from '@framework/engagement/blocks/action/CTABlock';
import { type CommonBlockProps, defineBlock } from '@framework/engagement/blocks/defineBlock';
import { blocks } from '@framework/engagement/blocks/fields';
import { ImageBlock } from '@framework/engagement/blocks/image/ImageBlock';
import { hasOwnWidth } from '@framework/engagement/blocks/image/imageSize';
import { onlyBlocks } from '@framework/engagement/blocks/registry';
import type { EngagementBlock } from '@framework/engagement/records';
import {
  canWrap,
  FULL_WIDTH,
  getNestedProps,
  growFromText,
  isInRow,
  SHRINK_FIRST,
  SHRINK_LAST,
  toFlexAlignment,
} from '@framework/engagement/render/placement';
import { renderBlock, renderBlockList } from '@framework/engagement/render/renderBlock';
import { fieldsOf, readBoolean, readText } from '@framework/guards/readers';
import { readBoxStyle, resolveBorderRadius } from '@framework/guards/viewProps';
import { HorizontalList } from '@platform/controls/horizontalList';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

export const rowBlocks = onlyBlocks(
  'Text',
  'Image',
  'CTA',
  'ComponentRow',
  'InteractiveLike',
  'InteractiveShare',
);

/** Returns whether a block in a nested row can shrink. */
function canShrink(block: EngagementBlock): boolean {
  if (block.private_type === 'ComponentRow') return Boolean(blocks(block.items)?.some(canShrink));
  if (block.private_type === 'Image') return !hasOwnWidth(ImageBlock.read(block) ?? {});
  if (block.private_type === 'CTA') return isStretched(CTABlock.read(block));
  return canWrap(readText(block.text));
}

/** Returns whether a block takes the remaining width of the row. */
const grows = (block: EngagementBlock) => Boolean(readBoxStyle(block.containerStyle)?.flex);

/** Small blocks side by side. */
export const ComponentRow = defineBlock(
  {
    items: blocks,
    options: fieldsOf({
      horizontalAlignment: readText,
      verticalAlignment: readText,
      scrollable: readBoolean,
    }),
  },
  memo(function ComponentRow(props) {
    const { containerStyle, items = [], options = {} } = props;
    const { horizontalAlignment = 'left', scrollable, verticalAlignment = 'center' } = options;
    const alignment = {
      alignItems: toFlexAlignment(verticalAlignment),
      justifyContent: toFlexAlignment(horizontalAlignment),
    };
    const shrinkStyle = isInRow(props) && (items.some(canShrink) ? SHRINK_FIRST : SHRINK_LAST);
    // Several growing blocks are equally wide. A single one starts with the width of its text.
    const sharesWidth = items.filter(grows).length > 1;
    const getProps = (_block: EngagementBlock, { containerStyle }: CommonBlockProps) => ({
      ...getNestedProps(props),
      containerStyle: sharesWidth ? containerStyle : growFromText(containerStyle),
      fromComponentRow: true,
    });
    if (!scrollable) {
      const row = (
        <View style={[styles.row, shrinkStyle, containerStyle, alignment]}>
          {renderBlockList(rowBlocks, items, getProps)}
        </View>
      );
      return sharesWidth && !isInRow(props) ? <View style={FULL_WIDTH}>{row}</View> : row;
    }
    return (
      <HorizontalList
        contentContainerStyle={[styles.list, alignment]}
        data={items}
        keyExtractor={(_item, index) => String(index)}
        renderItem={({ item }) => renderBlock(rowBlocks, item, getProps)}
        showsHorizontalScrollIndicator={false}
        style={[styles.scroller, resolveBorderRadius(containerStyle)]}
      />
    );
  }),
);

const styles = StyleSheet.create({
  list: { flexGrow: 1 },
  row: { flexDirection: 'row' },
  // Otherwise, the list takes the full height on phones.
  scroller: { ...SHRINK_FIRST, flexGrow: 0, maxWidth: '100%' },
});
