import type { BlockRegistry } from '../blocks/registry';
import type { ContentRecord, EngagementBlock } from '../records';
import { listRecords } from '../service/listRecords';
import { drawBlock, drawBlocks } from './drawBlock';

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
