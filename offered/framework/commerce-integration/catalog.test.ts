import { env } from '@framework/env/env';
import { STATIC_CATEGORY_ID } from '@framework/shop-records/CommerceProduct';
import { connectApp } from '@services/testing/connectApp';
import { createShopifyIntegration } from './createShopifyIntegration';
import type { IntegrationConfig } from './sharedVariables';

const services = connectApp();

const createConfig = (region: 'JP' | 'US'): IntegrationConfig => ({
  ...env.dataSource.shopify.shop[region],
  country: region,
  language: region === 'JP' ? 'JA' : 'EN',
  includeInventory: true,
  includeProductOptions: true,
  includeProductVariants: true,
});

const shop = createShopifyIntegration(createConfig('US'));

const SNEAKER = 'field-high-ecru';
const slugs = (products: readonly { slug: string }[]) => products.map(({ slug }) => slug);
/** Returns the number of requests that an operation sends. */
async function countRequests(run: () => Promise<unknown>): Promise<number> {
  const before = await services.getReceivedRequests();
  await run().catch(() => undefined);
  return (await services.getReceivedRequests()).length - before.length;
}

describe('a product', () => {
  test('has all its details, whether it is loaded by handle or by either form of its id', async () => {
    const product = await shop.fetchProduct({ id: SNEAKER });
    expect(product).toMatchObject({
      slug: SNEAKER,
      title: 'Field High - Ecru',
      price: { currencyCode: 'USD' },
      variants: expect.arrayContaining([
        expect.objectContaining({ optionValues: { Size: expect.objectContaining({ isSelected: true }) } }),
      ]),
    });
    expect(product.images.length).toBeGreaterThan(1);
    for (const id of [product.id, btoa(product.id)]) {
      expect(await shop.fetchProduct({ id })).toEqual(product);
    }
  });

  test('that does not exist causes an error with a code', async () => {
    const failure = { errors: [{ code: 'INVALID_PRODUCT_FRAGMENT', message: expect.any(String) }] };
    await expect(shop.fetchProduct({ id: 'no-such-shoe' })).rejects.toEqual(failure);
  });

  test('has the language and currency of the region', async () => {
    const product = await createShopifyIntegration(createConfig('JP')).fetchProduct({ id: SNEAKER });
    expect(product).toMatchObject({
      title: expect.stringMatching(/[ァ-ヶ]/),
      price: { currencyCode: 'JPY' },
    });
  });
});

test('products are returned in the order of the ids, without other records; handles are not supported', async () => {
  const { products } = await shop.fetchProductIndex({ id: 'mens-footwear', pageData: { limit: 2 } });
  const [first = '', second = ''] = products.map(({ id }) => id);
  const collection = (await shop.fetchCategory({ id: 'mens-footwear' })).id;
  const loaded = await shop.fetchAllProducts({ ids: [btoa(second), collection, `${first}0`, first] });
  expect(loaded.map(({ id }) => id)).toEqual([second, first]);
  expect(await countRequests(() => shop.fetchAllProducts({ ids: [first, SNEAKER] }))).toBe(0);
});

describe('a collection', () => {
  const query = { id: 'mens-footwear', sortBy: 'PRICE DESC', pageData: { limit: 3 } };

  test('can be sorted and paged forward and back', async () => {
    const first = await shop.fetchProductIndex(query);
    const prices = first.products.map(({ price }) => Number(price?.value));
    expect(prices).toEqual(prices.toSorted((a, b) => b - a));
    expect(first.sortingOptions.filter(({ isSelected }) => isSelected)).toMatchObject([{ id: 'PRICE DESC' }]);
    expect(first.pageData).toMatchObject({ limit: 3, hasNextPage: true, prevCursor: undefined });

    const second = await shop.fetchProductIndex({ ...query, pageData: first.pageData });
    expect(slugs(second.products)).not.toEqual(slugs(first.products));
    const { prevCursor } = second.pageData;
    const back = await shop.fetchProductIndex({ ...query, pageData: { limit: 3, prevCursor } });
    expect(slugs(back.products)).toEqual(slugs(first.products));
  });

  test('can be filtered by the values it offers, and marks the selected ones', async () => {
    const { refinements } = await shop.fetchProductIndex(query);
    const sizes = refinements.find(({ label }) => label === 'Size');
    const [size] = sizes?.values ?? [];
    if (!sizes || !size) throw new Error('The collection offers no sizes.');
    const selected = { [sizes.id]: [size.value] };
    const filtered = await shop.fetchProductIndex({
      ...query,
      pageData: { limit: 250 },
      refinements: selected,
    });
    expect(filtered.products).toHaveLength(size.count);
    const values = filtered.refinements.flatMap(({ values }) => values);
    expect(values.filter(({ isSelected }) => isSelected)).toMatchObject([{ value: size.value }]);
  });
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
  const { products, sortingOptions } = await shop.fetchProductResults({
    searchTerm: 'runner',
    sortBy: 'TITLE ASC',
  });
  const titles = products.map(({ title }) => title);
  expect(titles.length).toBe(20);
  expect(titles).toEqual(titles.toSorted());
  expect(sortingOptions.some(({ isSelected }) => isSelected)).toBe(false);
  const [suggestion] = await shop.fetchProductSuggestions('runn');
  expect(suggestion).toEqual({ id: expect.stringMatching(/^\d+$/), value: expect.any(String) });
});

test('a refused request fails', async () => {
  const unauthorized = createShopifyIntegration({ ...createConfig('US'), storefrontAccessToken: 'wrong' });
  await expect(unauthorized.fetchProduct({ id: SNEAKER })).rejects.toThrow('401');
});
