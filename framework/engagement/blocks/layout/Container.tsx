import { allBlocksBut } from '@framework/engagement/blocks/registry';
import type { EngagementBlock } from '@framework/engagement/records';
import { drawBlocks } from '@framework/engagement/render/drawBlock';
import { memo } from 'react';
import { Box, type BoxRecord } from './Box';
import { getNestedProps, type LayoutRecord } from './nestedProps';

type Props = LayoutRecord & BoxRecord & { items?: readonly EngagementBlock[] };

export const containerBlocks = allBlocksBut('Container', 'FlexView', 'DashboardOrv');

/** Blocks one below the other, on a picture where it is wanted. */
export const Container = memo(function Container({ items, ...props }: Props) {
  if (!items?.length) return null;
  return <Box {...props}>{drawBlocks(containerBlocks, items, () => getNestedProps(props))}</Box>;
});
