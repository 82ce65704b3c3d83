import { isObject } from '@framework/guards/isObject';
import { readEntries, text } from '@framework/guards/readers';
import type { ContentRecord, EngagementPost, FeedPost, FeedTag, PostMessage } from '../records';
import { toText } from '../render/fillText';
import { giveIds } from './blockIds';

/** A post as the service sends it. What its editors wrote comes as JSON text. */
export type PostResponse = {
  id: string;
  published: string | number;
  message: string;
  title?: string;
  inbox?: unknown;
  attributes?: unknown;
};

/**
 * Leaves out what editors have cleared. A null counts as a missing field, except in a `type`: there the press of a card
 * tells one from the other.
 */
function readWritten(value: unknown): unknown {
  if (Array.isArray(value)) return value.filter((element) => element !== null).map(readWritten);
  if (!isObject(value)) return value;
  return readEntries(value, (name, field) => {
    if (field === null) return name === 'type' ? null : undefined;
    return readWritten(field);
  });
}

/** Reads the content of a post. Throws when the text is no JSON. */
export const parseMessage = (text: string): PostMessage => {
  const message = readWritten(JSON.parse(text));
  return isObject(message) ? message : {};
};

function readMessage(text: string): PostMessage {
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

/** Whether a post was published after the time in `lastFetch`. Before the first fetch none is new. */
export const isNewSince = (published: Date, lastFetch?: string): boolean =>
  lastFetch !== undefined && published.getTime() > Number.parseInt(lastFetch, 10);

/** A post of a feed; new when it was published after the feed was last fetched. */
export function toListedPost(response: PostResponse, lastFetch?: string): EngagementPost {
  const { id, inbox, title } = response;
  const published = new Date(response.published);
  const message = readMessage(response.message);
  return {
    id,
    published,
    isNew: isNewSince(published, lastFetch),
    message: { ...message, tags: getTagIds(message) },
    title,
    inbox,
  };
}

/** A post that was fetched by itself. It never counts as new. */
export const toSinglePost = ({ id, inbox, message, published, title }: PostResponse): EngagementPost => ({
  id,
  published: new Date(published),
  isNew: false,
  message: readMessage(message),
  title,
  inbox,
});

/**
 * Sorts posts by the editors' list of ids. Posts that are not in the list come first, and pinned posts stay at the top
 * or the bottom.
 */
export function sortPosts(posts: readonly EngagementPost[], order: unknown): EngagementPost[] {
  if (!Array.isArray(order)) return [...posts];
  // A post that is not listed has the place -1.
  const ordered = [...posts].sort((one, other) => order.indexOf(one.id) - order.indexOf(other.id));
  const getPin = ({ message }: EngagementPost) => message.content?.pin;
  return [
    ...ordered.filter((post) => getPin(post) === 'top'),
    ...ordered.filter((post) => getPin(post) !== 'top' && getPin(post) !== 'bottom'),
    ...ordered.filter((post) => getPin(post) === 'bottom'),
  ];
}

/** Makes a message into a post that can be rendered: the fields of its content replace those of the message. */
export function toFeedPost({ content, customids = [], id, tags, title }: PostMessage): FeedPost {
  const post = { id, name: title, tags, customids, ...content };
  return giveIds({ ...post, id: toText(post.id), name: text(post.name) });
}
