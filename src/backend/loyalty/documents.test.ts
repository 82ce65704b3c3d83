import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { fetchAccount } from '@/customer/account/fetchAccount';
import type { ActivityFilter } from '@/records/loyalty/activities';
import { injectStore } from '@/shell/launch/injectStore';
import { getNodes } from '@/state/query/infiniteDataToData';
import { requestVosk } from '../client/requestVosk';
import {
  currentCustomerQuery,
  customerUpdateMutation,
  specialFeaturesQuery,
} from './customer/customer.documents';
import { achievementsQuery } from './queries/achievements.documents';
import { activitiesQuery, createActivitiesQuery } from './queries/activities.documents';
import { buddyCreateMutation, buddyDestroyMutation } from './queries/buddies.documents';
import { momentsQuery } from './queries/moments.documents';
import * as offers from './queries/offers.documents';
import { orderQuery, ordersQuery } from './queries/orders.documents';
import {
  initialDiscoverQuery,
  initialLoyalty1Query,
  initialLoyalty2Query,
} from './queries/tabStart.documents';
import { wishlistQuery } from './wishlist/wishlist.documents';

const services = connectApp();

beforeAll(async () => {
  injectStore();
  await authorizeCustomer(services, 'june@corla.test');
  await fetchAccount();
});

type Page = {
  pageInfo: { endCursor: string | null; hasNextPage: boolean };
  edges: { cursor: string; node: { id: string } | null }[] | null;
};
type Range = { first: number; after?: string };

const lists: [string, (range: Range) => Promise<Page | null | undefined>][] = [
  ['orders', async (range) => (await requestVosk(ordersQuery, range)).orders],
  ['wishlist', async (range) => (await requestVosk(wishlistQuery, range)).currentCustomer?.wishlist],
  ['moments', async (range) => (await requestVosk(momentsQuery, range)).moments],
  ['achievements', async (range) => (await requestVosk(achievementsQuery, range)).achievements],
  [
    'activities',
    async ({ after, first }) =>
      (await requestVosk(activitiesQuery, { itemsPerPage: first, endCursor: after })).activities,
  ],
  ['clean-outs', async (range) => (await requestVosk(offers.cleanOutQuery, range)).customerOffers],
  ['early access', async (range) => (await requestVosk(offers.earlyAccessQuery, range)).customerOffers],
  [
    'exclusive access',
    async (range) => (await requestVosk(offers.exclusiveAccessQuery, range)).customerOffers,
  ],
  ['icons', async (range) => (await requestVosk(offers.iconsQuery, range)).customerOffers],
  ['loyalty cards', async (range) => (await requestVosk(offers.loyaltyCardsQuery, range)).customerOffers],
  [
    'exclusive content',
    async (range) => (await requestVosk(offers.exclusiveContentQuery, range)).customerOffers,
  ],
];

test.each(lists)('%s: all pages together have the same order as one large page', async (_name, read) => {
  const all = getNodes(await read({ first: 100 })).map(({ id }) => id);
  expect(all.length).toBeGreaterThan(1);
  const ids: string[] = [];
  let after: string | undefined;
  for (let isMore = true; isMore; ) {
    const page = await read({ first: Math.ceil(all.length / 3), after });
    ids.push(...getNodes(page).map(({ id }) => id));
    after = page?.pageInfo.endCursor ?? undefined;
    isMore = page?.pageInfo.hasNextPage ?? false;
  }
  expect(ids).toEqual(all);
});

test('offers can be filtered', async () => {
  const live = await requestVosk(offers.earlyAccessQuery, { first: 10, purchaseable: true });
  expect(getNodes(live.customerOffers).map(({ purchaseable }) => purchaseable)).not.toContain(false);
  const expired = await requestVosk(offers.createExclusiveAccessQuery('EXPIRED'), { first: 10 });
  expect(getNodes(expired.customerOffers).map(({ status }) => status)).toEqual(['EXPIRED']);
});

test('an order is found by its id at the back-end or at the shop', async () => {
  const [listed] = getNodes((await requestVosk(ordersQuery, { first: 1 })).orders);
  const { id, shopifyId } = listed ?? {};
  const { order } = await requestVosk(orderQuery, { id });
  expect(order).toMatchObject({ id, shopifyId, lineItems: expect.any(Array) });
  expect((await requestVosk(orderQuery, { shopifyId })).order).toEqual(order);
});

test('an offer is loaded with the contents of its kind', async () => {
  const [card] = getNodes((await requestVosk(offers.loyaltyCardsQuery, { first: 1 })).customerOffers);
  const id = card?.id ?? '';
  const { customerOffer } = await requestVosk(offers.offerQuery, { id });
  expect(customerOffer?.offer).toMatchObject({ __typename: 'LoyaltyCard', hexColor: expect.any(String) });
  const response = await requestVosk(offers.createOfferQuery('LoyaltyCard'), { id });
  expect(response.customerOffer).toEqual(customerOffer);
});

test('the points history can be filtered, also by offers', async () => {
  const read = async (activityType: ActivityFilter[]) => {
    const variables = { itemsPerPage: 50, activityType };
    const { activities } = await requestVosk(createActivitiesQuery(activityType), variables);
    return getNodes(activities).map(({ source }) => source);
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
  const input = { birthdate: '1990-02-03T00:00:00.000Z', preferredBrands: ['mossember'] };
  const { customerUpdate } = await requestVosk(customerUpdateMutation, { input });
  expect(customerUpdate?.customer).toMatchObject({ birthdate: '1990-02-03', preferredBrands: ['mossember'] });
  const { currentCustomer } = await requestVosk(currentCustomerQuery);
  expect(currentCustomer).toEqual(customerUpdate?.customer);

  const buddy = { email: 'new@corla.test', relationshipType: 'vendor' } as const;
  const { buddyCreate } = await requestVosk(buddyCreateMutation, { input: buddy });
  expect(buddyCreate?.customer?.buddies?.nodes).toContainEqual(buddy);
  const { buddyDestroy } = await requestVosk(buddyDestroyMutation, { email: buddy.email });
  expect(buddyDestroy?.customer?.buddies?.nodes).not.toContainEqual(buddy);

  const redeem = (code: string) => requestVosk(offers.offerRedemptionMutation, { code });
  const { customerOfferRedemption } = await redeem('SOCKS');
  expect(customerOfferRedemption?.customerOffer?.offer).toMatchObject({ __typename: 'Gift' });
  await expect(redeem('NONE')).rejects.toThrow('Record Not Found');
});

test('the initial request of a tab returns the same data as single requests', async () => {
  const { currentCustomer } = await requestVosk(initialDiscoverQuery);
  expect(currentCustomer).toEqual((await requestVosk(currentCustomerQuery)).currentCustomer);

  const first = await requestVosk(initialLoyalty1Query);
  expect(first.earlyAccessOffers?.edges?.[0]?.node?.offer).toHaveProperty('collection.id');
  expect(first.exclusiveAccessOffers?.edges).toHaveLength(2);

  const second = await requestVosk(initialLoyalty2Query);
  const cards = await requestVosk(offers.loyaltyCardsQuery, { first: 10 });
  expect(second.loyaltyCards).toEqual(cards.customerOffers);
  expect({ specialFeatures: { specialFeatures: second.customerExtra?.specialFeatures } }).toEqual(
    await requestVosk(specialFeaturesQuery),
  );
  expect(second.customerExtra).toMatchObject({ activePunchCard: { currentStampsCount: 7 } });
  expect(second.moments?.edges).toHaveLength(3);
});

test('a refused request rejects, and a partial response returns its data', async () => {
  const refuse = (status: number, body: object) =>
    services.intercept({ service: 'vosk', match: '"orders"', times: 1, status, body });
  const fault = { message: 'Internal', code: 'INTERNAL' };
  const read = () => requestVosk(ordersQuery, { first: 10 });
  jest.spyOn(console, 'error').mockImplementation();
  await refuse(200, { errors: [fault] });
  await expect(read()).rejects.toThrow('Internal');
  await refuse(500, { errors: [fault] });
  await expect(read()).rejects.toMatchObject({ response: { status: 500 } });
  await refuse(200, { data: { orders: null }, errors: [fault] });
  expect(await read()).toEqual({ orders: null });
});
