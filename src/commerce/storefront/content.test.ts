import { env } from '@framework/env/env';
import { connectApp } from '@services/testing/connectApp';
import { fetchCollections } from '@/commerce/collections/collections';
import { fetchMenu } from '@/commerce/menus/menus';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { setStorageValues } from '@/core/storage/storage';
import { fetchMetaobjects } from './defineMetaobjectsQuery';

const services = connectApp();
/** Selects the shop of another region, country and language. */
async function switchRegion(region: string, currencyCountry = region, language = 'en') {
  Object.defineProperty(navigator, 'languages', { value: [language], configurable: true });
  await setStorageValues({
    [AsyncStorageKeys.Region]: region,
    [AsyncStorageKeys.CurrencyCountry]: currencyCountry,
  });
}

type Sent = { operationName: string; variables: Record<string, unknown> };

/** Returns the requests to the stores during `run`. */
async function recordRequests<T>(run: () => Promise<T>) {
  const { length } = await services.getReceivedRequests();
  const result = await run();
  const received = (await services.getReceivedRequests()).slice(length);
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
