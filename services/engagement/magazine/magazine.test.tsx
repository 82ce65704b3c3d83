/*
 * Checks the finished posts as one JSON string, so blocks, links and image paths are found however
 * deeply they are nested. Most checks filter out what is right and compare the rest with an empty
 * list, so a failure names the culprits.
 */
import { localSettings } from '@config/local';
import '@framework/engagement/blocks/registerBlocks';
import { defaultBlockComponents } from '@framework/engagement/blocks/registry';
import { findCollection } from '@services/seed/collections';
import { findProduct } from '@services/seed/products';
import { postsByFeedType } from './magazine';

const posts = Object.values(postsByFeedType).flat();

/** Searches all posts for a pattern, and returns the unique matches of its group. */
const collect = (pattern: RegExp): string[] => [
  ...new Set([...JSON.stringify(posts).matchAll(pattern)].map(([, match = '']) => match)),
];

test('the app can render every block in every post', () => {
  // Full-screen posts are rendered by the feed, not by a block.
  const kinds = collect(/"private_type":"([^"]*)"/g).filter((kind) => kind !== 'StackableCard');
  expect(kinds.filter((kind) => !defaultBlockComponents.find(kind))).toEqual([]);
});

test('every product and collection in a post exists in the shop', () => {
  // Handles come from three places: `productId` fields, links to product pages and the paths of
  // product images.
  const products = [...collect(/"productId":"([^"]*)"/g), ...collect(/\/(?:PDP|products)\/([\w-]+)/g)];
  const collections = collect(/\/(?:pindex|collections|touts)\/([\w-]+)/g);
  expect(products.filter((handle) => !findProduct(handle))).toEqual([]);
  // An unknown collection and one without products both fail, as either would leave a link leading
  // to nothing.
  expect(collections.filter((handle) => !findCollection(handle)?.products.length)).toEqual([]);
});

test("every post has its own id, and the stories in the app's settings exist", () => {
  const ids = posts.map(({ id }) => id);
  // A set drops duplicates, so a repeated id makes it smaller than the list.
  expect(new Set(ids).size).toBe(ids.length);
  const named = Object.entries(localSettings(0)).filter(([name]) => /^(RULES|WISHLIST)_STORY/.test(name));
  expect(named.filter(([, id = '']) => !ids.includes(id))).toEqual([]);
});
