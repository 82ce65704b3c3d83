import {
  type ComponentType,
  type PropsWithChildren,
  type ReactElement,
  type ReactNode,
  useContext,
} from 'react';
import type { CommonBlockProps } from '../blocks/defineBlock';
import { type BlockComponent, type BlockRegistry, defaultBlockComponents } from '../blocks/registry';
import type { ContentRecord, EngagementBlock } from '../records';
import { filterObjects } from '../service/filterObjects';
import { BlockBoundary } from './BlockBoundary';
import { EngagementContext } from './contexts';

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
  key: string | number | undefined = block.id,
): ReactElement | null {
  const Block = registry.find(block.private_type) as AnyBlock | undefined;
  if (!Block) return null;
  const fields = Block.read(block) ?? {};
  return (
    <BlockBoundary key={key}>
      <Block {...fields} {...getProps(block, fields)}>
        {renderBlockList(registry, block.private_blocks, getProps)}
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

/** Passes the style of each card to the blocks in it, whose size depends on it. */
function addCardStyles(block: EngagementBlock): EngagementBlock {
  const card = block.private_type === 'Card' && { cardContainerStyle: block.containerStyle ?? {} };
  return {
    ...block,
    private_blocks: filterObjects(block.private_blocks).map((child) => addCardStyles({ ...child, ...card })),
  };
}

/** Blocks of a post or a story, with all blocks in them. */
export function PostBlocks({ blocks }: { blocks?: readonly EngagementBlock[] }) {
  const { feedType } = useContext(EngagementContext);
  return renderBlockList(defaultBlockComponents, filterObjects(blocks).map(addCardStyles), () => ({
    feedType,
    reportsClicks: true,
  }));
}

/** Reports the presses in a post with its id and name. */
export function PostProvider({ children, post: { id, name } }: PropsWithChildren<{ post: EngagementBlock }>) {
  const context = useContext(EngagementContext);
  return (
    <EngagementContext value={{ ...context, post: { ...context.post, id, name } }}>
      {children}
    </EngagementContext>
  );
}

/** A post of a feed. */
export const Post = ({ post }: { post: EngagementBlock }) => (
  <PostProvider post={post}>
    <PostBlocks blocks={[post]} />
  </PostProvider>
);

/** A part of a story that is shown one part at a time: a block, or a list of blocks. */
export const StoryPart = ({ part }: { part: EngagementBlock }) => (
  <PostBlocks blocks={defaultBlockComponents.find(part.private_type) ? [part] : part.private_blocks} />
);
