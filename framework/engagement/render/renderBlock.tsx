import type { ComponentType, ReactElement, ReactNode } from 'react';
import type { CommonBlockProps } from '../blocks/defineBlock';
import { type BlockComponent, type BlockRegistry, defaultBlockComponents } from '../blocks/registry';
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

type PostInfo = { id?: string; name?: string };

/** Passes blocks the id and name of their post, and those in a card its container style. */
function addPostInfo(block: EngagementBlock, postInfo: PostInfo): EngagementBlock {
  const postId = block.postId || postInfo.id || block.id;
  const post = { postId, name: postInfo.name || block.name };
  const card = block.private_type === 'Card' && { cardContainerStyle: block.containerStyle ?? {} };
  return {
    ...block,
    ...post,
    private_blocks: filterObjects(block.private_blocks).map((child) =>
      addPostInfo({ ...post, ...child, ...card }, postInfo),
    ),
  };
}

export type PostRenderer = {
  renderOne: (block: EngagementBlock) => ReactElement | null;
  /** Renders a list of blocks that belong to the given post, or else to the renderer's. */
  renderAll: (blocks?: readonly EngagementBlock[], post?: PostInfo, bgPadding?: unknown) => ReactNode;
};

/** Creates the functions that render the blocks of a renderer's post. Each block receives the `shared` props. */
export function createPostRenderer(postInfo: PostInfo, shared: ContentRecord): PostRenderer {
  const getProps = () => shared;
  return {
    renderOne: (block) => renderBlock(defaultBlockComponents, addPostInfo(block, postInfo), getProps),
    renderAll(blocks, post = postInfo, bgPadding) {
      const postBlocks = filterObjects(blocks).map((block) => addPostInfo({ ...block, bgPadding }, post));
      return renderBlockList(defaultBlockComponents, postBlocks, getProps);
    },
  };
}
