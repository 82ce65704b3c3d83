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

type Owner = { id?: string; name?: string };

/** Tells blocks which post they belong to, and those that lie in a card what its style takes of their width. */
function nameBlocks(block: EngagementBlock, owner: Owner): EngagementBlock {
  const postId = block.postId || owner.id || block.id;
  const post = { postId, name: owner.name || block.name };
  const card = block.private_type === 'Card' && { cardContainerStyle: block.containerStyle };
  return {
    id: owner.id,
    ...block,
    ...post,
    private_blocks: listRecords(block.private_blocks).map((child) =>
      nameBlocks({ ...post, ...child, ...card }, owner),
    ),
  };
}

export type DrawPost = ReturnType<typeof createPostDrawing>;

/** Makes the functions that draw the blocks of a renderer's post. Each block gets the `shared` props. */
export function createPostDrawing(registry: BlockRegistry, owner: Owner, shared: ContentRecord) {
  const getProps = () => shared;
  return {
    drawOne: (block: EngagementBlock) => drawBlock(registry, nameBlocks(block, owner), getProps),
    /** Draws a list of blocks. They go by the given id and name, or else by those of the renderer's post. */
    drawAll(
      blocks: readonly EngagementBlock[] | undefined,
      { id, name }: Owner = owner,
      bgPadding?: unknown,
    ) {
      const named = listRecords(blocks).map((block) =>
        nameBlocks({ ...block, id: id || block.id, name: name || block.name, bgPadding }, owner),
      );
      return drawBlocks(registry, named, getProps);
    },
  };
}
