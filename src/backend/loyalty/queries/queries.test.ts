import * as service from '@platform/vendors/analytics';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { payForCart } from '@services/testing/payForCart';
import { runHook } from '@tests/harness/runHook';
import { requestVosk } from '@/backend/client/requestVosk';
import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { queryClient } from '@/core/query/queryClient';
import { delay } from '@/core/utilities/timing';
import { fetchAccount } from '@/customer/account/fetchAccount';
import { addToCart } from '@/customer/cart/cart';
import { getTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { injectStore } from '@/shell/launch/injectStore';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';
import { fetchVoskCustomer, requestCustomerUpdate, updateCustomer } from '../customer/customer';
import { changeFavoriteBrands } from '../customer/preferences';
import type { EditedBuddy } from './buddies';
import { buddyCreateMutation } from './buddies.documents';

const services = connectApp();
let access: typeof import('./accessOffers');
let achievements: typeof import('./achievements');
let activities: typeof import('./activities');
let buddies: typeof import('./buddies');
let moments: typeof import('./moments');
let offers: typeof import('./offers');
let orders: typeof import('./orders');
let loyaltyTab: typeof import('./loyaltyTab');

/** A fake of the device's location service. */
const position = { latitude: 40.7, longitude: -74 };

beforeAll(async () => {
  Object.assign(navigator, {
    geolocation: { getCurrentPosition: (succeed: (at: object) => void) => succeed({ coords: position }) },
    permissions: { query: async () => ({ state: 'granted' }) },
  });
  injectStore();
  access = await import('./accessOffers');
  achievements = await import('./achievements');
  activities = await import('./activities');
  buddies = await import('./buddies');
  moments = await import('./moments');
  offers = await import('./offers');
  orders = await import('./orders');
  loyaltyTab = await import('./loyaltyTab');
  await authorizeCustomer(services, 'june@corla.test');
  await fetchAccount();
});
beforeEach(() => queryClient.clear());

/** Returns the last request for a list of offers: its variables, and the values in its query. */
async function getOfferVariables() {
  const requests = (await services.getReceivedRequests()).filter(({ body }) =>
    body.includes('query offersOf'),
  );
  const { query, variables } = JSON.parse(requests.at(-1)?.body ?? '{}');
  const selected = [...query.matchAll(/(sortKey|status): (\w+)/g)].map(([, name, value]) => [name, value]);
  return { ...variables, ...Object.fromEntries(selected) };
}

test('orders come newest first, and their brands are sent to the feed', async () => {
  const list = runHook(() => useDefinedPagedQuery(orders.voskOrdersQuery(2)));
  const read = ({ data }: ReturnType<typeof list.getCurrent>) => infiniteDataToData(data, getNodes) ?? [];
  const first = read(await list.until(({ data }) => data));
  expect(first).toHaveLength(2);
  const { orderHistoryBrands } = getTarvikUserAttributes();
  expect(orderHistoryBrands).toEqual(expect.arrayContaining([first[0]?.lineItems?.[0]?.vendor]));

  await list.getCurrent().fetchNextPage();
  const four = read(await list.until((current) => read(current).length === 4));
  const dates = four.map(({ orderedAt }) => orderedAt ?? '');
  expect(dates).toEqual(dates.toSorted().toReversed());
  expect(getTarvikUserAttributes().orderHistoryBrands).not.toEqual(orderHistoryBrands);
  expect(list.getCurrent().queryKey).toEqual(['vosk', 'orders', 'pagesize-2']);
  list.close();
});

test('refetches the orders until a new one appears', async () => {
  const history = runHook(() =>
    useDefinedPagedQuery(activities.activitiesQuery({ activityType: ['Order'] })),
  );
  const getLatest = ({ data }: ReturnType<typeof history.getCurrent>) => data?.pages[0]?.edges?.[0]?.node?.id;
  const latest = await history.until(getLatest).then(getLatest);
  await fetchVoskCustomer();
  const list = runHook(() => useDefinedPagedQuery(orders.voskOrdersQuery()));
  const getNewest = ({ data }: ReturnType<typeof list.getCurrent>) => data?.pages[0]?.edges?.[0]?.node?.id;
  const before = getNewest(await list.until(getNewest));
  await list.getCurrent().fetchNextPage();
  const { fetchProductIndex } = await import('@/commerce/storefront/shop');
  const { products } = await fetchProductIndex({ id: 'mens' });
  const variant = products.flatMap(({ variants }) => variants).find((size) => size?.available);
  const { data: bag } = await addToCart(variant?.id ?? '');

  const newOrder = orders.awaitNewOrder();
  await delay(1500);
  await payForCart(services, bag?.webviewCheckoutUrl ?? '');
  await newOrder;
  await list.until((current) => getNewest(current) !== before);
  await history.until((current) => getLatest(current) !== latest);
  // The order has brought points.
  expect(queryClient.getQueryState(['vosk', 'customer'])?.isInvalidated).toBe(true);
  history.close();
  list.close();
});

test('several achievements are returned in the given order, with a gap for a missing one', async () => {
  const ids = ['achievement__birthday', 'none', 'achievement__first_order'];
  const loadedAchievements = await achievements.achievementMultiQuery(ids).fetch();
  expect(loadedAchievements?.map((achievement) => achievement?.handle)).toEqual([ids[0], undefined, ids[2]]);
  expect(await achievements.achievementMultiQuery(undefined).fetch()).toBeNull();
});

const { Expired, Live, Redeemed } = ACCESS_GROUP;

test.each([
  ['earlyAccess', Live, { purchaseable: true, sortKey: 'MANUAL' }],
  ['earlyAccess', Expired, { reverse: true, status: 'EXPIRED' }],
  ['earlyAccess', Redeemed, { status: 'CLAIMED' }],
  ['exclusiveAccess', Live, { purchaseable: true, sortKey: 'MANUAL' }],
  ['exclusiveAccess', Expired, { sortKey: 'MANUAL', status: 'EXPIRED' }],
  ['cleanOut', Live, { purchaseable: true, sortKey: 'MANUAL' }],
  ['cleanOut', Redeemed, { sortKey: 'MANUAL', status: 'CLAIMED' }],
] as const)('the query for %s offers in the group %s', async (kind, group, filter) => {
  const query = access[`${kind}Query`]({ group });
  await loyaltyTab.initialAccessOffersQuery().fetch();
  const isStale = () =>
    queryClient.getQueryState(loyaltyTab.initialAccessOffersQuery().queryKey)?.isInvalidated;
  const list = await query.fetch();
  expect(await getOfferVariables()).toEqual({ first: 10, ...filter });
  expect(list?.pages[0]?.edges).not.toHaveLength(0);
  expect(isStale()).toBe(kind !== 'cleanOut');
});

test("the loyalty tab's query also seeds those for cards and features, and starts geofencing near a store", async () => {
  recordedCalls.length = 0;
  const response = await loyaltyTab.loyaltyTabQuery().fetch();
  expect(response?.customerExtra?.activePunchCard?.currentStampsCount).toBe(7);
  const cards = offers.loyaltyCardsQuery().read();
  expect(cards?.pages[0]?.edges?.[0]?.node?.offer).toMatchObject({ hexColor: expect.any(String) });
  expect(queryClient.getQueryData(['vosk', 'special-features'])).toMatchObject({
    specialFeatures: {
      specialFeatures: expect.arrayContaining([expect.objectContaining({ feature: 'BUDDY' })]),
    },
  });
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(recordedCalls.map(({ call }) => call)).toContain('startGeoTriggering');
});

test('the loyalty tab loads even if the analytics service fails', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(service, 'setUserProperties').mockRejectedValueOnce(new Error('Analytics is down.'));
  expect(await loyaltyTab.loyaltyTabQuery().fetch()).toMatchObject({ customerExtra: expect.any(Object) });
});

test('a member checks in at a moment once, even if the response is lost', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const hook = runHook(() => moments.useRedeemMomentMutation());
  await hook.until(() => true);
  const checkIn = () => hook.getCurrent().mutateAsync('102');
  await expect(checkIn()).rejects.toMatchObject({
    userMessage: 'Please check in once you are at this place.',
  });
  Object.assign(position, { latitude: 41.8832, longitude: -87.6472 });
  expect(await checkIn()).toMatchObject({ id: '102', unlocked: true });
  await services.intercept({ service: 'vosk', match: 'momentRedemption', times: 1, dropsRequest: true });
  expect(await checkIn()).toMatchObject({ id: '102', unlocked: true });
  hook.close();
});

test('a check-in appears in the list even if its response arrives after the timeout', async () => {
  const hook = runHook(() => moments.useRedeemMomentMutation());
  const list = runHook(() => useDefinedPagedQuery(moments.momentsQuery()));
  Object.assign(position, { latitude: 40.7069, longitude: -74.0021 });
  await list.until(({ data }) => data);
  const isShown = () =>
    infiniteDataToData(list.getCurrent().data, getNodes)?.some(
      ({ id, unlocked }) => id === '105' && unlocked,
    );
  const release = await services.hold({ service: 'vosk', match: 'momentRedemption', times: 1 });
  await expect(hook.getCurrent().mutateAsync('105')).rejects.toThrow('There is no answer.');
  expect(isShown()).toBe(false);
  await release();
  await list.until(isShown);
  hook.close();
  list.close();
});

test("an edit of friends and family preserves other devices' changes, and rejects if one of its requests fails", async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const hook = runHook(() => buddies.useBuddiesSetMutation());
  await hook.until(() => true);
  const edit = (before: EditedBuddy[], after: EditedBuddy[]) =>
    hook.getCurrent().mutateAsync({ after, before });
  const read = () => buddies.buddiesQuery().fetch({ refetch: 'force' });
  const [theo, ada, rosa, dot] = ['theo', 'ada.okafor', 'rosa', 'dot'].map(
    (name): EditedBuddy => ({ email: `${name}@corla.test`, relationshipType: 'family' }),
  ) as [EditedBuddy, EditedBuddy, EditedBuddy, EditedBuddy];
  const friend = { ...theo, relationshipType: 'friend' } as const;
  const seeded = await read();
  expect(seeded).toEqual([friend, ada]);

  await services.intercept({ service: 'vosk', match: 'buddyCreate', status: 400, times: 1, body: {} });
  await expect(edit([friend, ada], [theo, ada, rosa])).rejects.toThrow();
  expect(buddies.buddiesQuery().read()).toEqual([ada]);

  // Another device has added one person and removed another: both changes stay.
  await requestVosk(buddyCreateMutation, { input: { email: dot.email, relationshipType: 'family' } });
  await edit([ada, theo], [{ ...theo, relationshipType: 'friend' }, rosa]);
  expect(await read()).toEqual([dot, rosa]);

  // Dot's relationship is of a kind that the app doesn't know.
  const unknown = { email: dot.email };
  await edit([unknown, rosa], [unknown]);
  expect(await read()).toEqual([dot]);
  await edit([unknown], []);
  expect(await read()).toEqual([]);
  hook.close();
});

test('a response without the customer, or without their list, is a failure, and the cached data stays', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const errors = [{ message: 'Internal', code: 'INTERNAL' }];
  const respondWithout = (match: string, field: string) =>
    services.intercept({
      service: 'vosk',
      match,
      status: 200,
      body: { data: { [field]: null }, errors },
    });
  const cachedCustomer = await fetchVoskCustomer();
  await queryClient.invalidateQueries();
  await respondWithout('query currentCustomer', 'currentCustomer');
  // A request that started before would still load the customer.
  await queryClient.cancelQueries();
  await expect(fetchVoskCustomer({ refetch: 'always' })).rejects.toThrow();
  expect(queryClient.getQueryData(['vosk', 'customer'])).toEqual(cachedCustomer);
  await respondWithout('query buddies', 'customerBuddies');
  await expect(buddies.buddiesQuery().fetch()).rejects.toThrow();
});

const withBrand = (brand: string) => (brands: readonly string[]) => [...new Set([...brands, brand])];

test('simultaneous changes of favorite brands are all applied, even if one is refused', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await requestCustomerUpdate({ preferredBrands: ['a'] });
  const add = (brand: string) => changeFavoriteBrands(withBrand(brand));
  await services.intercept({ service: 'vosk', match: '["a","b"]', times: 1, delayMs: 200 });
  await services.intercept({ service: 'vosk', match: '["a","b","c"]', times: 1, status: 400, body: {} });
  const changes = [
    add('b'),
    add('c'),
    add('d'),
    changeFavoriteBrands((brands) => brands.filter((one) => one !== 'a')),
  ];
  const outcomes = await Promise.allSettled(changes);
  expect(outcomes.map(({ status }) => status)).toEqual(['fulfilled', 'rejected', 'fulfilled', 'fulfilled']);
  expect(queryClient.getQueryData(['vosk', 'customer'])).toMatchObject({ preferredBrands: ['b', 'd'] });
});

test('adding a favorite brand preserves those added on another device, or since the record was requested', async () => {
  const add = (brand: string) => changeFavoriteBrands(withBrand(brand));
  const havingBrands = (...brands: string[]) => ({ preferredBrands: expect.arrayContaining(brands) });
  await fetchVoskCustomer();
  await requestCustomerUpdate({ preferredBrands: ['reed'] });
  await add('rowan');
  await services.intercept({
    service: 'vosk',
    match: 'query currentCustomer',
    responseDelayMs: 500,
    times: 1,
  });
  const pendingFetch = fetchVoskCustomer({ refetch: 'force' });
  await add('rush');
  expect(await pendingFetch).toMatchObject(havingBrands('reed', 'rowan', 'rush'));
  await services.intercept({ service: 'vosk', match: '"birthdate"', responseDelayMs: 500, times: 1 });
  const birthday = updateCustomer({
    changeKey: 'birthday',
    values: {},
    send: () => requestCustomerUpdate({ birthdate: '1990-05-05' }),
  });
  await delay(100);
  await add('rye');
  await birthday;
  expect(await fetchVoskCustomer()).toMatchObject(havingBrands('reed', 'rowan', 'rush', 'rye'));
});

test.each([
  ['orders', 'orders', () => orders.voskOrdersQuery().fetch()],
  ['moments', 'moments', () => moments.momentsQuery().fetch()],
  ['offers', 'customerOffers', () => access.earlyAccessQuery({ group: ACCESS_GROUP.Live }).fetch()],
])(
  'a response whose list of %s lacks its entries is a failure, not an empty list',
  async (_, field, fetch) => {
    jest.spyOn(console, 'error').mockImplementation();
    const list = { edges: null, pageInfo: { endCursor: null, hasNextPage: false } };
    const body = { data: { [field]: list, currentCustomer: { [field]: list } } };
    await services.intercept({ service: 'vosk', match: field, status: 200, times: 1, body });
    await expect(fetch()).rejects.toThrow('lacks');
  },
);
