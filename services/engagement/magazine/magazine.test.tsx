import { localSettings } from '@config/local';
import '@framework/engagement/blocks/registerBlocks';
import { defaultBlockComponents } from '@framework/engagement/blocks/registry';
import { findCollection } from '@services/seed/collections';
import { findProduct } from '@services/seed/goods';
import { magazine } from './magazine';

const posts = Object.values(magazine).flat();

/** What stands in a field of any record of the magazine, or matches in any of its texts. */
const collect = (pattern: RegExp): string[] => [
  ...new Set([...JSON.stringify(posts).matchAll(pattern)].map(([, found = '']) => found)),
];

test('the app can draw every block of every post', () => {
  // What a post of full screens is called; the feed takes it apart by itself.
  const kinds = collect(/"private_type":"([^"]*)"/g).filter((kind) => kind !== 'StackableCard');
  expect(kinds.filter((kind) => !defaultBlockComponents.find(kind))).toEqual([]);
});

test('every product and collection that a post shows or leads to is in the shop', () => {
  const products = [...collect(/"productId":"([^"]*)"/g), ...collect(/\/(?:PDP|products)\/([\w-]+)/g)];
  const collections = collect(/\/(?:pindex|collections|touts)\/([\w-]+)/g);
  expect(products.filter((handle) => !findProduct(handle))).toEqual([]);
  expect(collections.filter((handle) => !findCollection(handle)?.products.length)).toEqual([]);
});

test('posts have ids of their own, and those that the app’s deployment names are there', () => {
  const ids = posts.map(({ id }) => id);
  expect(new Set(ids).size).toBe(ids.length);
  const named = Object.entries(localSettings(0)).filter(([name]) => /^(RULES|WISHLIST)_STORY/.test(name));
  expect(named.filter(([, id = '']) => !ids.includes(id))).toEqual([]);
});
