import type { ComponentType, ReactElement, ReactNode } from 'react';
import type { CommonBlockProps } from '../blocks/defineBlock';
import type { BlockComponent, BlockRegistry } from '../blocks/registry';
import type { ContentRecord, EngagementBlock } from '../records';
import { filterObjects } from '../service/filterObjects';
import { BlockBoundary } from './BlockBoundary';

/** Returns the key of a block in a list. Blocks without an id are identified by their index. */
export const dataKeyExtractor = (
  { component, id, key, private_type }: EngagementBlock,
  index: string | number = 'unknown',
): string => `${id || key || index}-${component || private_type || ''}`;

type AnyBlock = ComponentType<ContentRecord> & Pick<BlockComponent, 'read'>;

/** Returns the props that override a block's own fields. `fields` are the block's parsed fields. */
type GetProps = (block: EngagementBlock, fields: CommonBlockProps) => CommonBlockProps;

/**
 * Renders a block and its children, using one registry. Each receives its own fields, overridden by the result of
 * `getProps`.
 */
export function renderBlock(
  registry: BlockRegistry,
  block: EngagementBlock,
  getProps: GetProps = () => ({}),
  key?: string | number,
): ReactElement | null {
  const { private_blocks, private_type } = block;
  const Block = registry.find(private_type) as AnyBlock | undefined;
  if (!Block) return null;
  const fields = Block.read(block) ?? {};
  return (
    <BlockBoundary key={key ?? dataKeyExtractor(block)}>
      <Block {...fields} {...getProps(block, fields)}>
        {renderBlockList(registry, private_blocks, getProps)}
      </Block>
    </BlockBoundary>
  );
}

/** Blocks may lack ids, so their index identifies them. */
export const renderBlockList = (
  registry: BlockRegistry,
  blocks?: readonly EngagementBlock[],
  getProps?: GetProps,
): ReactNode => filterObjects(blocks).map((block, index) => renderBlock(registry, block, getProps, index));
