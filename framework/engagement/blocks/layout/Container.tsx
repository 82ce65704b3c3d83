import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { blocks } from '@framework/engagement/blocks/fields';
import { allBlocksExcept } from '@framework/engagement/blocks/registry';
import { renderBlockList } from '@framework/engagement/render/renderBlock';
import { memo } from 'react';
import { Box, boxFields } from './Box';
import { getNestedProps } from './nestedProps';

/** All blocks but containers, columns, and the shopper's dashboard. */
export const containerBlocks = allBlocksExcept('Container', 'FlexView', 'DashboardOrv');

/** Blocks one below the other, with an optional background image. */
export const Container = defineBlock(
  { ...boxFields, items: blocks },
  memo(function Container({ items, ...props }) {
    if (!items?.length) return null;
    return <Box {...props}>{renderBlockList(containerBlocks, items, () => getNestedProps(props))}</Box>;
  }),
  { canFillPage: true },
);
