import { type PageNode, readPage } from './readPage';

/** Reads components whose type is their id. */
const read = (...components: readonly { id?: unknown; props?: object }[]) =>
  readPage(components.map(({ id = 0, ...component }) => ({ id, type: String(id), ...component })));

/** Formats the tree of a page: "1(2 3)" is the component 1 with the children 2 and 3. */
const outline = ({ childObjects, type }: PageNode): string =>
  childObjects ? `${type}(${childObjects.map(outline).join(' ')})` : type;

test.each<[string, string, object[]]>([
  ['no components', 'RootComponentV22(SerializableTextV22)', []],
  ['a root alone', '7', [{ id: 7, parent_id: 3 }]],
  [
    'nested components',
    'r(a(b) c)',
    [{ id: 'r' }, { id: 'a', parent_id: null }, { id: 'b', parent_id: 'a' }, { id: 'c', parent_id: null }],
  ],
  [
    'components whose parent is the root’s id, an id of another type or unknown',
    '1(2)',
    [
      { id: 1 },
      { id: 2, parent_id: null },
      { id: 3, parent_id: 1 },
      { id: 4, parent_id: '2' },
      { id: 5, parent_id: 9 },
    ],
  ],
  ['a component inside itself', '1(2(2))', [{ id: 1 }, { id: 2, parent_id: null }, { id: 2, parent_id: 2 }]],
])('a page with %s becomes the tree "%s"', (_what, tree, components) => {
  expect(outline(read(...components))).toBe(tree);
});

test('props that are null, empty lists or reserved names are omitted', () => {
  const props = { else: [], id: 7, ref: 'box', source: null, text: 'Hello' };
  expect(read({ props }).props).toEqual({ text: 'Hello' });
});

test.each<unknown>([{ components: [] }, 'a page of the web', [{ id: 1, type: 'RootV1' }, { id: 2 }]])(
  'the response %j is rejected',
  (response) => {
    expect(() => readPage(response)).toThrow('published page');
  },
);
