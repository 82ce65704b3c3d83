import { findCollection } from '@services/seed/collections';
import { addressOf, collectionPicture } from '@services/seed/pictures';

type Post = { id: string; tag: string; title: string; text: string; collection: string };

const posts: readonly Post[] = [
  {
    id: '1',
    tag: 'new',
    title: 'Just landed',
    text: 'Fresh in this week, from makers old and new.',
    collection: 'new-arrivals',
  },
  {
    id: '2',
    tag: 'stories',
    title: 'The Linen Edit',
    text: 'Light cloth for long days.',
    collection: 'the-linen-edit',
  },
  {
    id: '3',
    tag: 'stories',
    title: 'Earth Tones',
    text: 'Clay, moss, tobacco: colours that get along.',
    collection: 'earth-tones',
  },
  {
    id: '4',
    tag: 'new',
    title: 'On Foot',
    text: 'The pairs everyone is asking about.',
    collection: 'featured-footwear',
  },
];

const tags = [
  { id: 'new', title: 'New', slug: 'new', order: 1 },
  { id: 'stories', title: 'Stories', slug: 'stories', order: 2 },
];

function messageOf({ id, tag, title, text, collection }: Post) {
  const target = findCollection(collection);
  const address = target ? addressOf(collectionPicture(target, 1)) : '';
  return {
    id,
    title,
    tags: tags.filter((candidate) => candidate.id === tag),
    customids: [{ slug: collection }],
    content: {
      private_type: 'Card',
      private_blocks: [
        { private_type: 'Image', key: `${id}-image`, source: address, ratio: '1' },
        { private_type: 'Text', key: `${id}-title`, text: title },
        { private_type: 'Text', key: `${id}-text`, text },
      ],
      actions: { type: 'deep-link', value: `/shop/pindex/${collection}` },
    },
  };
}

/** The Discover feed: a post's content is JSON text, as its editors save it. */
export const feed = {
  tags,
  posts: posts.map((post, index) => ({
    id: post.id,
    published: new Date(Date.UTC(2026, 7, 30 - index)).toISOString(),
    title: post.title,
    inbox: null,
    message: JSON.stringify(messageOf(post)),
  })),
};
