import type { MetaobjectsQuery } from '@/commerce/storefront/metaobjects.generated';
import { toSlides } from './toSlides';

type Node = MetaobjectsQuery['metaobjects']['edges'][number]['node'];

const image = (src: string) =>
  ({ __typename: 'MediaImage', id: 'gid://shop/MediaImage/1', image: { src } }) as const;

function createNode(handle: string, fields: Record<string, string>, src?: string): Node {
  return {
    id: `id of ${handle}`,
    handle,
    fields: Object.entries(fields).map(([key, value]) => ({
      key,
      value,
      reference: key === 'image' && src ? image(src) : null,
    })),
  };
}

const toPage = (nodes: Node[]): MetaobjectsQuery => ({
  metaobjects: {
    edges: nodes.map((node) => ({ cursor: '', node })),
    pageInfo: { endCursor: null, hasNextPage: false },
  },
});

test('returns the slides with an image, in the editors’ order', () => {
  const pages = [
    toPage([
      createNode(
        'last',
        { image: 'gid://shop/MediaImage/1', order: '10', title: 'Last' },
        'https://a.test/last.jpg',
      ),
      createNode('second', { image: 'https://a.test/second.jpg', order: '2' }),
    ]),
    null,
    toPage([
      createNode('deleted', { image: 'gid://shop/MediaImage/2', order: '1' }),
      createNode('', { image: 'https://a.test/third.jpg', order: '2', description: 'Third' }),
      createNode('first', { image: 'https://a.test/first.jpg' }),
    ]),
  ];
  expect(toSlides({ pages, pageParams: [] })).toEqual([
    { id: 'first', image: { uri: 'https://a.test/first.jpg' }, order: 0 },
    { id: 'second', image: { uri: 'https://a.test/second.jpg' }, order: 2 },
    { id: 'id of ', image: { uri: 'https://a.test/third.jpg' }, order: 2, description: 'Third' },
    { id: 'last', image: { uri: 'https://a.test/last.jpg' }, order: 10, title: 'Last' },
  ]);
});
