import type { Language } from '@services/seed/localizedText';
import { toLocalizedJson } from './bilingual';
import { tags as allTags, postsByFeedType } from './magazine/magazine';
import type { Post } from './post';
import { PRODUCT_SERVICE } from './products';
import { type Attributes, meetsConditions } from './profiles';

/** The shopper's settings on which a post depends. */
type Reader = {
  language: Language;
  /** The URL of the product service with the shopper's language and currency. */
  productServiceUrl: string;
};

const DAY_MS = 86_400_000;
const now = Date.now();
const allPosts = Object.values(postsByFeedType).flat();
const positions = new Map(allPosts.map(({ id }, index) => [id, index]));

/** Converts a post to the format that the app receives. The editors' content is a JSON text inside it. */
export function toResponse(
  { content, id, pin, slug = id, tags, title }: Post,
  { language, productServiceUrl }: Reader,
) {
  const message = {
    id,
    title,
    tags: allTags.filter((tag) => tags.includes(tag.id)),
    customids: [{ slug }],
    content: { ...content, pin },
  };
  return {
    id,
    title: title[language],
    inbox: null,
    published: new Date(now - (positions.get(id) ?? 0) * DAY_MS).toISOString(),
    message: toLocalizedJson(language, message).replaceAll(PRODUCT_SERVICE, productServiceUrl),
  };
}

const isVisibleTo = ({ only = {}, unless }: Post, shopper: Attributes) =>
  meetsConditions(shopper, only) && !(unless && meetsConditions(shopper, unless));

/**
 * Returns the posts of one type that the shopper may see and that have one of the tags, with their subjects: the tags
 * that shoppers see.
 */
export function chooseContent(
  messageType: number,
  tags: readonly string[],
  shopper: Attributes,
  reader: Reader,
) {
  const posts = (postsByFeedType[messageType] ?? []).filter(
    (post) => (!tags.length || tags.some((tag) => post.tags.includes(tag))) && isVisibleTo(post, shopper),
  );
  const subjects = allTags.filter(({ id, order }) => order && posts.some((post) => post.tags.includes(id)));
  return {
    tags: subjects.map((tag) => ({ ...tag, title: tag.title[reader.language] })),
    posts: posts.map((post) => toResponse(post, reader)),
  };
}

export const findPost = (id: string): Post | undefined => allPosts.find((post) => post.id === id);

/** Finds a post by the name in its links. */
export const findNamedPost = (name: string): Post | undefined =>
  allPosts.find(({ id, slug = id }) => slug === name);

const listPostIds = (messageType: number) => postsByFeedType[messageType]?.map(({ id }) => id);

export const appSettings = { sort: listPostIds(1), sortStacked: listPostIds(2) };
