import { isObject } from '@framework/guards/isObject';
import { readEntries, readText } from '@framework/guards/readers';
import type { ContentRecord, FeedPost, PostMessage } from '../records';
import { assignIds } from './blockIds';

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

/** Parses the content of a post. Returns no content if it is not valid JSON. */
export function parseMessageSafely(text: string): PostMessage {
  try {
    return parseMessage(text);
  } catch {
    return {};
  }
}

const getTagIds = ({ tags }: ContentRecord): string[] =>
  Array.isArray(tags) ? tags.flatMap((tag: unknown) => (isObject(tag) ? String(tag.id) : [])) : [];

/** A post of a feed, by the id under which editors sort it. */
export type ListedPost = { id: string; message: PostMessage };

export function toListedPost(response: PostResponse): ListedPost {
  const message = parseMessageSafely(response.message);
  return { id: response.id, message: { ...message, tags: getTagIds(message) } };
}

/** Sorts posts by the editors' list of ids. Unlisted posts come first, and pinned posts stay at the top or bottom. */
export function sortPosts(posts: readonly ListedPost[], listedIds: unknown): ListedPost[] {
  if (!Array.isArray(listedIds)) return [...posts];
  // Unlisted posts have the index -1.
  const sorted = [...posts].sort((a, b) => listedIds.indexOf(a.id) - listedIds.indexOf(b.id));
  const getPin = ({ message }: ListedPost) => message.content?.pin;
  return [
    ...sorted.filter((post) => getPin(post) === 'top'),
    ...sorted.filter((post) => getPin(post) !== 'top' && getPin(post) !== 'bottom'),
    ...sorted.filter((post) => getPin(post) === 'bottom'),
  ];
}

/** Converts a message to a renderable post: the fields of its content override those of the message. */
export function toFeedPost({ content, customids = [], id, tags, title }: PostMessage): FeedPost {
  const post = { id, name: title, tags, customids, ...content };
  return assignIds({ ...post, id: readText(post.id) ?? '', name: readText(post.name) });
}
