import { isObject } from '@framework/guards/isObject';
import { readEntries, readText } from '@framework/guards/readers';
import type { ContentRecord, FeedPost, PostMessage } from '../records';

/* Converts the service's responses to the posts that the feed renders. */

/** A post as sent by the service. Its content is a JSON string. */
export type PostResponse = { id: string; message: string };

/**
 * Removes fields that editors have cleared. Null counts as a missing field, except in a `type`, where a card's press
 * handler distinguishes the two.
 */
function removeNulls(value: unknown): unknown {
  if (Array.isArray(value)) return value.filter((element) => element !== null).map(removeNulls);
  if (!isObject(value)) return value;
  return readEntries(value, (name, field) => {
    if (field === null) return name === 'type' ? null : undefined;
    return removeNulls(field);
  });
}

/** Parses the content of a post. Throws if it is not valid JSON. */
export const parseMessage = (text: string): PostMessage => {
  const message = removeNulls(JSON.parse(text));
  return isObject(message) ? message : {};
};

/** Converts a response to a post, which has no content if the response is not valid JSON. */
export function readPost({ message }: PostResponse): FeedPost {
  try {
    return toFeedPost(parseMessage(message));
  } catch {
    return { id: '' };
  }
}

/** Converts a message to a renderable post: the fields of its content override those of the message. */
export function toFeedPost({ content, customids = [], id, tags, title }: PostMessage): FeedPost {
  const tagIds = Array.isArray(tags) ? tags.flatMap((tag) => (isObject(tag) ? String(tag.id) : [])) : [];
  const post = { id, name: title, tags: tagIds, customids, ...content };
  return assignIds({ ...post, id: readText(post.id) ?? '', name: readText(post.name) });
}

/**
 * Returns the posts in the order of the editors' list of ids. Unlisted ones come first, pinned ones at the ends. Without
 * a list, the posts keep the service's order.
 */
export function sortPosts(responses: readonly PostResponse[], listedIds: unknown): FeedPost[] {
  if (!Array.isArray(listedIds)) return responses.map(readPost);
  const getPosition = ({ pin }: FeedPost) => (pin === 'top' ? -1 : Number(pin === 'bottom'));
  return (
    [...responses]
      // Unlisted posts have the index -1.
      .sort((a, b) => listedIds.indexOf(a.id) - listedIds.indexOf(b.id))
      .map(readPost)
      .sort((a, b) => getPosition(a) - getPosition(b))
  );
}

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
function assignIds(post: FeedPost): FeedPost {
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
