import { isObject } from '@framework/guards/isObject';
import { readEntries, readText } from '@framework/guards/readers';
import type { ContentRecord, EngagementPost, FeedPost, FeedTag, PostMessage } from '../records';
import { toText } from '../render/fillText';
import { assignIds } from './blockIds';

/** A post as sent by the service. Its content is a JSON string. */
export type PostResponse = {
  id: string;
  published: string | number;
  message: string;
  title?: string;
  inbox?: unknown;
  attributes?: unknown;
};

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

function parseMessageSafely(text: string): PostMessage {
  try {
    return parseMessage(text);
  } catch {
    return {};
  }
}

const getTagIds = ({ tags }: ContentRecord): string[] =>
  Array.isArray(tags) ? tags.flatMap((tag: unknown) => (isObject(tag) ? String(tag.id) : [])) : [];

export const toFeedTag = (tag: FeedTag): FeedTag => ({
  ...tag,
  id: toText(tag.id),
  slug: toText(tag.slug),
  title: toText(tag.title),
});

/** Returns whether a post was published after `lastFetch`. Before the first fetch, no post is new. */
export const isNewSince = (published: Date, lastFetch?: string): boolean =>
  lastFetch !== undefined && published.getTime() > Number.parseInt(lastFetch, 10);

/** Converts a post of a feed. It is new if it was published after the feed was last fetched. */
export function toListedPost(response: PostResponse, lastFetch?: string): EngagementPost {
  const { id, inbox, title } = response;
  const published = new Date(response.published);
  const message = parseMessageSafely(response.message);
  return {
    id,
    published,
    isNew: isNewSince(published, lastFetch),
    message: { ...message, tags: getTagIds(message) },
    title,
    inbox,
  };
}

/** Converts a post that was fetched individually. It never counts as new. */
export const toSinglePost = ({ id, inbox, message, published, title }: PostResponse): EngagementPost => ({
  id,
  published: new Date(published),
  isNew: false,
  message: parseMessageSafely(message),
  title,
  inbox,
});

/** Sorts posts by the editors' list of ids. Unlisted posts come first, and pinned posts stay at the top or bottom. */
export function sortPosts(posts: readonly EngagementPost[], listedIds: unknown): EngagementPost[] {
  if (!Array.isArray(listedIds)) return [...posts];
  // Unlisted posts have the index -1.
  const sorted = [...posts].sort((a, b) => listedIds.indexOf(a.id) - listedIds.indexOf(b.id));
  const getPin = ({ message }: EngagementPost) => message.content?.pin;
  return [
    ...sorted.filter((post) => getPin(post) === 'top'),
    ...sorted.filter((post) => getPin(post) !== 'top' && getPin(post) !== 'bottom'),
    ...sorted.filter((post) => getPin(post) === 'bottom'),
  ];
}

/** Converts a message to a renderable post: the fields of its content override those of the message. */
export function toFeedPost({ content, customids = [], id, tags, title }: PostMessage): FeedPost {
  const post = { id, name: title, tags, customids, ...content };
  return assignIds({ ...post, id: toText(post.id), name: readText(post.name) });
}
