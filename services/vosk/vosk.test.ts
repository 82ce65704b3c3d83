import { localSettings } from '@config/local';
import { STOREFRONT_TOKEN_HEADER } from '@framework/storefront-api/http';
import { decodeId } from '@framework/storefront-api/ids';
import { findOrAddCustomer, knownCustomers } from '@services/seed/customers';
import { tiers } from '@services/seed/data/loyalty.data';
import { isJapanese } from '@services/seed/textSearch';
import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { DRAWING_ENTRY_STATUS } from '@/core/enums/drawings';
import { OFFER_TYPE } from '@/core/enums/loyalty';

const services = connectApp();
let juneToken: string;

const create = `mutation ($id: ID!, $token: String!) {
  accessTokenCreateV2(input: { shopifyCustomerId: $id, shopifyCustomerAccessToken: $token }) {
    accessToken { accessToken }
  }
}`;

async function sendQuery(query: string, headers = {}, variables = {}, session = services.session) {
  const response = await services.fetch(
    `${services.getUrl('vosk')}/api/graphql`,
    {
      method: 'POST',
      headers: {
        'Corla-Api-Key': localSettings(0).VOSK_API_KEY ?? '',
        'Corla-Shop-Domain': 'shop-us.localhost',
        'Build-Version': '1.0.0',
        'Device-Id': 'a-device',
        'Access-Token': juneToken,
        ...headers,
      },
      body: JSON.stringify({ query, variables }),
    },
    session,
  );
  const text = await response.text();
  return { status: response.status, text, ...(text.startsWith('{') && JSON.parse(text)) };
}

async function signIn(email: string): Promise<string> {
  const { accessToken: token } = await authorizeCustomer(services, email);
  const { data } = await sendQuery(create, {}, { id: findOrAddCustomer(email).id, token });
  return data.accessTokenCreateV2.accessToken.accessToken;
}

beforeAll(async () => {
  juneToken = await signIn('june@corla.test');
});

test.each<[string, object, number, string]>([
  ['a wrong API key', { 'Corla-Api-Key': 'guess' }, 403, 'FORBIDDEN'],
  ['an unknown shop', { 'Corla-Shop-Domain': 'shop-mars.localhost' }, 403, 'FORBIDDEN'],
  ['a missing device id', { 'Device-Id': '' }, 400, 'BAD_REQUEST'],
  ['an outdated app', { 'Build-Version': '0.9.12' }, 426, 'Unsupported Version'],
  ['a guest', { 'Access-Token': '' }, 401, 'UNAUTHORIZED'],
])('%s is refused', async (_name, headers, status, text) => {
  const response = await sendQuery('{ currentCustomer { email } }', headers);
  expect([response.status, response.text]).toEqual([status, expect.stringContaining(text)]);
});

test("a customer's token for the shop cannot be exchanged for another customer's", async () => {
  const { accessToken: token } = await authorizeCustomer(services, 'theo@corla.test');
  const { id } = findOrAddCustomer('june@corla.test');
  expect(await sendQuery(create, {}, { id, token })).toMatchObject({
    errors: [{ code: 'CREDENTIALS_INVALID' }],
  });
});

/** Returns the unique values of a field in a response. */
const getValues = (text: string, name: string) => {
  const values = Array.from(text.matchAll(new RegExp(`"${name}":"(\\w+)"`, 'g')), ([, value]) => value);
  return [...new Set(values)].toSorted();
};

test('the data contains offers, entries and orders of every kind', async () => {
  const offers = await sendQuery('{ customerOffers { edges { node { status offer { __typename } } } } }');
  expect(getValues(offers.text, '__typename')).toEqual(Object.keys(OFFER_TYPE));
  expect(getValues(offers.text, 'status')).toEqual(['CLAIMED', 'EXPIRED', 'UNCLAIMED']);
  const entries = await sendQuery('{ drawingEntries { edges { node { status } } } }');
  expect(getValues(entries.text, 'status')).toEqual(Object.values(DRAWING_ENTRY_STATUS).toSorted());
  const orders = await sendQuery(
    '{ orders { edges { node { kind financialStatus fulfillmentStatus returns { refundMethod } } } } }',
  );
  expect(getValues(orders.text, 'kind')).toEqual(['SHOPIFY', 'SQUAREUP']);
  expect(getValues(orders.text, 'financialStatus')).toEqual(['PAID', 'PARTIALLY_REFUNDED', 'VOIDED']);
  expect(getValues(orders.text, 'fulfillmentStatus')).toEqual(['FULFILLED', 'PARTIAL']);
  expect(getValues(orders.text, 'refundMethod')).toEqual(['GIFT_CARD', 'ORIGINAL_PAYMENT']);
  const now = new Date().toISOString();
  for (const bounds of [{ maxStartAt: now, minEndAt: now }, { minStartAt: now }, { maxEndAt: now }]) {
    const boundsArguments = JSON.stringify(bounds)
      .slice(1, -1)
      .replaceAll(/"(\w+)":/g, '$1: ');
    const { text } = await sendQuery(`{ drawings(${boundsArguments}) { edges { node { id } } } }`);
    expect(getValues(text, 'id').length).toBeGreaterThan(2);
  }
  expect(new Set(knownCustomers.map(({ tier }) => tier)).size).toBe(tiers.length);
});

test("products have the ids of the region's own stores", async () => {
  const { data } = await sendQuery(
    '{ currentCustomer { wishlist { edges { node { id title } } } } drawing(id: "402") { product { id title } } }',
    { 'Corla-Shop-Domain': 'shop-jp.localhost' },
  );
  const { SHOP_TOKEN_JP = '', DRAWING_TOKEN_JP = '' } = localSettings(0);
  const products = [
    ['shop-jp', SHOP_TOKEN_JP, data.currentCustomer.wishlist.edges[0].node],
    ['drawing-jp', DRAWING_TOKEN_JP, data.drawing.product],
  ] as const;
  for (const [host, token, { id, title }] of products) {
    const response = await services.fetch(`${services.getUrl(host)}/api/2026-04/graphql.json`, {
      method: 'POST',
      headers: { [STOREFRONT_TOKEN_HEADER]: token },
      body: JSON.stringify({
        query: `query @inContext(language: JA) { product(id: "${decodeId(id)}") { title } }`,
      }),
    });
    expect(await response.json()).toEqual({ data: { product: { title } } });
  }
});

test('in Japan, offers, moments and drawings are in English only if a request specifies it', async () => {
  const node = 'edges { node { title description } }';
  const query = `{ customerOffers { ${node} } moments(near: false) { ${node} } drawings { edges { node { title } } } }`;
  const getTexts = async (language: string) => {
    const headers = { 'Corla-Shop-Domain': 'shop-jp.localhost', 'Accept-Language': language };
    const { text } = await sendQuery(query, headers);
    return Array.from(text.matchAll(/"(?:title|description)":"(.*?)"/g), ([, match]) => match);
  };
  // Browsers send this header by default, and phones send none.
  const japanese = await getTexts('en-US,en;q=0.9');
  expect(japanese.length).toBeGreaterThan(60);
  expect(japanese.filter((text) => !isJapanese(text))).toEqual([]);
  expect((await getTexts('en')).filter(isJapanese)).toEqual([]);
});

test('a change is visible in its own session only', async () => {
  const change = 'mutation { customerUpdate(input: { preferredApparelSize: "XL" }) { customer { id } } }';
  const sizeQuery = '{ currentCustomer { preferredApparelSize } }';
  await sendQuery(change);
  expect((await sendQuery(sizeQuery)).data).toEqual({ currentCustomer: { preferredApparelSize: 'XL' } });
  expect((await sendQuery(sizeQuery, {}, {}, 'somebody else')).data).toEqual({
    currentCustomer: { preferredApparelSize: 'M' },
  });
});

test('offers and moments can be redeemed only nearby, and moments only once', async () => {
  const nearby = { Latitude: '34.0783', Longitude: '-118.2607' };
  const redeem = (code: string, headers: object) =>
    sendQuery(`mutation { customerOfferRedemption(code: "${code}") { customerOffer { status } } }`, headers);
  expect(await redeem('HARBOR24', nearby)).toMatchObject({ errors: [{ code: 'LOCATION_INVALID' }] });
  expect(await redeem('nonsense', nearby)).toMatchObject({ errors: [{ code: 'RECORD_NOT_FOUND' }] });
  expect((await redeem('socks', {})).data.customerOfferRedemption.customerOffer.status).toBe('CLAIMED');

  const theoHeaders = { 'Access-Token': await signIn('theo@corla.test') };
  const checkIn = (headers: object) =>
    sendQuery('mutation { momentRedemption(momentId: "103") { moment { unlocked } } }', {
      ...theoHeaders,
      ...headers,
    });
  const points = async () =>
    (await sendQuery('{ currentCustomer { totalLoyaltyPoints } }', theoHeaders)).data.currentCustomer
      .totalLoyaltyPoints;
  const before = await points();
  expect(await checkIn({})).toMatchObject({ errors: [{ code: 'LOCATION_INVALID' }] });
  await checkIn(nearby);
  await checkIn(nearby);
  expect(await points()).toBe(before + 75);
});

test.each(['us', 'ca', 'jp'])('the amounts of an order add up in the currency of %s', async (region) => {
  const money = '{ amount }';
  const { data } = await sendQuery(
    `{ orders { edges { node {
      lineItems { netAmount ${money} } shippingAmount ${money} taxAmount ${money} totalAmount ${money}
    } } } }`,
    { 'Corla-Shop-Domain': `shop-${region}.localhost` },
  );
  expect(data.orders.edges.length).toBeGreaterThan(0);
  for (const { node } of data.orders.edges) {
    const parts = [
      ...node.lineItems.map((line: typeof node) => line.netAmount),
      node.shippingAmount,
      node.taxAmount,
    ];
    const sum = parts.reduce((total: number, { amount }) => total + Number(amount), 0);
    expect(sum).toBe(Number(node.totalAmount.amount));
  }
});
