import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { blocks } from '@framework/engagement/blocks/fields';
import { allBlocksBut } from '@framework/engagement/blocks/registry';
import { renderBlockList } from '@framework/engagement/render/renderBlock';
import { memo } from 'react';
import { Box, boxFields } from './Box';
import { getNestedProps } from './nestedProps';

export const containerBlocks = allBlocksBut('Container', 'FlexView', 'DashboardOrv');

/** Blocks one below the other, on an image where it is wanted. */
export const Container = defineBlock(
  { ...boxFields, items: blocks },
  memo(function Container({ items, ...props }) {
    if (!items?.length) return null;
    return <Box {...props}>{renderBlockList(containerBlocks, items, () => getNestedProps(props))}</Box>;
  }),
  { mayFillPage: true },
);
