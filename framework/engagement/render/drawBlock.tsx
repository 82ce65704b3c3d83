import type { ComponentType, ReactElement, ReactNode } from 'react';
import type { BlockRegistry } from '../blocks/registry';
import type { ContentRecord, EngagementBlock } from '../records';
import { listRecords } from '../service/listRecords';
import { BlockBoundary } from './BlockBoundary';

/** The key of a block in a list. A block without an id goes by its place. */
export const dataKeyExtractor = (
  { component, id, key, private_type }: EngagementBlock,
  place: string | number = 'unknown',
): string => `${id || key || place}-${component || private_type || ''}`;

/**
 * Draws a block and those that lie in it, all through one registry. Each gets its own fields, and over them what
 * `getProps` gives for it.
 */
export function drawBlock(
  registry: BlockRegistry,
  block: EngagementBlock,
  getProps: (block: EngagementBlock) => ContentRecord = () => ({}),
  key?: string | number,
): ReactElement | null {
  const { private_blocks, private_type, ...fields } = block;
  const Block = registry.find(private_type) as ComponentType<ContentRecord> | undefined;
  if (!Block) return null;
  return (
    <BlockBoundary key={key ?? dataKeyExtractor(block)}>
      <Block {...fields} {...getProps(block)}>
        {drawBlocks(registry, private_blocks, getProps)}
      </Block>
    </BlockBoundary>
  );
}

/** Blocks may lack ids, so that their place tells them apart. */
export const drawBlocks = (
  registry: BlockRegistry,
  blocks?: readonly EngagementBlock[],
  getProps?: (block: EngagementBlock) => ContentRecord,
): ReactNode => listRecords(blocks).map((block, index) => drawBlock(registry, block, getProps, index));
