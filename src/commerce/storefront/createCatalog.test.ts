import { env } from '@framework/env/env';
import { STATIC_CATEGORY_ID } from '@framework/shop-records/product/normalizeCategory';
import { connectApp } from '@services/testing/connectApp';
import { collectionSortingOptions } from '@/commerce/products/sortingOptions';
import { queryClient } from '@/core/query/queryClient';
import { store } from '@/state/store';
import { createCatalog } from './createCatalog';

const services = connectApp();
const shops = env.dataSource.shopify.shop;
const shop = createCatalog(shops.US);

const SNEAKER = 'field-high-ecru';
const slugs = (products: readonly { slug: string }[]) => products.map(({ slug }) => slug);
const countRequests = async () => (await services.getReceivedRequests()).length;

function signIn(...tags: string[]) {
  store.dispatch({ type: 'auth/statusChanged', status: 'authenticated' });
  queryClient.setQueryData(['shopify', 'customer-tags'], tags);
}
afterEach(() => {
  store.dispatch({ type: 'auth/statusChanged', status: 'unauthenticated' });
  queryClient.clear();
});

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

test('a product has all details on its page, and fewer in a list, which takes one request', async () => {
  const { products } = await shop.fetchProductIndex({ id: 'mens-sneakers', pageData: { limit: 3 } });
  const [first] = products;
  const full = await shop.fetchProduct({ id: first?.slug ?? '' });
  expect(full).toMatchObject({
    id: first?.id,
    type: 'full',
    available: true,
    newTitle: first?.newTitle,
    color: first?.color,
    descriptionHtml: expect.stringContaining('<p>'),
    metafields: { color: first?.color },
    swatches: first?.swatches,
    tags: first?.tags,
  });
  expect(`${full.newTitle} - ${full.color}`).toBe(full.title);
  expect(full.ctlProductsData).not.toHaveLength(0);
  expect(full.variants?.[0]).toMatchObject({
    optionValues: { Size: { isSelected: true, isSelectable: expect.any(Boolean) } },
    metafields: { product_variant_loyalty_point: expect.stringMatching(/^\d+$/) },
  });

  const before = await countRequests();
  const ids = products.map(({ id }) => id);
  const missingId = 'gid://shopify/Product/1';
  const listed = await shop.fetchAllProducts({ ids: [...ids.toReversed(), missingId] });
  expect(await countRequests()).toBe(before + 1);
  expect(listed.map(({ id, type }) => [id, type])).toEqual(ids.toReversed().map((id) => [id, 'reduced']));
  await expect(shop.fetchProduct({ id: missingId })).rejects.toThrow('Error fetching product');
});

test('a collection has the available sizes, and can be filtered and sorted', async () => {
  const japaneseShop = createCatalog(shops.JP, { country: 'JP', language: 'JA' });
  const soldOut = '{"available":false}';
  const page = await japaneseShop.fetchProductIndex({ id: 'mens-sneakers', sortBy: 'PRICE DESC' });
  expect(page).toMatchObject({ handle: 'mens-sneakers', title: 'メンズ スニーカー' });
  const expectedOptions = collectionSortingOptions.map(({ id, title }) => [title, id === 'PRICE DESC']);
  expect(page.sortingOptions?.map(({ label, isSelected }) => [label, isSelected])).toEqual(expectedOptions);
  const prices = page.products.map(({ maxPrice }) => maxPrice?.value.toNumber() ?? 0);
  expect(prices).toEqual(prices.toSorted((a, b) => b - a));
  for (const { availableSizes, variants } of page.products) {
    const availableTitles = variants?.filter(({ available }) => available).map(({ title }) => title);
    expect(availableSizes?.map(({ label }) => label)).toEqual(availableTitles);
  }

  const soldOutPage = await japaneseShop.fetchProductIndex({
    id: 'mens-sneakers',
    refinements: { 'filter.v.availability': [soldOut] },
  });
  expect(soldOutPage.products.length).toBeGreaterThan(0);
  expect(soldOutPage.products.some(({ available }) => available)).toBe(false);
  const counts = page.refinements?.find(({ id }) => id === 'filter.v.availability')?.values ?? [];
  expect(page.total).toBe(counts.reduce((sum, { count = 0 }) => sum + count, 0));
  expect(soldOutPage.total).toBe(counts.find(({ value }) => value !== soldOut)?.count);
});

test('a price filter only matches products with an available size at that price', async () => {
  const list = async (refinements: Record<string, string[]>) =>
    (await shop.fetchProductIndex({ id: 'candles', refinements })).products;
  const cheap = await list({ 'filter.v.price': ['{"price":{"max":70.00}}'] });
  expect(cheap).not.toEqual([]);
  expect(cheap.filter(({ minPrice }) => minPrice?.value.gt(70)).map(({ title }) => title)).toEqual([]);
  // If a product is sold out, the filter considers all its sizes.
  expect(cheap.some(({ available }) => !available)).toBe(true);
});

test('a missing collection results in an empty page', async () => {
  expect(await shop.fetchProductIndex({ id: 'none' })).toEqual({
    id: 'none',
    metafields: {},
    products: [],
  });
});

test.each([
  ['a member with its tag', ['LL-Archive-Access'], undefined],
  ['a member without it', ['other'], 'lacksAccess'],
  ['a member who has used it', ['LL-Archive-Access', 'LL-Archive-Access__purchased'], 'hasUsedAccess'],
  ['a guest', undefined, 'requiresLogin'],
] as const)('a collection for members only, for %s', async (_who, tags, flag) => {
  if (tags) signIn(...tags);
  const page = await shop.fetchProductIndex({ id: 'archive-access' });
  expect(page.products.length === 0).toBe(flag !== undefined);
  expect((['lacksAccess', 'requiresLogin', 'hasUsedAccess'] as const).filter((name) => page[name])).toEqual(
    flag ? [flag] : [],
  );
});

test('a refused request fails', async () => {
  const unauthorized = createCatalog({ ...shops.US, storefrontAccessToken: 'wrong' });
  await expect(unauthorized.fetchProduct({ id: SNEAKER })).rejects.toThrow('401');
});
