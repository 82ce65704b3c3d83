import { env } from '@framework/env/env';
import { STATIC_CATEGORY_ID } from '@framework/shop-records';
import { connectApp } from '@services/testing/connectApp';
import { createCatalog } from './createCatalog';

const services = connectApp();
const store = env.dataSource.shopify.shop.US;
const shop = createCatalog(store);

const SNEAKER = 'field-high-ecru';
const slugs = (products: readonly { slug: string }[]) => products.map(({ slug }) => slug);
const countRequests = async () => (await services.getReceivedRequests()).length;

test('a product is the same, whether it is loaded by handle or by either form of its id', async () => {
  const product = await shop.fetchProduct({ id: SNEAKER });
  expect(product).toMatchObject({ slug: SNEAKER, title: 'Field High - Ecru' });
  for (const id of [product.id, btoa(product.id)]) expect(await shop.fetchProduct({ id })).toEqual(product);
});

test('products are returned in the order of the ids, without other records; handles are not supported', async () => {
  const { products } = await shop.fetchProductIndex({ id: 'mens-footwear', pageData: { limit: 2 } });
  const [first = '', second = ''] = products.map(({ id }) => id);
  const collection = (await shop.fetchCategory({ id: 'mens-footwear' })).id;
  const loaded = await shop.fetchAllProducts({ ids: [btoa(second), collection, `${first}0`, first] });
  expect(loaded.map(({ id }) => id)).toEqual([second, first]);
  const before = await countRequests();
  await expect(shop.fetchAllProducts({ ids: [first, SNEAKER] })).rejects.toHaveProperty('errors');
  expect(await countRequests()).toBe(before);
});

test('a collection can be paged forward and back, and marks the selected filters', async () => {
  const query = { id: 'mens-footwear', sortBy: 'PRICE DESC', pageData: { limit: 3 } };
  const first = await shop.fetchProductIndex(query);
  expect(first.pageData).toMatchObject({ limit: 3, hasNextPage: true, prevCursor: undefined });
  const second = await shop.fetchProductIndex({ ...query, pageData: first.pageData });
  expect(slugs(second.products)).not.toEqual(slugs(first.products));
  const { prevCursor } = second.pageData ?? {};
  const back = await shop.fetchProductIndex({ ...query, pageData: { limit: 3, prevCursor } });
  expect(slugs(back.products)).toEqual(slugs(first.products));

  const sizes = first.refinements?.find(({ label }) => label === 'Size');
  const [size] = sizes?.values ?? [];
  if (!sizes || !size) throw new Error('The collection offers no sizes.');
  const refinements = { [sizes.id]: [size.value] };
  const filtered = await shop.fetchProductIndex({ ...query, pageData: { limit: 250 }, refinements });
  expect(filtered.products).toHaveLength(size.count ?? 0);
  const values = filtered.refinements?.flatMap(({ values = [] }) => values);
  expect(values?.filter(({ isSelected }) => isSelected)).toMatchObject([{ value: size.value }]);
});

test.each([
  [undefined, { first: 20 }],
  [{ limit: 40 }, { first: 40 }],
  [{ prevCursor: 'a' }, { last: 20, before: 'a' }],
  [
    { limit: 5, nextCursor: 'b', prevCursor: 'a' },
    { first: 5, after: 'b' },
  ],
])('a page of a collection with %j is requested with %j', async (pageData, variables) => {
  await shop.fetchProductIndex({ id: 'mens-footwear', pageData }).catch(() => undefined);
  const { body = '' } = (await services.getReceivedRequests()).at(-1) ?? {};
  const { first, last, after, before } = JSON.parse(body).variables;
  expect({ first, last, after, before }).toEqual(variables);
});

test('categories are loaded one by one or as a list', async () => {
  expect(await shop.fetchCategory({ id: 'mens-footwear' })).toMatchObject({ title: 'Mens Footwear' });
  await expect(shop.fetchCategory({ id: 'no-such-shelf' })).rejects.toMatchObject({
    errors: [{ code: 'INVALID_CATEGORY_FRAGMENT' }],
  });
  const root = await shop.fetchCategory({ id: STATIC_CATEGORY_ID.root, query: { limit: 5 } });
  expect(root).toMatchObject({ title: '', categories: { length: 5 } });
});

test('a search finds products, and suggests products while typing', async () => {
  const { products } = await shop.fetchProductResults({ searchTerm: 'runner', sortBy: 'TITLE ASC' });
  const titles = products.map(({ title }) => title);
  expect(titles.length).toBeGreaterThan(10);
  expect(titles).toEqual(titles.toSorted());
  const [suggestion] = await shop.fetchProductSuggestions('runn');
  expect(suggestion).toEqual({ id: expect.stringMatching(/^\d+$/), value: expect.any(String) });
});

test('a refused request fails', async () => {
  const unauthorized = createCatalog({ ...store, storefrontAccessToken: 'wrong' });
  await expect(unauthorized.fetchProduct({ id: SNEAKER })).rejects.toThrow('401');
});
