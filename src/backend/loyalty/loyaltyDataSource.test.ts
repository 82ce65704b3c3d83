import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { fetchAccount } from '@/customer/account/fetchAccount';
import type { ActivityFilter } from '@/records/loyalty/activities';
import { injectStore } from '@/shell/launch/injectStore';
import { store } from '@/state/store';
import type { LoyaltyDataSource } from './loyaltyDataSource';

const services = connectApp();
let source: LoyaltyDataSource;

beforeAll(async () => {
  injectStore(store);
  await authorizeCustomer(services, 'june@corla.test');
  await fetchAccount(store.dispatch);
  const { loyaltyDataSourcePromise } = await import('./loyaltyDataSource');
  source = await loyaltyDataSourcePromise;
});

/** Returns the variables of the last request to the back-end. */
async function getLastVariables() {
  const requests = (await services.getReceivedRequests()).filter(({ service }) => service === 'vosk');
  return JSON.parse(requests.at(-1)?.body ?? '{}').variables;
}

type Page = {
  pageInfo: { endCursor: string | null; hasNextPage: boolean };
  edges: { cursor: string; node: { id: string } | null }[] | null;
};
type Read = (source: LoyaltyDataSource, size: number, cursor?: string) => Promise<{ data?: Page | null }>;

const lists: [string, Read][] = [
  ['orders', (from, ...page) => from.getOrders(...page)],
  ['wishlist', (from, ...page) => from.getWishlist(...page)],
  ['moments', (from, ...page) => from.getMoments(...page)],
  ['achievements', (from, ...page) => from.getAchievements(...page)],
  ['activities', (from, ...page) => from.getActivities(...page)],
  ['clean-outs', (from, ...page) => from.getCleanOut(...page)],
  ['early access', (from, ...page) => from.getEarlyAccess(...page)],
  ['exclusive access', (from, ...page) => from.getExclusiveAccess(...page)],
  ['icons', (from, ...page) => from.getIcons(...page)],
  ['loyalty cards', (from, ...page) => from.getLoyaltyCards(...page)],
  ['exclusive content', (from, ...page) => from.getExclusiveContent(...page)],
];

test.each(lists)('%s: all pages together have the same order as one large page', async (_name, read) => {
  const all = (await read(source, 100)).data?.edges?.map(({ node }) => node?.id) ?? [];
  expect(all.length).toBeGreaterThan(1);
  const size = Math.ceil(all.length / 3);
  const ids: unknown[] = [];
  let cursor: string | undefined;
  for (let isMore = true; isMore; ) {
    const { data } = await read(source, size, cursor);
    ids.push(...(data?.edges?.map(({ node }) => node?.id) ?? []));
    cursor = data?.pageInfo.endCursor ?? undefined;
    isMore = data?.pageInfo.hasNextPage ?? false;
  }
  expect(ids).toEqual(all);
});

test('the filters of a list are sent unless they are false, and an empty cursor is sent, too', async () => {
  const live = await source.getEarlyAccess(10, '', { purchaseable: true, sortKey: 'MANUAL' });
  expect(await getLastVariables()).toEqual({ first: 10, after: '', purchaseable: true });
  expect(live.data?.edges?.map(({ node }) => node?.purchaseable)).not.toContain(false);

  await source.getCleanOut(10, undefined, { purchaseable: false });
  expect(await getLastVariables()).toEqual({ first: 10 });

  const expired = await source.getExclusiveAccess(10, undefined, { status: 'EXPIRED' });
  expect(expired.data?.edges?.map(({ node }) => node?.status)).toEqual(['EXPIRED']);
});

test('an order is found by its id at the back-end or at the shop', async () => {
  const [order] = (await source.getOrders(1)).data?.edges ?? [];
  const { id, shopifyId } = { id: '', shopifyId: undefined, ...order?.node };
  const response = await source.getOrder(id);
  expect(response.data).toMatchObject({ id, shopifyId, lineItems: expect.any(Array) });
  expect((await source.getOrder('none', shopifyId ?? '')).data).toEqual(response.data);
  await expect(source.getOrder('', '')).rejects.toThrow('No order ID provided!');
});

test('an offer is loaded with the contents of its kind', async () => {
  const [card] = (await source.getLoyaltyCards(1)).data?.edges ?? [];
  const id = card?.node?.id ?? '';
  const { customerOffer } = await source.getOffer(id);
  expect(customerOffer?.offer).toMatchObject({ __typename: 'LoyaltyCard', hexColor: expect.any(String) });
  expect((await source.getOffer(id, 'LoyaltyCard')).customerOffer).toEqual(customerOffer);
});

test('the points history can be filtered, also by offers', async () => {
  const read = async (types: ActivityFilter[]) => {
    const { data } = await source.getActivities(50, undefined, types);
    return data?.edges?.map(({ node }) => node?.source) ?? [];
  };
  expect(new Set((await read(['Order'])).map((from) => JSON.stringify(from)))).toEqual(
    new Set(['{"__typename":"Order"}']),
  );
  expect(await read(['EarlyAccess', 'Icon'])).toContainEqual({
    __typename: 'CustomerOffer',
    id: expect.any(String),
  });
});

test('a change by a member returns the changed record', async () => {
  const responses = { brands: ['mossember'], vendors: ['mossember'], topSize: 'S', shoesSize: 8.5 };
  const quiz = await source.updateCustomerPreferences(responses, true);
  expect(await getLastVariables()).toEqual({
    input: {
      loyaltyProgramEnrolled: true,
      preferenceQuizzCompleted: true,
      preferredApparelSize: 'S',
      preferredBrands: ['mossember'],
      preferredShoesSize: 8.5,
      vendors: ['mossember'],
    },
  });
  expect(quiz.customerUpdate?.customer).toMatchObject({ preferredApparelSize: 'S', vendors: ['mossember'] });
  const { customerUpdate } = await source.updateCustomerBirthday('1990-02-03T00:00:00.000Z');
  expect(customerUpdate?.customer?.birthdate).toBe('1990-02-03');
  expect((await source.getCurrentCustomer()).data).toEqual(customerUpdate?.customer);

  const buddy = { email: 'new@corla.test', relationshipType: 'vendor' } as const;
  const { buddyCreate } = await source.buddyCreate(buddy.email, buddy.relationshipType);
  expect(buddyCreate?.customer?.buddies?.nodes).toContainEqual(buddy);
  await source.buddyDestroy(buddy.email);
  expect((await source.getBuddies()).data.customerBuddies?.buddies?.nodes).not.toContainEqual(buddy);

  const { customerOfferRedemption } = await source.redeemCustomerOffer('SOCKS');
  expect(customerOfferRedemption?.customerOffer?.offer).toMatchObject({ __typename: 'Gift' });
  await expect(source.redeemCustomerOffer('NONE')).rejects.toThrow('Record Not Found');
});

test('the initial request of a tab returns the same data as single requests', async () => {
  const { data: member } = await source.getInitialDiscover();
  expect(member.currentCustomer).toEqual((await source.getCurrentCustomer()).data);

  const { data: first } = await source.getInitialLoyalty1();
  expect(first.earlyAccessOffers?.edges?.[0]?.node?.offer).toHaveProperty('collection.id');
  expect(first.exclusiveAccessOffers?.edges).toHaveLength(2);

  const { data: second } = await source.getInitialLoyalty2();
  expect(second.loyaltyCards).toEqual((await source.getLoyaltyCards(10)).data);
  expect({ specialFeatures: { specialFeatures: second.customerExtra?.specialFeatures } }).toEqual(
    (await source.getSpecialFeatures()).data,
  );
  expect(second.customerExtra).toMatchObject({ activePunchCard: { currentStampsCount: 7 } });
  expect(second.moments?.edges).toHaveLength(3);
});

test('a refused request rejects, and a partial response returns its data', async () => {
  const refuse = (status: number, body: object) =>
    services.intercept({ service: 'vosk', match: '"orders"', times: 1, status, body });
  const fault = { message: 'Internal', code: 'INTERNAL' };
  jest.spyOn(console, 'error').mockImplementation();
  await refuse(200, { errors: [fault] });
  await expect(source.getOrders(10)).rejects.toThrow('Internal');
  await refuse(500, { errors: [fault] });
  await expect(source.getOrders(10)).rejects.toMatchObject({ response: { status: 500 } });
  await refuse(200, { data: { orders: null }, errors: [fault] });
  expect((await source.getOrders(10)).data).toBeNull();
});
