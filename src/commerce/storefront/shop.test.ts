import { connectApp } from '@services/testing/connectApp';
import { collectionSortingOptions } from '@/commerce/products/sortingOptions';
import { queryClient } from '@/core/query/queryClient';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { setStorageValue } from '@/core/storage/storage';
import { store } from '@/state/store';
import { fetchProduct, fetchProductIndex, fetchProducts } from './shop';

const services = connectApp();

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
  const product = await fetchProduct(SNEAKER);
  expect(product).toMatchObject({ slug: SNEAKER, title: 'Field High - Ecru' });
  for (const id of [product.id, btoa(product.id)]) expect(await fetchProduct(id)).toEqual(product);
});

test('products are returned in the order of the ids, without other records', async () => {
  const list = { id: 'mens-footwear', pageData: { limit: 2 } };
  const { id: collection, products } = await fetchProductIndex(list);
  const [first = '', second = ''] = products.map(({ id }) => id);
  const loaded = await fetchProducts([btoa(second), collection, `${first}0`, first]);
  expect(loaded.map(({ id }) => id)).toEqual([second, first]);
});

test('a collection can be paged forward and back, and marks the selected filters', async () => {
  const query = { id: 'mens-footwear', sortBy: 'PRICE DESC', pageData: { limit: 3 } };
  const first = await fetchProductIndex(query);
  expect(first.pageData).toMatchObject({ limit: 3, hasNextPage: true, prevCursor: undefined });
  const second = await fetchProductIndex({ ...query, pageData: first.pageData });
  expect(slugs(second.products)).not.toEqual(slugs(first.products));
  const { prevCursor } = second.pageData ?? {};
  const back = await fetchProductIndex({ ...query, pageData: { limit: 3, prevCursor } });
  expect(slugs(back.products)).toEqual(slugs(first.products));

  const sizes = first.refinements?.find(({ label }) => label === 'Size');
  const [size] = sizes?.values ?? [];
  if (!sizes || !size) throw new Error('The collection offers no sizes.');
  const refinements = { [sizes.id]: [size.value] };
  const filtered = await fetchProductIndex({ ...query, pageData: { limit: 250 }, refinements });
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
  await fetchProductIndex({ id: 'mens-footwear', pageData }).catch(() => undefined);
  const { body = '' } = (await services.getReceivedRequests()).at(-1) ?? {};
  const { first, last, after, before } = JSON.parse(body).variables;
  expect({ first, last, after, before }).toEqual(variables);
});

test('a product has all details on its page, and fewer in a list, which takes one request', async () => {
  const { products } = await fetchProductIndex({ id: 'mens-sneakers', pageData: { limit: 3 } });
  const [first] = products;
  const full = await fetchProduct(first?.slug ?? '');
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
  const listed = await fetchProducts([...ids.toReversed(), missingId]);
  expect(await countRequests()).toBe(before + 1);
  expect(listed.map(({ id, type }) => [id, type])).toEqual(ids.toReversed().map((id) => [id, 'reduced']));
  await expect(fetchProduct(missingId)).rejects.toThrow('Error fetching product');
});

test('a collection has the available sizes, and can be filtered and sorted', async () => {
  await setStorageValue(AsyncStorageKeys.Region, 'JP');
  const soldOut = '{"available":false}';
  const page = await fetchProductIndex({ id: 'mens-sneakers', sortBy: 'PRICE DESC' });
  expect(page).toMatchObject({ handle: 'mens-sneakers', title: 'Mens Sneakers' });
  const expectedOptions = collectionSortingOptions.map(({ id, title }) => [title, id === 'PRICE DESC']);
  expect(page.sortingOptions?.map(({ label, isSelected }) => [label, isSelected])).toEqual(expectedOptions);
  const prices = page.products.map(({ maxPrice }) => maxPrice?.value.toNumber() ?? 0);
  expect(prices).toEqual(prices.toSorted((a, b) => b - a));
  for (const { availableSizes, variants } of page.products) {
    const availableTitles = variants?.filter(({ available }) => available).map(({ title }) => title);
    expect(availableSizes?.map(({ label }) => label)).toEqual(availableTitles);
  }

  const soldOutPage = await fetchProductIndex({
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
    (await fetchProductIndex({ id: 'candles', refinements })).products;
  const cheap = await list({ 'filter.v.price': ['{"price":{"max":70.00}}'] });
  expect(cheap).not.toEqual([]);
  expect(cheap.filter(({ minPrice }) => minPrice?.value.gt(70)).map(({ title }) => title)).toEqual([]);
  // If a product is sold out, the filter considers all its sizes.
  expect(cheap.some(({ available }) => !available)).toBe(true);
});

test('a missing collection results in an empty page', async () => {
  expect(await fetchProductIndex({ id: 'none' })).toEqual({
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
  const page = await fetchProductIndex({ id: 'archive-access' });
  expect(page.products.length === 0).toBe(flag !== undefined);
  expect((['lacksAccess', 'requiresLogin', 'hasUsedAccess'] as const).filter((name) => page[name])).toEqual(
    flag ? [flag] : [],
  );
});

test('a product with 480 sizes has all of them, in two requests', async () => {
  const handle = 'ripley-straight-jean-indigo';
  const before = await countRequests();
  await services.setValue('lengths', { [handle]: 60 });
  const { variants } = await fetchProduct(handle);
  expect(new Set(variants.map(({ id }) => id)).size).toBe(8 * 60);
  expect(await countRequests()).toBe(before + 2);
  await services.setValue('lengths', {});
});
