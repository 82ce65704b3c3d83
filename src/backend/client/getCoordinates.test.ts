import { recordedCalls } from '@platform/vendors/recordedCalls';
import { ONE_HOUR_IN_MS, ONE_MINUTE_IN_MS, ONE_SECOND_IN_MS } from '@/core/constants';
import { startCrashReporting } from '@/core/logging/startCrashReporting';
import { startNewSession } from '@/core/session/session';
import { getCoordinates, prefetchLocation } from './getCoordinates';

/** A fake of the device's location service. */
const mockLocate = jest.fn();
const currentPosition = { coords: { latitude: 35.66, longitude: 139.7 } };
const storedCoordinates = { latitude: '40.72', longitude: '-74.01' };
const timeoutError = { code: 3, message: 'Timeout expired' };

jest.useFakeTimers({ doNotFake: ['setImmediate', 'setTimeout'] });

let permission: PermissionState;
beforeAll(() => {
  startCrashReporting();
  Object.assign(navigator, {
    geolocation: { getCurrentPosition: mockLocate },
    permissions: { query: async () => ({ state: permission }) },
  });
});

beforeEach(() => {
  permission = 'granted';
  mockLocate.mockReset().mockImplementation((succeed) => succeed(currentPosition));
  // Advances the clock, so that failures of earlier tests no longer count.
  jest.setSystemTime(Date.now() + ONE_HOUR_IN_MS);
  recordedCalls.length = 0;
});

const storeCoordinates = ({ latitude, longitude }: typeof storedCoordinates) => {
  localStorage.setItem('corla/latitude', latitude);
  localStorage.setItem('corla/longitude', longitude);
};
const getReports = async () => {
  await new Promise(setImmediate);
  return recordedCalls.filter(({ call }) => call === 'captureError').map(({ args: [report] }) => report);
};

test('the device is queried if no location is stored, or if it must be current', async () => {
  storeCoordinates(storedCoordinates);
  expect(await getCoordinates()).toEqual(storedCoordinates);
  expect(mockLocate).not.toHaveBeenCalled();
  expect(await getCoordinates(true)).toEqual({ latitude: '35.66', longitude: '139.7' });
  expect(await getCoordinates()).toEqual({ latitude: '35.66', longitude: '139.7' });
  expect(mockLocate).toHaveBeenCalledTimes(1);
  expect(mockLocate.mock.calls[0][2]).toEqual({ enableHighAccuracy: true, timeout: 10_000 });

  // An empty text is not a location.
  storeCoordinates({ latitude: '', longitude: '' });
  jest.setSystemTime(Date.now() + ONE_MINUTE_IN_MS);
  await getCoordinates();
  expect(mockLocate).toHaveBeenCalledTimes(2);
});

test('a slow first location delays only one request, and only briefly', async () => {
  storeCoordinates({ latitude: '', longitude: '' });
  let respond: (position: typeof currentPosition) => void = jest.fn();
  mockLocate.mockImplementation((succeed) => {
    respond = succeed;
  });
  expect(await getCoordinates()).toBeUndefined();
  jest.advanceTimersByTime(ONE_SECOND_IN_MS);
  const next = getCoordinates();
  const mutationLocation = getCoordinates(true);
  expect(
    await Promise.race([next, new Promise((resolve) => setTimeout(resolve, 500, 'waits'))]),
  ).toBeUndefined();
  respond(currentPosition);
  expect(await mutationLocation).toEqual({ latitude: '35.66', longitude: '139.7' });
  expect(await getCoordinates()).toEqual({ latitude: '35.66', longitude: '139.7' });
  expect(mockLocate).toHaveBeenCalledTimes(1);
});

test('without the permission, there is no location, and the shopper is not asked for it', async () => {
  storeCoordinates(storedCoordinates);
  for (permission of ['prompt', 'denied'] as const) {
    expect([await getCoordinates(true), await getCoordinates()]).toEqual([undefined, undefined]);
  }
  expect(mockLocate).not.toHaveBeenCalled();
});

test('after a failure, the location is requested again only for mutations that need the current one', async () => {
  storeCoordinates(storedCoordinates);
  mockLocate.mockImplementation((_succeed, fail) => fail(timeoutError));
  await expect(getCoordinates(true)).rejects.toBe(timeoutError);
  expect(await getCoordinates(true)).toBeUndefined();
  expect(await getCoordinates()).toEqual(storedCoordinates);
  expect(mockLocate).toHaveBeenCalledTimes(1);
  jest.setSystemTime(Date.now() + ONE_MINUTE_IN_MS);
  await expect(getCoordinates(true)).rejects.toBe(timeoutError);
  mockLocate.mockImplementation((succeed) => succeed(currentPosition));
  expect(await getCoordinates(true)).toBeUndefined();
  await prefetchLocation();
  // The mutation itself does not wait for the device again.
  mockLocate.mockClear();
  expect(await getCoordinates(true)).toEqual({ latitude: '35.66', longitude: '139.7' });
  expect(mockLocate).not.toHaveBeenCalled();
  expect(await getReports()).toMatchObject([
    {
      tags: { name: 'geolocation' },
      exception: { values: [{ type: 'GeoLocationError', value: 'Timeout expired' }] },
    },
    {
      tags: { name: 'geolocation' },
      exception: { values: [{ type: 'GeoLocationError', value: 'Timeout expired' }] },
    },
  ]);
});

test('simultaneous requests share one response of the device, or one failure', async () => {
  const requestTwice = () => Promise.allSettled([getCoordinates(true), getCoordinates(true)]);
  const value = { latitude: '35.66', longitude: '139.7' };
  expect(await requestTwice()).toMatchObject([{ value }, { value }]);
  expect(mockLocate).toHaveBeenCalledTimes(1);

  jest.setSystemTime(Date.now() + ONE_MINUTE_IN_MS);
  mockLocate.mockImplementation((_succeed, fail) => setTimeout(fail, 10, timeoutError));
  expect(await requestTwice()).toMatchObject([{ reason: timeoutError }, { reason: timeoutError }]);
  expect(mockLocate).toHaveBeenCalledTimes(2);
  expect(await getReports()).toHaveLength(1);
});

test('a location service that cannot start is reported under its own name', async () => {
  mockLocate.mockImplementation(() => {
    throw new TypeError('Not here');
  });
  expect(await getCoordinates(true)).toBeUndefined();
  expect(await getReports()).toMatchObject([{ tags: { name: 'geolocation-native' } }]);
});

test('a location that is found only after a sign-out is not stored on the device', async () => {
  storeCoordinates(storedCoordinates);
  const request = getCoordinates(true);
  mockLocate.mockImplementation((succeed) => {
    startNewSession();
    succeed(currentPosition);
  });
  await request;
  expect(await getCoordinates()).toEqual(storedCoordinates);
});
