import { env } from '@framework/env/env';
import { connectApp } from '@services/testing/connectApp';
import { createCatalog } from '@/commerce/storefront/createCatalog';
import { queryClient } from '@/core/query/queryClient';
import { store } from '@/state/store';
import { SortingOptions } from './sortingOptions';

const services = connectApp();

const createShop = (region: 'US' | 'JP' = 'US') =>
  createCatalog(env.dataSource.shopify.shop[region], {
    country: region,
    language: region === 'JP' ? 'JA' : 'EN',
  });

const countRequests = async () => (await services.getReceivedRequests()).length;

function signIn(...tags: string[]) {
  store.dispatch({ type: 'auth/statusChanged', status: 'authenticated' });
  queryClient.setQueryData(['shopify', 'customer-tags'], tags);
}
afterEach(() => {
  store.dispatch({ type: 'auth/statusChanged', status: 'unauthenticated' });
  queryClient.clear();
});

test('a product has all details on its page, and fewer in a list, which takes one request', async () => {
  const shop = createShop();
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
  const shop = createShop('JP');
  const soldOut = '{"available":false}';
  const page = await shop.fetchProductIndex({ id: 'mens-sneakers', sortBy: 'PRICE DESC' });
  expect(page).toMatchObject({ handle: 'mens-sneakers', title: 'メンズ スニーカー' });
  const expectedOptions = SortingOptions.map(({ id, title }) => [title, id === 'PRICE DESC']);
  expect(page.sortingOptions?.map(({ label, isSelected }) => [label, isSelected])).toEqual(expectedOptions);
  const prices = page.products.map(({ maxPrice }) => maxPrice?.value.toNumber() ?? 0);
  expect(prices).toEqual(prices.toSorted((a, b) => b - a));
  for (const { availableSizes, variants } of page.products) {
    const availableTitles = variants?.filter(({ available }) => available).map(({ title }) => title);
    expect(availableSizes?.map(({ label }) => label)).toEqual(availableTitles);
  }

  const soldOutPage = await shop.fetchProductIndex({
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
  const shop = createShop();
  const list = async (refinements: Record<string, string[]>) =>
    (await shop.fetchProductIndex({ id: 'candles', refinements })).products;
  const cheap = await list({ 'filter.v.price': ['{"price":{"max":70.00}}'] });
  expect(cheap).not.toEqual([]);
  expect(cheap.filter(({ minPrice }) => minPrice?.value.gt(70)).map(({ title }) => title)).toEqual([]);
  // If a product is sold out, the filter considers all its sizes.
  expect(cheap.some(({ available }) => !available)).toBe(true);
});

test('a missing collection results in an empty page', async () => {
  expect(await createShop().fetchProductIndex({ id: 'none' })).toEqual({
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
  const page = await createShop().fetchProductIndex({ id: 'archive-access' });
  expect(page.products.length === 0).toBe(flag !== undefined);
  expect((['lacksAccess', 'requiresLogin', 'hasUsedAccess'] as const).filter((name) => page[name])).toEqual(
    flag ? [flag] : [],
  );
});
