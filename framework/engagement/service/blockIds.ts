import { isObject } from '@framework/guards/isObject';
import { readEntries } from '@framework/guards/readers';
import type { ContentRecord, FeedPost } from '../records';

type GetId = (block: ContentRecord) => string;

/**
 * Creates ids from the parent's id, the block's component id, and its index. "in" marks the blocks of a block, and
 * "idx" those of a story.
 */
function createIdGenerator(parentId: string, kind: 'in' | 'idx'): GetId {
  let index = 0;
  return ({ cid }) => {
    const id = [parentId, ...(cid ? ['cid', cid] : []), kind, index].join(':');
    index += 1;
    return id;
  };
}

export const getPostId = (blockId: string): string => blockId.replace(/:(?:cid|idx|in):.*/, '');

/**
 * Assigns an id to every block of a post, because editors set none. A story has the id of the post or card that opens
 * it. A banner's id omits its index if its component id is unique in the post: the device stores the id when the banner
 * is closed, and editors may move the banner.
 */
export function assignIds(post: FeedPost): FeedPost {
  const isBannerWithUniqueCid = ({ cid, private_type }: ContentRecord) =>
    private_type === 'DismissibleBanner' &&
    Boolean(cid) &&
    JSON.stringify(post).split(`"cid":${JSON.stringify(cid)}`).length === 2;
  const assignInValue = (value: unknown, getId: GetId): unknown => {
    if (Array.isArray(value)) return value.map((entry) => assignInValue(entry, getId));
    if (!isObject(value)) return value;
    if (!value.private_type) return readEntries(value, (_, part) => assignInValue(part, getId));
    const positionalId = getId(value);
    const id = isBannerWithUniqueCid(value) ? `${post.id}:cid:${value.cid}` : positionalId;
    return { ...assignInBlock(value, id), id };
  };
  const assignInBlock = (block: ContentRecord, id: string) => {
    const [getId, getStoryBlockId] = [createIdGenerator(id, 'in'), createIdGenerator(id, 'idx')];
    return readEntries(block, (field, value) => {
      if (field !== 'story' || !isObject(value)) return assignInValue(value, getId);
      const story = readEntries(value, (_, part) => assignInValue(part, getStoryBlockId));
      return { ...story, id, postId: post.id, name: post.name };
    });
  };
  return { ...post, ...assignInBlock(post, post.id) };
}
