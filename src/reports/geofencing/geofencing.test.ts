import * as service from '@platform/vendors/geofencing';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { zoneSimulator } from '@platform/vendors/zoneSimulator';
import { queryClient } from '@/core/query/queryClient';
import { connectStore } from '@/core/store/connectedStore';
import { store } from '@/state/store';
import {
  initBluedot,
  restartGeoTriggering,
  setBluedotMetadata,
  startGeoTriggering,
  startGeoTriggeringOnceAllowed,
  stopGeoTriggering,
} from './geofencing';
import { getStoredZone, restoreZone } from './storedZone';
import { trackZones } from './zones';

const MINUTE = 60_000;
const soho = { ID: 'soho', customData: { store: 'soho' } };
const ginza = { ID: 'ginza', customData: { store: 'ginza' } };
const street = { ID: 'street' };

const enter = (zone: object) => zoneSimulator.enter(zone);
const exit = (zone: object) => zoneSimulator.exit(zone);
const getFlag = () => store.getState().flags.lastZoneInfo?.ID;
const getStored = async () => (await getStoredZone())?.ID;
const settle = () => new Promise(setImmediate);
const allow = (state: PermissionState) =>
  Object.assign(navigator, { permissions: { query: async () => ({ state }) } });
const countCalls = (name: string) => recordedCalls.filter(({ call }) => call === name).length;
const countBreadcrumbs = (message: string) =>
  recordedCalls.filter(({ call, args }) => call === 'addBreadcrumb' && Object(args[0]).message === message)
    .length;

const browserDocument = Object.assign(new EventTarget(), { visibilityState: 'visible' });
Object.assign(globalThis, { document: browserDocument });

trackZones();

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'], now: Date.now() });
  allow('granted');
  recordedCalls.length = 0;
});
beforeAll(() => connectStore(store));
afterEach(() => jest.useRealTimers());

test('the service is started once, and again after a failure', async () => {
  jest.spyOn(service, 'initialize').mockRejectedValueOnce('no network');
  const starts = await Promise.allSettled([initBluedot(), initBluedot()]);
  const reason = expect.objectContaining({ message: 'no network | Error starting bluedot.' });
  expect(starts).toEqual([
    { status: 'rejected', reason },
    { status: 'rejected', reason },
  ]);
  await Promise.all([initBluedot(), initBluedot()]);
  await initBluedot();
  expect(countCalls('initialize')).toBe(1);
});

test('stores are monitored only with the permission for the exact location', async () => {
  allow('prompt');
  await startGeoTriggering();
  expect(countCalls('startGeoTriggering')).toBe(0);
  allow('granted');
  await startGeoTriggering();
  await startGeoTriggering();
  expect(countCalls('startGeoTriggering')).toBe(1);
});

test('stores are monitored as soon as the shopper allows the location', async () => {
  allow('prompt');
  await stopGeoTriggering();
  await startGeoTriggeringOnceAllowed();
  const returnToApp = async () => {
    browserDocument.dispatchEvent(new Event('visibilitychange'));
    await settle();
  };
  await returnToApp();
  expect(countCalls('startGeoTriggering')).toBe(0);
  allow('granted');
  await returnToApp();
  await returnToApp();
  expect(countCalls('startGeoTriggering')).toBe(1);
});

test('the shopper is in a store until they leave it', async () => {
  queryClient.setQueryData(['vosk', 'moments'], []);
  enter(soho);
  await settle();
  expect(queryClient.getQueryState(['vosk', 'moments'])?.isInvalidated).toBe(true);
  exit(street);
  await settle();
  expect([getFlag(), await getStored()]).toEqual(['soho', 'soho']);
  exit(soho);
  await settle();
  expect([getFlag(), await getStored()]).toEqual([undefined, undefined]);

  // A shopper who only walks past leaves before the zone is stored.
  enter(soho);
  exit(soho);
  await settle();
  expect([getFlag(), await getStored()]).toEqual([undefined, undefined]);
});

test.each([
  ['leaves a store and enters another one', () => [exit(soho), enter(ginza)]],
  ['enters a store before the exit from the last one is reported', () => [enter(ginza), exit(soho)]],
])('a shopper who %s at the same time is in the new one', async (_case, move) => {
  enter(soho);
  await settle();
  move();
  // Queries restore the zone at the same time.
  await restoreZone();
  await settle();
  expect([getFlag(), await getStored()]).toEqual(['ginza', 'ginza']);
  exit(ginza);
  await settle();
});

test('a zone expires after 75 minutes, and the app shows only stores', async () => {
  enter(street);
  await settle();
  jest.setSystemTime(Date.now() + 74 * MINUTE);
  expect([getFlag(), await getStored()]).toEqual([undefined, 'street']);
  jest.setSystemTime(Date.now() + 2 * MINUTE);
  expect(await getStored()).toBeUndefined();
});

test('a store without an id is shown until it expires', async () => {
  const storeWithoutId = { customData: { store: 'soho' } };
  enter(storeWithoutId);
  await settle();
  exit(storeWithoutId);
  await settle();
  expect([store.getState().flags.lastZoneInfo, await getStoredZone()]).toEqual([
    storeWithoutId,
    storeWithoutId,
  ]);
});

test('after a restart each zone is reported once', async () => {
  await restartGeoTriggering();
  await Promise.all([restartGeoTriggering(), restartGeoTriggering()]);
  expect(countCalls('startGeoTriggering')).toBe(2);
  enter(soho);
  expect(countBreadcrumbs('Entered Zone')).toBe(1);
  await stopGeoTriggering();
  enter(soho);
  expect(countBreadcrumbs('Entered Zone')).toBe(1);
});

test('the customer is added to the service’s reports', () => {
  setBluedotMetadata({ id: 'c1', totalLoyaltyPoints: 1250 });
  const metadata = { metaCustomerId: 'c1', totalLoyaltyPoints: '1250' };
  expect(recordedCalls[0]).toEqual({ module: 'geofencing', call: 'setEventMetadata', args: [metadata] });
});
