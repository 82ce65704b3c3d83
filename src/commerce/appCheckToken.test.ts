import { recordedCalls } from '@platform/vendors/recordedCalls';
import { setRemoteDefaults } from '@platform/vendors/remoteConfig';
import { ONE_HOUR_IN_MS, ONE_MINUTE_IN_MS } from '@/core/constants';
import { startAttestation } from '@/core/network/appCheck';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { deleteStorageValue } from '@/core/storage/storage';
import { connectStore } from '@/core/store/connectedStore';
import { setStoreFlag } from '@/core/store/flags';
import { remoteConfigDefaults } from '@/core/store/remoteConfigRecord';
import { store } from '@/state/store';
import { getAppCheckToken } from './appCheckToken';

beforeAll(() => {
  connectStore(store);
  return startAttestation();
});
beforeEach(() => {
  recordedCalls.length = 0;
});
afterEach(() => jest.useRealTimers());

const getFirstArguments = (name: string) =>
  recordedCalls.filter(({ call }) => call === name).map(({ args }) => args[0]);

test.each([
  ['half of its lifetime', 1, 0.5],
  ['twelve hours at the most', 48, 12],
])('a token is used for %s', async (_case, lifetime, hours) => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  await deleteStorageValue(AsyncStorageKeys.AppCheckToken);
  const configure = (browser_attestation: string) =>
    setRemoteDefaults({ browser_attestation, browser_attestation_hours: String(lifetime) });
  await configure('first');
  expect(await getAppCheckToken()).toMatch(/\.first$/);
  await configure('second');
  jest.setSystemTime(Date.now() + (hours - 0.1) * ONE_HOUR_IN_MS);
  expect(await getAppCheckToken()).toMatch(/\.first$/);
  jest.setSystemTime(Date.now() + 0.2 * ONE_HOUR_IN_MS);
  expect(await getAppCheckToken()).toMatch(/\.second$/);
  // A new token is requested each time, instead of the service's cached one.
  expect(getFirstArguments('getToken')).toEqual([true, true]);
});

test('a token is not cached for longer because the clock was ahead when it arrived', async () => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  await deleteStorageValue(AsyncStorageKeys.AppCheckToken);
  await setRemoteDefaults({ browser_attestation: 'ahead' });
  expect(await getAppCheckToken()).toMatch(/\.ahead$/);
  await setRemoteDefaults({ browser_attestation: 'right' });
  jest.setSystemTime(Date.now() - 24 * ONE_HOUR_IN_MS);
  expect(await getAppCheckToken()).toMatch(/\.right$/);
});

function setTokenRequired(isRequired: boolean): void {
  const remoteConfig = { ...remoteConfigDefaults, app_check_enforced: isRequired };
  setStoreFlag('remoteConfig', remoteConfig);
}

const missingTokenMessage = 'Invalid checkout token. token: null | Error fetching app check token.';
const serviceErrorMessage = 'The attestation service failed. | Error fetching app check token.';

test.each([
  ['none', false, undefined],
  ['none', true, missingTokenMessage],
  ['failure', false, serviceErrorMessage],
  ['failure', true, serviceErrorMessage],
])('when the service returns %s and a token is required: %s', async (setting, isRequired, report) => {
  await setRemoteDefaults({ browser_attestation: setting });
  setTokenRequired(isRequired);
  const outcome = await getAppCheckToken().catch((error) => error.message);
  expect(outcome).toBe(isRequired ? report : undefined);
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(getFirstArguments('captureError')).toEqual(
    report
      ? [
          expect.objectContaining({
            tags: expect.objectContaining({ name: 'app-check' }),
            extra: expect.objectContaining({ errorMessage: report }),
          }),
        ]
      : [],
  );
});

test('after a timeout, only purchases that require a token wait for the service again', async () => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  await deleteStorageValue(AsyncStorageKeys.AppCheckToken);
  await setRemoteDefaults({ browser_attestation: 'silence' });
  setTokenRequired(false);
  const pending = getAppCheckToken();
  await jest.advanceTimersByTimeAsync(5000);
  expect(await pending).toBeUndefined();
  expect(await getAppCheckToken()).toBeUndefined();

  await setRemoteDefaults({ browser_attestation: 'again' });
  setTokenRequired(true);
  expect(await getAppCheckToken()).toMatch(/\.again$/);
  await deleteStorageValue(AsyncStorageKeys.AppCheckToken);
  setTokenRequired(false);
  jest.advanceTimersByTime(5 * ONE_MINUTE_IN_MS);
  expect(await getAppCheckToken()).toMatch(/\.again$/);
  await deleteStorageValue(AsyncStorageKeys.AppCheckToken);
});
