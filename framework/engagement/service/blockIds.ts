import { isObject } from '@framework/guards/isObject';
import { readEntries } from '@framework/guards/readers';
import type { ContentRecord, FeedPost } from '../records';

type GetId = (block: ContentRecord) => string;

/** Makes ids out of the id of what is around a block, the block's component id, and its place there. */
function countIn(around: string, kind: 'in' | 'idx'): GetId {
  let place = 0;
  return ({ cid }) => {
    const id = [around, ...(cid ? ['cid', cid] : []), kind, place].join(':');
    place += 1;
    return id;
  };
}

/** Finds the post in the id of one of its blocks. */
export const getPostId = (blockId: string): string => blockId.replace(/:(?:cid|idx|in):.*/, '');

/**
 * Returns every block of a post an id of its own, since editors give them none. A story has the id of the post or card
 * that it opens from. That of a banner leaves out its place, if nothing else in the post has its component id: the
 * device keeps it when the banner is closed, and editors may move the banner.
 */
export function giveIds(post: FeedPost): FeedPost {
  const hasOwnCid = ({ cid, private_type }: ContentRecord) =>
    private_type === 'DismissibleBanner' &&
    Boolean(cid) &&
    JSON.stringify(post).split(`"cid":${JSON.stringify(cid)}`).length === 2;
  const readValue = (value: unknown, getId: GetId): unknown => {
    if (Array.isArray(value)) return value.map((entry) => readValue(entry, getId));
    if (!isObject(value)) return value;
    if (!value.private_type) return readEntries(value, (_, part) => readValue(part, getId));
    const placedId = getId(value);
    const id = hasOwnCid(value) ? `${post.id}:cid:${value.cid}` : placedId;
    return { ...readBlock(value, id), id };
  };
  const readBlock = (block: ContentRecord, id: string) => {
    const [getId, getStoryId] = [countIn(id, 'in'), countIn(id, 'idx')];
    return readEntries(block, (field, value) => {
      if (field !== 'story' || !isObject(value)) return readValue(value, getId);
      const story = readEntries(value, (_, part) => readValue(part, getStoryId));
      return { ...story, id, postId: post.id, name: post.name };
    });
  };
  return { ...post, ...readBlock(post, post.id) };
}
