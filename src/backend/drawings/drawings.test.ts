import { decodeId } from '@framework/storefront-api/ids';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { payForCart } from '@services/testing/payForCart';
import { type StoreHandle, storeRows } from '@services/vosk/data/stores.data';
import { idOfStore } from '@services/vosk/nodes/store';
import { runHook } from '@tests/harness/runHook';
import { useState } from 'react';
import { fetchVoskCustomer } from '@/backend/loyalty/customer/customer';
import { getAppCheckToken } from '@/commerce/appCheckToken';
import { ONE_DAY_IN_MS } from '@/core/constants';
import { REGION } from '@/core/enums/regions';
import { getLocale } from '@/core/locale/getLocale';
import { buildLocale } from '@/core/locale/locale';
import { startCrashReporting } from '@/core/logging/startCrashReporting';
import { startAttestation } from '@/core/network/appCheck';
import { queryClient } from '@/core/query/queryClient';
import { setStoreFlag } from '@/core/store/flags';
import { fetchAccount } from '@/customer/account/fetchAccount';
import { logout } from '@/customer/signOut/logout';
import { injectStore } from '@/shell/launch/injectStore';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import {
  addEnteredDrawing,
  enteredOnDeviceQuery,
  getEnteredDrawings,
  getEntryCart,
  saveEntryCart,
} from './enteredDrawings';
import { listMyDrawings } from './pages';

const services = connectApp();
let createInStoreDrawingEntry: typeof import('./createInStoreDrawingEntry').createInStoreDrawingEntry;
let queries: typeof import('./queries');
let customerId: string;
let attestationToken: string;

/** The device's location. */
const position = { latitude: 0, longitude: 0 };

beforeAll(async () => {
  Object.assign(navigator, {
    geolocation: { getCurrentPosition: (succeed: (at: object) => void) => succeed({ coords: position }) },
    permissions: { query: async () => ({ state: 'granted' }) },
  });
  startCrashReporting();
  await startAttestation();
  attestationToken = (await getAppCheckToken()) ?? '';
  injectStore();
  ({ createInStoreDrawingEntry } = await import('./createInStoreDrawingEntry'));
  queries = await import('./queries');
  await authorizeCustomer(services, 'june@corla.test');
  await fetchAccount();
  customerId = (await fetchVoskCustomer())?.id ?? '';
});

const useDrawings = (options: Parameters<typeof queries.drawingsQuery>[0]) =>
  useDefinedPagedQuery(queries.drawingsQuery(options));
const useMyDrawings = () => useDefinedPagedQuery(queries.myDrawingsQuery());

/** Moves the device to a store, and returns the store's id. */
function walkTo(handle: StoreHandle): string {
  Object.assign(position, storeRows.find((row) => row.handle === handle)?.address);
  return idOfStore(handle);
}

const getListedDrawings = ({ data }: ReturnType<typeof useDrawings>) =>
  infiniteDataToData(data, (page) => getNodes(page?.drawings)) ?? [];
const getMyDrawings = ({ data }: ReturnType<typeof useMyDrawings>) => listMyDrawings(data);

test.each([
  ['live', ['401', '402', '403', '404', '405', '413']],
  ['upcoming', ['406', '407', '408']],
  ['closed', ['409', '410', '411']],
] as const)('%s drawings load page by page', async (drawingType, ids) => {
  const drawings = runHook(() => useDrawings({ drawingType, pageSize: 2 }));
  await drawings.until((current) => getListedDrawings(current).length === 2);
  while (drawings.getCurrent().hasNextPage) {
    const { length } = getListedDrawings(drawings.getCurrent());
    await drawings.getCurrent().fetchNextPage();
    await drawings.until((current) => getListedDrawings(current).length > length);
  }
  expect(getListedDrawings(drawings.getCurrent()).map(({ id }) => id)).toEqual(ids);
  drawings.close();
});

test.each([-40, 1])(
  'a clock that is wrong by %d days does not change the list of open drawings',
  async (days) => {
    const fetchIds = async () => {
      queryClient.clear();
      const list = await queries.drawingsQuery({ drawingType: 'live' }).fetch();
      return getNodes(list?.pages[0]?.drawings).map(({ id }) => id);
    };
    const openIds = await fetchIds();
    const time = Date.now() + days * ONE_DAY_IN_MS;
    const clock = jest.spyOn(Date, 'now').mockReturnValue(time);
    expect(await fetchIds()).toEqual(openIds);
    clock.mockRestore();
  },
);

test("while the drawings store fails, its last price is used, or else the back-end's in the same currency", async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { changeCurrencyCountry } = await import('@/customer/cart/changeCurrencyCountry');
  const readPrice = async () => {
    const drawing = await queries.drawingQuery('402').fetch({ refetch: 'force' });
    return drawing?.product.variants.nodes[0]?.price;
  };
  const failing = { service: 'storefront', match: '"productsByIds"', status: 500 };
  await services.intercept(failing);
  expect(await readPrice()).toMatchObject({ currencyCode: 'USD' });
  // The American shop doesn't serve France, and returns its own prices.
  await changeCurrencyCountry('FR');
  expect(await readPrice()).toMatchObject({ currencyCode: 'USD' });
  await changeCurrencyCountry('AU');
  expect(await readPrice()).toBeNull();
  await services.reset();
  const price = await readPrice();
  expect(price).toMatchObject({ currencyCode: 'AUD' });
  await services.intercept(failing);
  expect(await readPrice()).toEqual(price);
  await services.reset();
  await changeCurrencyCountry('US');
});

test('an entry has the price of its size', async () => {
  const entry = (await queries.drawingQuery('401').fetch())?.drawingEntry;
  const handle = 'halden-runner-first-light-apricot';
  await services.setValue('prices', { [`${handle}/${entry?.variant?.title}`]: 270 });
  const { pages } = (await queries.myDrawingsQuery().fetch()) ?? {};
  const entryEdge = pages?.[0]?.drawingEntries.edges?.find(({ node }) => node?.drawing?.id === '401');
  expect(entryEdge?.node?.drawing?.product?.variants?.nodes?.[0]?.price?.amount).toMatch(/^270/);
  await services.setValue('prices', {});
  await queries.myDrawingsQuery().invalidate();
});

test('the device stores an entry until the back-end lists it', async () => {
  const live = runHook(() => useDrawings({ drawingType: 'live' }));
  const mine = runHook(() => useMyDrawings());
  const getStatus = (id: string) =>
    getListedDrawings(live.getCurrent()).find((drawing) => drawing.id === id)?.drawingEntry?.status;
  await live.until((current) => getListedDrawings(current).length);
  expect(['401', '402'].map(getStatus)).toEqual(['REGISTERED', undefined]);

  const getMine = () => getMyDrawings(mine.getCurrent()).filter(({ id }) => id === '402');
  await mine.until(({ data }) => data);
  expect(getMine()).toEqual([]);
  await addEnteredDrawing(customerId, '402');
  await mine.getCurrent().refetch();
  await mine.until(() => getMine().length);
  const read = () => queries.drawingQuery('402').fetch({ refetch: 'force' });
  // A drawing itself has only the back-end's data, not the device's.
  expect(await read()).toMatchObject({
    drawingEntry: null,
    product: { tags: expect.any(Array), variants: { nodes: expect.any(Array) } },
  });
  expect(await getEnteredDrawings(customerId)).toHaveLength(1);

  const storeId = idOfStore('harbor-street');
  const enter = () => createInStoreDrawingEntry('402', storeId, 'none', attestationToken);
  const errors = jest.spyOn(console, 'error').mockImplementation();
  await expect(enter()).rejects.toThrow();

  walkTo('harbor-street');
  expect(await enter()).toMatchObject({ status: 'REGISTERED' });
  await invalidateQueries(['vosk', 'drawings']);
  expect(await read()).toMatchObject({
    drawingEntry: {
      store: { name: 'Harbor Street' },
      variant: { price: { amount: expect.not.stringMatching(/\.\d*0$/) } },
    },
  });
  await mine.until(() => getMine()[0]?.drawingEntry);
  expect(getMine()).toHaveLength(1);
  await live.until(() => getStatus('402') === 'REGISTERED');
  const onDevice = runHook(() => useDefinedQuery(enteredOnDeviceQuery(customerId)));
  await onDevice.until(({ data }) => data?.length === 0);
  onDevice.close();

  expect(JSON.stringify([recordedCalls, errors.mock.calls])).not.toContain(attestationToken);
  live.close();
  mine.close();
});

test('an entry is made only once, and its outcome is returned even if the response is lost', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const storeId = walkTo('lantern-lane');
  const enter = () => createInStoreDrawingEntry('405', storeId, 'none', attestationToken);
  const dropRequest = () =>
    services.intercept({ service: 'vosk', match: 'drawingEntryInStoreCreate', times: 1, dropsRequest: true });
  await dropRequest();
  await expect(enter()).rejects.toThrow();

  const [first, second] = await Promise.all([enter(), enter()]);
  expect(first).toMatchObject({ status: 'REGISTERED' });
  expect(second).toEqual(first);
  await dropRequest();
  expect(await enter()).toEqual(first);
});

test('a drawing can be loaded while the drawings store is busy', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  for (const match of ['query product(', 'query productsByIds(']) {
    await services.intercept({ service: 'storefront', match, status: 429, headers: { 'retry-after': '8' } });
  }
  expect(await queries.drawingQuery('402').fetch({ refetch: 'force' })).toMatchObject({
    id: '402',
    product: { tags: [] },
  });
});

test('a refusal shows its reason, even if the outcome of an earlier attempt is unknown', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const storeId = idOfStore('harbor-street');
  Object.assign(position, { latitude: 0, longitude: 0 });
  await services.intercept({ service: 'vosk', match: 'query drawing(', delayMs: 12_000 });
  await expect(createInStoreDrawingEntry('401', storeId, 'none', attestationToken)).rejects.toMatchObject({
    name: 'GraphQLClientError',
  });
});

test('the points history that a member has opened before shows their new entry', async () => {
  const { activitiesQuery } = await import('@/backend/loyalty/queries/activities');
  const history = runHook(() =>
    useDefinedPagedQuery(activitiesQuery({ activityType: ['DrawingEntry'], pageSize: 50 })),
  );
  const countEntries = ({ data }: ReturnType<typeof history.getCurrent>) =>
    infiniteDataToData(data, getNodes)?.length;
  const before = await history.until(countEntries).then(countEntries);
  const storeId = walkTo('lantern-lane');
  await createInStoreDrawingEntry('404', storeId, 'none', attestationToken);
  void queries.refetchDrawings('404');
  await history.until((current) => countEntries(current) !== before);
  history.close();
});

test('a drawing has one price on its card, on its page and at its checkout', async () => {
  const { changeCurrencyCountry } = await import('@/customer/cart/changeCurrencyCountry');
  const { fillEntryCart, findEntryCart } = await import('./entryCart');
  const entryKey = { voskCustomerId: customerId, drawingId: '402', endAt: null };
  for (const [country, sign] of [
    ['AU', 'A$'],
    // The member already has a cart for this drawing.
    ['CA', 'CA$'],
    ['US', '$'],
  ]) {
    await changeCurrencyCountry(country ?? '');
    const pages = await queries.drawingsQuery({ drawingType: 'live' }).fetch();
    const card = pages?.pages[0]?.drawings.edges?.find(({ node }) => node?.id === '402')?.node;
    const [size] = (await queries.drawingQuery('402').fetch())?.product.variants.nodes ?? [];
    const price = `${sign}${Number(size?.price?.amount).toFixed(2)}`;
    const cardPrice = card?.product?.variants?.nodes?.[0]?.price;
    expect(cardPrice?.currencyCode).toBe(size?.price?.currencyCode);
    expect(Number(cardPrice?.amount)).toBe(Number(size?.price?.amount));

    const cart = await findEntryCart(entryKey);
    const entry = ['june@corla.test', size?.id ?? '', 'Halden Runner Last Light'] as const;
    const checkout = await services.fetch(await fillEntryCart(entryKey, cart, ...entry));
    expect(await checkout.text()).toContain(`>${price}<`);
  }
});

test('an online entry gets a cart, and the logs do not contain the member', async () => {
  const drawing = await queries.drawingQuery('401').fetch();
  recordedCalls.length = 0;
  const merchandiseId = decodeId(drawing?.product.variants.nodes[0]?.id) ?? '';
  const { fillEntryCart } = await import('./entryCart');
  const entryKey = { voskCustomerId: customerId, drawingId: '401', endAt: null };
  expect(await fillEntryCart(entryKey, undefined, 'june@corla.test', merchandiseId, 'Shoes')).toMatch(
    /^http/,
  );
  expect(JSON.stringify(recordedCalls)).toContain('createDrawingCart');
  expect(JSON.stringify(recordedCalls)).not.toContain('june@');
});

test('a payment at the drawings store counts as an entry, which may win', async () => {
  const read = () => queries.drawingQuery('413').fetch({ refetch: 'force' });
  const [variant] = (await read())?.product.variants.nodes ?? [];
  const { createDrawingCart } = await import('@/commerce/storefront/drawingsStore');
  const created = await createDrawingCart('june@corla.test', variant?.id ?? '', 'Caravel Tote Nº 1');
  await payForCart(services, created?.cartCreate?.cart?.checkoutUrl ?? '');
  expect((await read())?.drawingEntry).toMatchObject({ status: 'REGISTERED', variant: { id: variant?.id } });

  // A change in one response also updates the other queries.
  const mine = runHook(() => useMyDrawings());
  const drawing = runHook(() => useDefinedQuery(queries.drawingQuery('413')));
  const getListed = () =>
    getMyDrawings(mine.getCurrent()).find(({ id }) => id === '413')?.drawingEntry?.status;
  await mine.until(() => getListed() === 'REGISTERED');
  await services.setValue('drawingOutcomes', { 413: 'WON' });
  await mine.getCurrent().refetch();
  await drawing.until(({ data }) => data?.drawingEntry?.status === 'WON');
  await services.setValue('drawingOutcomes', { 413: 'COLLECTED' });
  await drawing.getCurrent().refetch();
  await mine.until(() => getListed() === 'COLLECTED');
  mine.close();
  drawing.close();
});

test('a sign-out finds a payment that the app missed in another region, and does not count an expired cart as paid', async () => {
  const { fillEntryCart } = await import('./entryCart');
  await services.setValue('areEntriesLate', true);
  const begin = async (drawingId: string) => {
    const product = (await queries.drawingQuery(drawingId).fetch())?.product;
    const entry = ['june@corla.test', product?.variants.nodes[0]?.id ?? '', product?.title ?? ''] as const;
    const entryKey = { voskCustomerId: customerId, drawingId, endAt: null };
    return fillEntryCart(entryKey, undefined, ...entry);
  };
  await begin('402');
  await payForCart(services, await begin('404'));
  await begin('401');
  const owner = { voskCustomerId: customerId, drawingId: '401' };
  const cart = (await getEntryCart(owner)) ?? { id: '', checkoutUrl: '' };
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() - 8 * ONE_DAY_IN_MS);
  await saveEntryCart(owner, cart, null);
  clock.mockRestore();
  await services.setValue('expiredCarts', [cart.id]);
  const home = await getLocale();
  setStoreFlag('locale', buildLocale({ ...home, region: REGION.JP }));
  await logout();
  setStoreFlag('locale', home);
  expect((await getEnteredDrawings(customerId)).map(({ drawingId }) => drawingId)).toEqual(['404']);
  await services.setValue('areEntriesLate', false);
  await authorizeCustomer(services, 'june@corla.test');
  await fetchAccount();
});

test('a list stays visible while a longer one loads, but not after a sign-out', async () => {
  const live = runHook(() => {
    const [pageSize, setPageSize] = useState(3);
    return { ...useDrawings({ drawingType: 'live', pageSize }), setPageSize };
  });
  await live.until((current) => getListedDrawings(current).length === 3);
  live.getCurrent().setPageSize(4);
  const loading = await live.until(({ isPlaceholderData }) => isPlaceholderData);
  expect(getListedDrawings(loading)).toHaveLength(3);
  await live.until((current) => getListedDrawings(current).length === 4);
  await logout();
  await live.until(({ data }) => data === undefined);
  live.close();
});
