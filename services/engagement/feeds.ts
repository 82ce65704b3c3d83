import { tags as known, magazine } from './magazine/magazine';
import type { Post } from './post';
import { PRODUCT_SERVICE } from './products';
import { type Attributes, meets } from './profiles';
import { type Language, writeIn } from './words';

/** What a post depends on beside its own content. */
export type Reader = {
  language: Language;
  /** The address of the product service that knows names in the reader's language, and prices in their money. */
  products: string;
};

const DAY_MS = 86_400_000;
const today = Date.now();
const all = Object.values(magazine).flat();
const places = new Map(all.map(({ id }, index) => [id, index]));

/** A post as the app is sent it: what its editors wrote is JSON text. */
export function toAnswer({ content, id, pin, tags, title }: Post, { language, products }: Reader) {
  const message = {
    id,
    title,
    tags: known.filter((tag) => tags.includes(tag.id)),
    customids: [{ slug: id }],
    content: { ...content, pin },
  };
  return {
    id,
    title: title[language],
    inbox: null,
    published: new Date(today - (places.get(id) ?? 0) * DAY_MS).toISOString(),
    message: writeIn(language, message).replaceAll(PRODUCT_SERVICE, products),
  };
}

const isFor = ({ only = {}, unless }: Post, shopper: Attributes) =>
  meets(shopper, only) && !(unless && meets(shopper, unless));

/** The posts of a kind that fit the shopper and have one of the tags, and the subjects that these are about. */
export function chooseContent(
  messageType: number,
  tags: readonly string[],
  shopper: Attributes,
  reader: Reader,
) {
  const posts = (magazine[messageType] ?? []).filter(
    (post) => (!tags.length || tags.some((tag) => post.tags.includes(tag))) && isFor(post, shopper),
  );
  const subjects = known.filter(({ id, order }) => order && posts.some((post) => post.tags.includes(id)));
  return {
    tags: subjects.map((tag) => ({ ...tag, title: tag.title[reader.language] })),
    posts: posts.map((post) => toAnswer(post, reader)),
  };
}

/** The links to a post name it by a text of its editors'; here, each is named by its id. */
export const findPost = (id: string): Post | undefined => all.find((post) => post.id === id);

const getOrder = (messageType: number) => magazine[messageType]?.map(({ id }) => id);

export const appSettings = { sort: getOrder(1), sortStacked: getOrder(2) };
