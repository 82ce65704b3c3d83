import type { EngagementBlock, FeedPost, Story } from '../records';
import { listRecords } from './listRecords';

/** Blocks have no ids of their own: each gets one from its post, its component id and its place. */

type Owner = { id?: string; name?: string };

const withIds = (blocks: readonly EngagementBlock[] | undefined, { id, name }: Owner): EngagementBlock[] =>
  listRecords(blocks).map((block, index) => ({
    ...block,
    id: block.cid ? `${id}:cid:${block.cid}:idx:${index}` : `${id}:idx:${index}`,
    name,
  }));

/** The story of a post, with ids for its blocks. */
export const transformStoryData = (post?: Partial<FeedPost>): Story => ({
  ...post?.story,
  private_blocks: withIds(post?.story?.private_blocks, post ?? {}),
});

/** The card itself, with ids for its blocks. */
export const transformCardData = <T extends EngagementBlock>(card: T): T => ({
  ...card,
  private_blocks: withIds(card.private_blocks, card),
});
