import { useContext } from 'react';
import { defaultBlockComponents } from '../blocks/registry';
import type { EngagementBlock } from '../records';
import { filterObjects } from '../service/filterObjects';
import { CardContext, EngagementContext } from './contexts';
import { renderBlockList } from './renderBlock';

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

/** A post of a feed. Presses on its blocks are reported with its id and name. */
export const Post = ({ post }: { post: EngagementBlock }) => (
  <CardContext value={{ id: post.id, name: post.name }}>
    <PostBlocks blocks={[post]} />
  </CardContext>
);

/** A part of a story that is shown one part at a time: a block, or a list of blocks. */
export const StoryPart = ({ part }: { part: EngagementBlock }) => (
  <PostBlocks blocks={defaultBlockComponents.find(part.private_type) ? [part] : part.private_blocks} />
);
