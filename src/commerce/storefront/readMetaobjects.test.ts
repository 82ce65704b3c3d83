import { transformMetaobjectData } from './readMetaobjects';

test('a metaobject becomes a flat record, with the records that its fields refer to', () => {
  const image = { __typename: 'Metaobject', id: 'gid://shopify/Metaobject/2' } as const;
  const fields = [
    { key: 'title', value: 'A', reference: null },
    { key: 'title', value: 'B' },
    { key: 'image', value: image.id, reference: image },
    { key: 'text', value: null },
  ];
  expect(
    [
      { id: '1', handle: 'one', fields },
      { id: '2', handle: 'two' },
    ].map((metaobject) => transformMetaobjectData(metaobject)),
  ).toEqual([
    { id: '1', handle: 'one', title: 'B', image: image.id, image_reference: image, text: null },
    { id: '2', handle: 'two' },
  ]);
});
