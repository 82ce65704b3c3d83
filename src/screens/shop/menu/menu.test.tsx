import type { ShopMenuItem } from '@/commerce/menus/ShopMenuItem';
import { getCategoryPath, getMenuItemPath, hasTarget } from './getMenuItemPath';
import { getMenuCollectionImage, getMenuCollectionPath, getMenuCollectionTitle } from './useMenuCollections';

const collectionId = 'gid://shopify/Collection/7';
const encodedId = encodeURIComponent(btoa(collectionId));

const entry = (overrides: Partial<ShopMenuItem>): ShopMenuItem => ({
  id: 'gid://shopify/MenuItem/1',
  resourceId: null,
  tags: [],
  title: 'Entry',
  type: 'HTTP',
  url: null,
  ...overrides,
});

test.each<[string, Partial<ShopMenuItem>, string | undefined]>([
  ['a collection', { resourceId: collectionId, type: 'COLLECTION' }, `/shop/pindex/${encodedId}`],
  [
    'a collection filtered by product type',
    { resourceId: collectionId, tags: ['beanie'], type: 'COLLECTION' },
    `/shop/pindex/${encodedId}?product_type=Beanies`,
  ],
  [
    'the full collection if the tag is not the first',
    { resourceId: collectionId, tags: ['new', 'beanie'], type: 'COLLECTION' },
    `/shop/pindex/${encodedId}`,
  ],
  ['the brands', { title: 'All Brands', type: 'PAGE', url: 'https://a.test' }, '/shop/brands'],
  [
    'a page with special characters in its URL',
    { title: 'A & B', type: 'PAGE', url: 'https://a.test/?b=1&injectedJS=2' },
    '/external?uri=https%3A%2F%2Fa.test%2F%3Fb%3D1%26injectedJS%3D2&title=A%20%26%20B',
  ],
  [
    'a page of another type',
    { type: 'SHOP_POLICY', url: 'https://a.test/p' },
    '/external?uri=https%3A%2F%2Fa.test%2Fp&title=Entry',
  ],
  ['no page without a URL', { type: 'PAGE' }, undefined],
  ['no page if its collection was deleted', { type: 'COLLECTION', url: 'https://a.test/c' }, undefined],
])('an entry opens %s', (_name, overrides, path) => {
  expect(getMenuItemPath(entry(overrides))).toBe(path);
});

test('an entry has no target if its submenu only contains deleted collections', () => {
  const [deletedEntry, page] = [entry({ type: 'COLLECTION' }), entry({ url: 'https://a.test' })];
  expect(
    [{ items: [deletedEntry] }, { items: [deletedEntry, page] }].map(({ items }) =>
      hasTarget({ ...deletedEntry, items }),
    ),
  ).toEqual([false, true]);
});

test.each([
  ['https://a.test/collections/ties & socks', '/shop/category/ties%20%26%20socks'],
  ['https://a.test/collections/', '/shop/category/gid%3A%2F%2Fshopify%2FMenuItem%2F1'],
  [null, '/shop/category/gid%3A%2F%2Fshopify%2FMenuItem%2F1'],
])('the submenu of an entry with the URL "%s" opens at %s', (url, path) => {
  expect(getCategoryPath(entry({ url }))).toBe(path);
});

const collection = {
  id: collectionId,
  handle: 'ties',
  title: 'Ties',
  image: { url: 'https://a.test/own.jpg' },
  metafields: [],
};

test.each([
  ['1-Featured | Silk Ties', ' Silk Ties'],
  ['Featured |', 'Ties'],
  ['Neckties', 'Neckties'],
  ['', 'Ties'],
])('a collection whose entry is titled "%s" is shown as "%s"', (title, expected) => {
  const featured = { collection, menuItem: entry({ title }) };
  expect(getMenuCollectionTitle(featured)).toBe(expected);
  expect(getMenuCollectionImage(featured)).toBe('https://a.test/own.jpg');
});

test.each<[string, object, Partial<ShopMenuItem>, string]>([
  ['a collection opens its products', {}, { type: 'COLLECTION' }, '/shop/pindex/ties'],
  [
    'a web page opens that page',
    { onlineStoreUrl: 'https://a.test/pages/ties' },
    { type: 'PAGE' },
    '/external?uri=https%3A%2F%2Fa.test%2Fpages%2Fties&title=Ties',
  ],
  [
    'an article opens the article',
    {},
    { type: 'ARTICLE', url: 'https://a.test/ties' },
    '/external?uri=https%3A%2F%2Fa.test%2Fties&title=Ties',
  ],
])('the image of %s', (_name, fields, overrides, path) => {
  expect(
    getMenuCollectionPath({ collection: { ...collection, ...fields }, menuItem: entry(overrides) }),
  ).toBe(path);
});
