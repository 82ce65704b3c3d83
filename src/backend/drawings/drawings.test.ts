import { recorded } from '@platform/recorded';
import { signInToApp } from '@services/testing/signInToApp';
import type { Running } from '@services/testing/startServices';
import { startServicesForApp } from '@services/testing/startServicesForApp';
import { runHook } from '@tests/harness/runHook';
import { useState } from 'react';
import { startCrashReporting } from '@/core/logging/startCrashReporting';
import { decodeId } from '@/core/utilities/ids';
import { handOverStore } from '@/state/launch/handOverStore';
import { infiniteDataToData, invalidateQueries } from '@/state/query';
import { fetchAccount } from '@/state/session/account/fetchAccount';
import { fetchVoskCustomer } from '@/state/session/customer/customer';
import { logout } from '@/state/session/signOut/logout';
import { store } from '@/state/store';
import { addEnteredDrawing, getEnteredDrawings } from './enteredDrawings';
import { drawingCartSelector, drawingEntrySelector, storesSelector } from './selectors';

let running: Running;
let thunks: typeof import('./thunks');
let useDrawingsQuery: typeof import('./useDrawingsQuery').useDrawingsQuery;
let useMyDrawingsQuery: typeof import('./useMyDrawingsQuery').useMyDrawingsQuery;
let customerId: string;

/** Stands for the device's location service, which tests have not got. */
const position = { latitude: 0, longitude: 0 };

beforeAll(async () => {
  Object.assign(navigator, {
    geolocation: { getCurrentPosition: (succeed: (at: object) => void) => succeed({ coords: position }) },
    permissions: { query: async () => ({ state: 'granted' }) },
  });
  running = await startServicesForApp();
  startCrashReporting();
  handOverStore(store);
  thunks = await import('./thunks');
  ({ useDrawingsQuery } = await import('./useDrawingsQuery'));
  ({ useMyDrawingsQuery } = await import('./useMyDrawingsQuery'));
  await signInToApp(running, 'june@corla.test');
  await fetchAccount(store.dispatch);
  customerId = (await fetchVoskCustomer())?.id ?? '';
});
afterAll(() => running.close());

const listed = ({ data }: ReturnType<typeof useDrawingsQuery>) =>
  infiniteDataToData(data, (page) => page?.drawings.edges?.map(({ node }) => node)) ?? [];
const entered = ({ data }: ReturnType<typeof useMyDrawingsQuery>) =>
  infiniteDataToData(data, (page) => page?.drawingEntries.edges?.map(({ node }) => node?.drawing)) ?? [];

test.each([
  ['live', ['401', '402', '403', '404', '405']],
  ['upcoming', ['406', '407', '408']],
  ['closed', ['409', '410', '411']],
] as const)('%s drawings come page by page', async (drawingType, ids) => {
  const drawings = runHook(() => useDrawingsQuery({ drawingType, pageSize: 2 }));
  await drawings.until((current) => listed(current).length === 2);
  while (drawings.getCurrent().hasNextPage) {
    const { length } = listed(drawings.getCurrent());
    await drawings.getCurrent().fetchNextPage();
    await drawings.until((current) => listed(current).length > length);
  }
  expect(listed(drawings.getCurrent()).map(({ id }) => id)).toEqual(ids);
  drawings.close();
});

test('prices are those of the drawings store, while it can tell', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const drawings = runHook(() => useDrawingsQuery({ drawingType: 'upcoming', pageSize: 1 }));
  const getPrice = (current: ReturnType<typeof useDrawingsQuery>) =>
    listed(current)[0]?.product?.variants?.nodes?.[0]?.price;
  const price = getPrice(await drawings.until(getPrice));
  const answerPrices = (status: number, body: object) =>
    running.order({ service: 'storefront', match: '"productsByIds"', times: 1, status, body });

  const id = decodeId(listed(drawings.getCurrent())[0]?.product?.id);
  const minVariantPrice = { amount: '1.5', currencyCode: 'AUD' };
  await answerPrices(200, {
    data: { nodes: [{ __typename: 'Product', id, priceRange: { minVariantPrice } }] },
  });
  await drawings.getCurrent().refetch();
  await drawings.until((current) => getPrice(current)?.currencyCode === 'AUD');

  await answerPrices(500, {});
  await drawings.getCurrent().refetch();
  expect(getPrice(await drawings.until((current) => getPrice(current)?.currencyCode === 'USD'))).toEqual(
    price,
  );
  drawings.close();
});

test('an entry shows at once, and the device keeps it until the back-end knows it', async () => {
  const live = runHook(() => useDrawingsQuery({ drawingType: 'live' }));
  const mine = runHook(() => useMyDrawingsQuery());
  const getStatus = (id: string) =>
    listed(live.getCurrent()).find((drawing) => drawing.id === id)?.drawingEntry?.status;
  await live.until((current) => listed(current).length);
  expect(['401', '402'].map(getStatus)).toEqual(['REGISTERED', undefined]);

  await addEnteredDrawing(customerId, '402', '');
  await invalidateQueries(['vosk', 'drawings']);
  await live.until(() => getStatus('402') === 'REGISTERED');
  expect(await getEnteredDrawings(customerId)).toHaveLength(1);
  expect(entered(await mine.until(({ data }) => data)).map(({ id }) => id)).not.toContain('402');

  await thunks.getStores(store.dispatch);
  const shop = storesSelector(store.getState())?.find(({ name }) => name === 'Harbor Street');
  const enter = () =>
    thunks.createInStoreDrawingEntry(store.dispatch, '402', shop?.id ?? '', 'none', 'attestation');
  const errors = jest.spyOn(console, 'error').mockImplementation();
  expect(await enter()).toBeUndefined();
  expect(store.getState().drawing.drawingEntry.error).toMatchObject({ message: expect.any(String) });

  Object.assign(position, { latitude: shop?.address?.latitude, longitude: shop?.address?.longitude });
  await enter();
  expect(drawingEntrySelector(store.getState())).toMatchObject({
    drawingId: '402',
    status: 'REGISTERED',
    variant: { price: { amount: expect.not.stringMatching(/\.\d*0$/) } },
  });
  await invalidateQueries(['vosk', 'drawings']);
  await mine.until((current) => entered(current)[0]?.id === '402');
  expect(getStatus('402')).toBe('REGISTERED');
  expect(await getEnteredDrawings(customerId)).toEqual([]);

  thunks.clearDrawingEntry(store.dispatch);
  expect(drawingEntrySelector(store.getState())).toBeUndefined();
  expect(JSON.stringify([recorded, errors.mock.calls])).not.toContain('attestation');
  live.close();
  mine.close();
});

test('whoever enters online gets a cart, and nothing that is noted says who', async () => {
  const { drawingDataSourcePromise } = await import('./drawingDataSource');
  const { data } = await (await drawingDataSourcePromise).getDrawing('401');
  recorded.length = 0;
  const merchandiseId = decodeId(data?.product?.variants?.nodes?.[0]?.id) ?? '';
  await thunks.createDrawingCart(store.dispatch, 'june@corla.test', merchandiseId, 'Shoes');
  expect(drawingCartSelector(store.getState())?.checkoutUrl).toMatch(/^http/);
  expect(JSON.stringify(recorded)).toContain('createDrawingCart');
  expect(JSON.stringify(recorded)).not.toContain('june@');
  expect(await thunks.createOnlineDrawingEntry(store.dispatch)).toMatchObject({
    drawingEntryInStoreCreate: { drawingEntry: { status: 'REGISTERED' } },
  });
});

test('a list stays in sight while a longer one loads, but not after its customer has left', async () => {
  const live = runHook(() => {
    const [pageSize, setPageSize] = useState(3);
    return { ...useDrawingsQuery({ drawingType: 'live', pageSize }), setPageSize };
  });
  await live.until((current) => listed(current).length === 3);
  live.getCurrent().setPageSize(4);
  const loading = await live.until(({ isPlaceholderData }) => isPlaceholderData);
  expect(listed(loading)).toHaveLength(3);
  await live.until((current) => listed(current).length === 4);
  await logout(store.dispatch);
  await live.until(({ data }) => data === undefined);
  live.close();
});
