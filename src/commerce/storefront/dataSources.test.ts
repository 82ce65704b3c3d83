import { env } from '@framework/env/env';
import type { Running } from '@services/testing/startServices';
import { startServicesForApp } from '@services/testing/startServicesForApp';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { setStorageValues } from '@/core/storage/storage';
import { getShopifyAPIConfig } from './config';

let running: Running;
let sources: typeof import('./dataSources');
beforeAll(async () => {
  running = await startServicesForApp();
  // Two sources are made as the module loads.
  sources = await import('./dataSources');
});
afterAll(() => running.close());

/** What a shopper has chosen, and the language of their device. */
async function shopIn(region: string, currencyCountry = region, language = 'en') {
  Object.defineProperty(navigator, 'languages', { value: [language], configurable: true });
  await setStorageValues({
    [AsyncStorageKeys.Region]: region,
    [AsyncStorageKeys.CurrencyCountry]: currencyCountry,
  });
}

type Sent = { operationName: string; variables: Record<string, unknown> };

/** What the stores are asked meanwhile. */
async function watch<T>(run: () => Promise<T>) {
  const { length } = await running.received();
  const result = await run();
  const received = (await running.received()).slice(length);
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
] as const;

describe.each(regions)('a shopper of %s with the country "%s" and a device in "%s"', (...row) => {
  const [region, country, language, context] = row;
  const host = region.toLowerCase();
  beforeEach(async () => {
    await shopIn(region, country, language);
    await sources.updateCommerceDataSource();
    await sources.updateShopifyDataSource();
  });

  test('reads thirty products by handle in one request, in the order asked for', async () => {
    const shop = await sources.shopifyDataSourcePromise;
    const { products } = await shop.fetchProductIndex({ id: 'mens', pageData: { limit: 30 } });
    const handles = products.map(({ slug }) => slug).toReversed();
    const commerce = await sources.commerceDataSourcePromise;
    const { result, hosts, sent } = await watch(() =>
      commerce.fetchProductsByHandle([...handles.slice(0, 5), 'none', ...handles.slice(5)]),
    );
    expect(result.map(({ slug }) => slug)).toEqual(handles);
    expect(result[0]).toMatchObject({ type: 'full', tags: expect.any(Array), variants: expect.any(Array) });
    expect(hosts).toEqual([`shop-${host}`, `shop-${host}`]);
    expect(sent.map(({ variables }) => Object.keys(variables).filter((key) => /^h\d+$/.test(key)))).toEqual([
      expect.objectContaining({ length: 30 }),
      ['h0'],
    ]);
    expect(sent[0]?.variables).toMatchObject({
      ...context,
      includeInventory: false,
      includeProductTags: true,
      includeStoreAvailability: false,
    });
    expect((await watch(() => commerce.fetchProductsByHandle([]))).sent).toEqual([]);
  });

  test('reads the menus and the content of the shop', async () => {
    const menus = await sources.menuShopifyDataSourcePromise();
    const menu = await watch(() => menus.fetchMenu('shop-men', 'ZZ'));
    expect(menu.sent[0]?.variables).toEqual({ handle: 'shop-men', ...context });
    const footwear = menu.result?.items.find(({ items }) => items.length > 0);
    expect(footwear).toMatchObject({
      title: context.language === 'JA' ? 'フットウェア' : 'Footwear',
      type: 'COLLECTION',
      items: expect.arrayContaining([expect.objectContaining({ type: 'COLLECTION', items: [] })]),
    });
    expect(await menus.fetchMenu('none')).toBeUndefined();

    const metaobjects = await sources.metaobjectsShopifyDataSourcePromise();
    const tiers = await watch(() => metaobjects.fetchMetaobjects('tier', 2, true));
    expect(tiers.sent[0]?.variables).toEqual({
      type: `${env.dataSource.shopify.shop[region].metaobjectsVoskKey}tier`,
      first: 2,
      language: language.toUpperCase(),
    });
    const { edges, pageInfo } = tiers.result.data.metaobjects;
    expect([edges.length, pageInfo.hasNextPage]).toEqual([2, true]);
    const next = await metaobjects.fetchMetaobjects('tier', 2, true, pageInfo.endCursor ?? '');
    expect(next.data.metaobjects.edges[0]?.node.id).not.toBe(edges[0]?.node.id);
  });
});
