import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { runHook } from '@tests/harness/runHook';
import { queryClient } from '@/core/query/queryClient';
import { MissingData } from './answer';
import { definePagedQuery, useDefinedPages } from './definePagedQuery';
import { infiniteDataToData } from './infiniteDataToData';

type Item = { id: string; price: string };
type Page = { items: Item[]; last: string | undefined };

/** A service's list, of which a page holds the three items after a given one, or those from a place on. */
let items: string[];
let price: string;
let isNumbered: boolean;
/** Items that the service leaves out of its pages. */
const HIDDEN = '123';
let isBroken: boolean;
const asked: (string | undefined)[] = [];

const itemsQuery = definePagedQuery((mayShrink: boolean = false) => ({
  key: ['shopify', 'items'],
  fetch: async (after: string | undefined, pages: number): Promise<Page> => {
    asked.push(after);
    if (isBroken) throw new GraphQLClientError({ status: 200 });
    const start = isNumbered ? Number(after ?? 0) : items.indexOf(after ?? '') + 1;
    if (mayShrink && after && start === 0) throw new MissingData();
    const end = start + 3 * pages;
    const ids = items.slice(start, end);
    const last = isNumbered ? String(end) : ids.at(-1);
    const page = ids.filter((id) => !HIDDEN.includes(id)).map((id) => ({ id, price }));
    return { items: page, last: end < items.length ? last : undefined };
  },
  mayShrink,
  getNext: (page) => page?.last,
  filterItems: (page, isWanted) => ({ ...page, items: page.items.filter(({ id }) => isWanted(id)) }),
  access: 'everybody',
}));

/** Opens the list with its first three pages: "a" to "i". */
async function open({ all = 'abcdefghijkl', mayShrink = false, numbered = false } = {}) {
  items = [...all];
  price = '';
  isNumbered = numbered;
  isBroken = false;
  queryClient.clear();
  const screen = runHook(() => useDefinedPages(itemsQuery(mayShrink)));
  for (let count = 1; count <= 3; count += 1) {
    await screen.until(({ data, isFetching }) => data?.pages.length === count && !isFetching);
    if (count < 3) void screen.getCurrent().fetchNextPage();
  }
  asked.length = 0;
  return screen;
}

const getShown = () =>
  infiniteDataToData(itemsQuery().read(), (page) => page?.items)
    ?.map((item) => item.id + item.price)
    .join(' ');

test.each([
  ['nothing has changed', 'abcdefghijkl', 'a b c d! e! f! g h i', 'c'],
  ['an item is new', 'abcdXefghijkl', 'a b c d! X! e! f g h i', 'c'],
  ['an item is gone', 'abcefghijkl', 'a b c e! f! g! h i', 'c'],
  ['an item has moved up', 'abcdiefghjkl', 'a b c d! i! e! f g h', 'c'],
  ['an item has moved down', 'abcefghijkld', 'a b c e! f! g! h i', 'c'],
  ['all are new', 'abcXYZdefghijkl', 'a b c X! Y! Z!', 'c'],
  ['all its items are hidden', 'abc123ghijkl', 'a b c g h i', 'c'],
  ['the list ends there', 'abcd', 'a b c d!', 'c'],
])(
  'a list that is refetched asks for the page on show alone, when %s',
  async (_name, now, expected, from) => {
    const screen = await open();
    screen.getCurrent().noteShown(['e']);
    items = [...now];
    price = '!';
    await itemsQuery().invalidate();
    expect(getShown()).toBe(expected);
    expect(asked).toEqual([from]);
    screen.close();
  },
);

test.each([
  ['each page that one of two screens shows', ['f', 'g'], 'a b c d! e! f! g! h! i!'],
  ['the whole list of screens that do not tell what they show', [], 'a! b! c! d! e! f! g! h! i!'],
])('%s is refetched, one after another', async (_name, ids, expected) => {
  const screens = [await open(), runHook(() => useDefinedPages(itemsQuery()))];
  await screens[1]?.until(({ data }) => data);
  for (const [index, id] of ids.entries()) screens[index]?.getCurrent().noteShown([id]);
  price = '!';
  await itemsQuery().invalidate();
  await screens[0]?.until(() => getShown() === expected);
  for (const screen of screens) screen.close();
});

test('the other pages are refetched when they come on show, and no item stands twice in the end', async () => {
  const screen = await open();
  screen.getCurrent().noteShown(['a']);
  items = ['X', ...items];
  price = '!';
  await itemsQuery().invalidate();
  expect(getShown()).toBe('X! a! b! c d e f g h i');
  for (const id of ['c', 'd', 'f', 'i', 'a']) {
    screen.getCurrent().noteShown([id]);
    await screen.until(() => !queryClient.isFetching());
  }
  await screen.getCurrent().fetchNextPage();
  expect(getShown()).toBe('X! a! b! c! d! e! f! g! h! i! j! k! l!');
  expect(asked).toHaveLength(5);
  screen.close();
});

test('an item that has moved down to a page that was read before its own is found there', async () => {
  const screen = await open();
  screen.getCurrent().noteShown(['e']);
  items = [...'bcdaefghijkl'];
  await itemsQuery().invalidate();
  screen.getCurrent().noteShown(['c', 'e']);
  await screen.until(() => getShown() === 'b c d a e f g h i');
  screen.close();
});

test('what follows is found after all items of the last page have moved up', async () => {
  const screen = await open({ all: 'abcdefg' });
  screen.getCurrent().noteShown(['e']);
  items = [...'abcefgX'];
  await itemsQuery().invalidate();
  await screen.until(() => getShown() === 'a b c e f g X');
  screen.close();
});

test('what a change has put on top is read alone, wherever the shopper is in the list', async () => {
  const screen = await open();
  screen.getCurrent().noteShown(['i']);
  items = ['X', ...items];
  await itemsQuery().readTop();
  expect(getShown()).toBe('X a b c d e f g h i');
  screen.getCurrent().noteShown(['d']);
  expect(asked).toEqual([undefined]);

  await screen.getCurrent().reload();
  expect(getShown()).toBe('X a b');
  screen.close();
});

test('a page that comes on show while another one is read follows it', async () => {
  const screen = await open();
  screen.getCurrent().noteShown(['a']);
  price = '!';
  await itemsQuery().invalidate();
  screen.getCurrent().noteShown(['d']);
  screen.getCurrent().noteShown(['h']);
  await screen.until(() => getShown() === 'a! b! c! d! e! f! g! h! i!');
  screen.close();
});

test('a page that could not be refetched stays stale, though a further one comes', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const screen = await open();
  screen.getCurrent().noteShown(['e']);
  isBroken = true;
  await itemsQuery().invalidate();
  isBroken = false;
  price = '!';
  await screen.getCurrent().fetchNextPage();
  screen.getCurrent().noteShown(['e']);
  await screen.until(() => getShown() === 'a b c d! e! f! g h i j! k! l!');
  screen.close();
});

test('a list in numbered places goes on to its end after a new item has come on top', async () => {
  const screen = await open({ numbered: true });
  screen.getCurrent().noteShown(['a']);
  items = ['X', ...items];
  await itemsQuery().invalidate();
  for (const id of ['c', 'f']) {
    screen.getCurrent().noteShown([id]);
    await screen.until(() => !queryClient.isFetching());
  }
  const { fetchNextPage } = screen.getCurrent();
  while ((await fetchNextPage()).hasNextPage);
  expect(getShown()).toBe('X a b c d e f g h i j k l');
  screen.close();
});

test('a list goes on after its next page was refused', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const screen = await open();
  isBroken = true;
  expect((await screen.getCurrent().fetchNextPage()).isError).toBe(true);
  isBroken = false;
  await screen.getCurrent().fetchNextPage();
  expect(getShown()).toBe('a b c d e f g h i j k l');
  screen.close();
});

test.each([
  ['its last item', 'abcdefghijklmnpqrst', 'p q r s'],
  ['the last items of two pages', 'abcdefghijkmnpqrst', 'p q r s t'],
])('a list goes on after %s left it', async (_name, now, added) => {
  const screen = await open({ all: 'abcdefghijklmnopqrst', mayShrink: true });
  for (let count = 4; count <= 5; count += 1) await screen.getCurrent().fetchNextPage();
  const known = getShown();
  items = [...now];
  await screen.getCurrent().fetchNextPage();
  expect(getShown()).toBe(`${known} ${added}`);
  screen.close();
});

test('a list that could not begin again can still be read on', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const screen = await open();
  isBroken = true;
  await screen.getCurrent().reload();
  isBroken = false;
  await screen.until((list) => list.isError && list.hasNextPage);
  await screen.getCurrent().fetchNextPage();
  expect(getShown()).toBe('a b c d e f');
  screen.close();
});
