import { env } from '@framework/env/env';
import { connectApp } from '@services/testing/connectApp';
import { waitFor } from '@tests/harness/waitFor';
import { fetchCollections } from '@/commerce/collections/collections';
import { fetchMenu } from '@/commerce/menus/menus';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { setStorageValues } from '@/core/storage/storage';
import { fetchMetaobjects } from './defineMetaobjectsQuery';

const services = connectApp();
let sources: typeof import('./currentShop');
beforeAll(async () => {
  // Imported lazily, since the module opens a shop on load.
  sources = await import('./currentShop');
});

/** Opens the shop of another region, country and language. */
async function switchRegion(region: string, currencyCountry = region, language = 'en') {
  Object.defineProperty(navigator, 'languages', { value: [language], configurable: true });
  await setStorageValues({
    [AsyncStorageKeys.Region]: region,
    [AsyncStorageKeys.CurrencyCountry]: currencyCountry,
  });
  await sources.replaceShop();
  // Awaited, so that this first request is not counted in a test.
  await (await sources.currentShop).readDetails();
}

type Sent = { operationName: string; variables: Record<string, unknown> };

/** Returns the requests to the stores during `run`. */
async function recordRequests<T>(run: () => Promise<T>) {
  const { length } = await services.getReceivedRequests();
  const result = await run();
  // Ignored, since a new shop may request the shop's filters at any time.
  const received = (await services.getReceivedRequests())
    .slice(length)
    .filter(({ body }) => !body.includes('query shop('));
  return {
    result,
    hosts: received.map(({ headers }) => String(headers.host).split('.')[0]),
    headers: received.map(({ headers }) => headers),
    sent: received.map(({ body }): Sent => JSON.parse(body)),
  };
}

const regions = [
  ['CA', 'CA', 'en', { country: 'CA', language: 'EN' }],
  ['EU', '', 'fr', { country: 'DE', language: 'EN' }],
  ['GB', 'GB', 'ja', { country: 'GB', language: 'EN' }],
  ['JP', 'JP', 'ja', { country: 'JP', language: 'JA' }],
  ['US', 'AU', 'en', { country: 'AU', language: 'EN' }],
  // The shop has no prices for Puerto Rico, and no translations into Hawaiian.
  ['US', 'PR', 'haw', { country: 'US', language: 'EN' }],
] as const;

describe.each(regions)('a shopper of %s with the country "%s" and a device in "%s"', (...row) => {
  const [region, country, language, context] = row;
  const host = region.toLowerCase();
  beforeEach(() => switchRegion(region, country, language));

  test('loads the menus and the content of the shop', async () => {
    const menu = await recordRequests(() => fetchMenu('shop-men'));
    expect(menu.hosts).toEqual([`shop-${host}`]);
    expect(menu.sent[0]?.variables).toEqual({ handle0: 'shop-men', ...context });
    const footwear = menu.result?.items.find(({ items }) => items.length > 0);
    expect(footwear).toMatchObject({
      title: context.language === 'JA' ? 'フットウェア' : 'Footwear',
      type: 'COLLECTION',
      items: expect.arrayContaining([expect.objectContaining({ type: 'COLLECTION', items: [] })]),
    });
    expect(await fetchMenu('none')).toBeUndefined();

    const tierPage = { type: 'tier', first: 2, hasVoskPrefix: true };
    const tiers = await recordRequests(() => fetchMetaobjects(tierPage));
    expect(tiers.sent[0]?.variables).toEqual({
      type: `${env.dataSource.shopify.shop[region].metaobjectsVoskKey}tier`,
      first: 2,
      language: context.language,
    });
    const { edges, pageInfo } = tiers.result.metaobjects;
    expect([edges.length, pageInfo.hasNextPage]).toEqual([2, true]);
    const next = await fetchMetaobjects({ ...tierPage, after: pageInfo.endCursor ?? '' });
    expect(next.metaobjects.edges[0]?.node.id).not.toBe(edges[0]?.node.id);
  });
});

test('a shop that cannot be opened fails for all its users, until the next change', async () => {
  await switchRegion('US');
  const store = env.dataSource.shopify.shop.US;
  const { domain } = store;
  const consoleError = jest.spyOn(console, 'error').mockImplementation();
  Reflect.deleteProperty(store, 'domain');
  const failure = 'Invalid Shopify API configuration';
  await expect(sources.replaceShop()).rejects.toThrow(failure);
  store.domain = domain;
  await expect(sources.currentShop).rejects.toThrow(failure);
  expect(consoleError).toHaveBeenCalledTimes(1);
  consoleError.mockRestore();

  await switchRegion('US', 'JP');
  const product = await (await sources.currentShop).fetchProductIndex({ id: 'mens-footwear' });
  expect(product.products[0]?.maxPrice?.currencyCode).toBe('JPY');
});

test('content for all regions comes from the shop of the United States', async () => {
  await switchRegion('JP', 'JP', 'ja');
  const interests = await recordRequests(() =>
    fetchMetaobjects({ type: 'interest', first: 50, hasVoskPrefix: true, isFromWWShop: true }),
  );
  expect(interests.hosts).toEqual(['shop-us']);
  expect(interests.result.metaobjects.edges.length).toBeGreaterThan(0);
});

test('menus with more collections than the shop returns at a time have all of them, in their order', async () => {
  await switchRegion('US');
  const { items = [] } = (await fetchMenu('shop-men')) ?? {};
  const [first = '', second = ''] = items.flatMap(({ resourceId }) => resourceId ?? []);
  const ids = [...Array<string>(250).fill(first), second];
  expect((await fetchCollections(ids)).map(({ id }) => id)).toEqual(ids);
});

test('collections and pages of the menus are loaded together, and missing ones are omitted', async () => {
  await switchRegion('US');
  const [collection] = (await fetchMenu('shop-men'))?.items ?? [];
  const page = (await fetchMenu('2024-secondary'))?.items.find(({ type }) => type === 'PAGE');
  const ids = [collection?.resourceId ?? '', 'gid://shopify/Collection/1', page?.resourceId ?? ''];
  expect(await fetchCollections(ids)).toMatchObject([
    { id: ids[0], image: { url: expect.any(String) } },
    { id: ids[2], onlineStoreUrl: expect.any(String) },
  ]);
});

type Shop = typeof import('./shop');
const JEANS = 'ripley-straight-jean-indigo';

test.each<[string, (shop: Shop) => Promise<{ variants?: readonly { id: string }[] } | undefined>]>([
  ['for its own page', (shop) => shop.fetchProduct(JEANS)],
  ['for a published page', (shop) => shop.legacyShop.fetchProduct(JEANS)],
])('a product with 480 sizes has all of them when it is loaded %s', async (_reason, read) => {
  await switchRegion('US');
  const shop = await import('./shop');
  await services.setValue('lengths', { [JEANS]: 60 });
  const { result, sent } = await recordRequests(() => read(shop));
  expect(new Set(result?.variants?.map(({ id }) => id)).size).toBe(8 * 60);
  expect(sent).toHaveLength(2);
  await services.setValue('lengths', {});
  expect((await recordRequests(() => read(shop))).sent).toHaveLength(1);
});

describe('a page of legacy products', () => {
  beforeEach(() => switchRegion('US'));

  test('has the groups of filters that apply, and can be filtered', async () => {
    const { legacy } = await sources.currentShop;
    const query = { handle: 'mens-footwear', limit: 5 };
    const index = await legacy.fetchProductIndex(query);
    expect(index.refinements).toMatchObject([
      { id: 'department', values: [{ value: 'mens' }, { value: 'wmns' }] },
      { id: 'category', values: [{ value: 'footwear' }] },
    ]);
    const { result, sent } = await recordRequests(() =>
      legacy.fetchProductIndex({
        ...query,
        refinements: { more: ['corla-exclusive'], department: ['mens'] },
      }),
    );
    expect(result.products.length).toBeGreaterThan(0);
    for (const { tags } of result.products)
      expect(tags).toEqual(expect.arrayContaining(['corla-exclusive', 'mens']));
    // Pages without a matching product are skipped, and the collection's tags are already cached.
    expect(new Set(sent.map(({ operationName }) => operationName))).toEqual(new Set(['productIndex']));
    const none = await legacy.fetchProductIndex({ handle: 'mens-footwear', refinements: { more: ['none'] } });
    expect(none).toMatchObject({ products: [], hasNextPage: false });
  });

  test('has the filters of all its collection’s products, even if there are hundreds', async () => {
    const { legacy } = await sources.currentShop;
    const { refinements } = await legacy.fetchProductIndex({ handle: 'everything', limit: 5 });
    const categories = refinements?.find(({ id }) => id === 'category')?.values;
    // The first of these products comes after hundreds of others.
    expect(categories).toContainEqual(expect.objectContaining({ value: 'headwear' }));
  });

  test("is loaded even if the shop's filters failed at the start", async () => {
    const consoleError = jest.spyOn(console, 'error').mockImplementation();
    await services.intercept({
      service: 'storefront',
      match: 'query shop(',
      status: 500,
      body: {},
      times: 1,
    });
    await sources.replaceShop();
    const { legacy } = await sources.currentShop;
    await waitFor(() => expect(consoleError).toHaveBeenCalled());
    consoleError.mockRestore();
    const { products, refinements } = await legacy.fetchProductIndex({ handle: 'mens-footwear', limit: 5 });
    expect([products.length, refinements?.length]).toEqual([5, 2]);
  });
});
