/*
 * Turns a short list of collection handles into feed entries, taking titles, texts and pictures
 * from the seed data. Each entry wraps a second, serialized record with the same id, so a reader
 * must parse `message` separately.
 */
import { type Collection, findCollection } from '@services/seed/collections';
import type { Text } from '@services/seed/data/collections.data';
import { addressOf, collectionPicture } from '@services/seed/pictures';

/** Each post leads to a collection, and says what the shop says of it. */
const posts = [
  { tag: 'new', collection: 'new-arrivals' },
  { tag: 'stories', collection: 'the-linen-edit' },
  { tag: 'stories', collection: 'earth-tones' },
  { tag: 'new', collection: 'featured-footwear' },
] as const;

/**
 * A post's `tag` must equal one of these ids, or its message gets an empty list of tags.
 */
const tags = [
  { id: 'new', title: 'New', slug: 'new', order: 1 },
  { id: 'stories', title: 'Stories', slug: 'stories', order: 2 },
];

/**
 * English is the default text, and Japanese is an override for its language.
 */
const textBlock = (key: string, [english, japanese]: Text) => ({
  private_type: 'Text',
  key,
  text: english,
  localization: [{ language: 'ja', value: japanese }],
});

const messageOf = (id: string, tag: string, collection: Collection) => ({
  id,
  title: collection.title[0],
  tags: tags.filter((candidate) => candidate.id === tag),
  customids: [{ slug: collection.handle }],
  content: {
    private_type: 'Card',
    private_blocks: [
      {
        private_type: 'Image',
        key: `${id}-image`,
        source: { uri: addressOf(collectionPicture(collection, 1)) },
        ratio: '1',
      },
      textBlock(`${id}-title`, collection.title),
      textBlock(`${id}-text`, collection.about),
    ],
    actions: { type: 'deep-link', value: `/shop/pindex/${collection.handle}` },
  },
});

/** The Discover feed: a post's content is JSON text, as its editors save it. */
export const feed = {
  tags,
  posts: posts.flatMap(({ tag, collection: handle }, index) => {
    const collection = findCollection(handle);
    if (!collection) return [];
    // The index counts skipped collections too, so a missing one leaves a gap instead of
    // renumbering later posts. Each post is dated a day before the one above it, which keeps the
    // newest first.
    const id = String(index + 1);
    return {
      id,
      published: new Date(Date.UTC(2026, 7, 30 - index)).toISOString(),
      title: collection.title[0],
      inbox: null,
      message: JSON.stringify(messageOf(id, tag, collection)),
    };
  }),
};
