import { recorded } from '@platform/vendors/recorded';
import { setDefaults } from '@platform/vendors/remoteConfig';
import { ONE_HOUR_IN_MS } from '@/core/constants';
import { startAttestation } from '@/core/network/appCheck';
import { remoteConfigDefaults } from '@/core/store/remoteConfigRecord';
import { store } from '@/state/store';
import { getAppCheckToken, injectStoreToAppCheck } from './appCheckToken';

beforeAll(startAttestation);
beforeEach(() => {
  recorded.length = 0;
});
afterEach(() => jest.useRealTimers());

const calls = (name: string) => recorded.filter(({ call }) => call === name).map(({ args }) => args[0]);

test('a token is used for twelve hours', async () => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  await setDefaults({ browser_attestation: 'first' });
  expect(await getAppCheckToken()).toBe('first');
  await setDefaults({ browser_attestation: 'second' });
  jest.setSystemTime(Date.now() + 11 * ONE_HOUR_IN_MS);
  expect(await getAppCheckToken()).toBe('first');
  jest.setSystemTime(Date.now() + 2 * ONE_HOUR_IN_MS);
  expect(await getAppCheckToken()).toBe('second');
  // A new token is requested each time, not the one that the service still holds.
  expect(calls('getToken')).toEqual([true, true]);
});

test('a shopper does not wait long for a service that gives no answer', async () => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  await setDefaults({ browser_attestation: 'silence' });
  const waiting = getAppCheckToken();
  await jest.advanceTimersByTimeAsync(5000);
  expect(await waiting).toBeUndefined();
});

const missing = 'Invalid checkout token. token: null | Error fetching app check token.';
const failed = 'The attestation service failed. | Error fetching app check token.';

test.each([
  ['none', false, undefined],
  ['none', true, missing],
  ['failure', false, failed],
  ['failure', true, failed],
])('when the service gives %s, and proof is required: %s', async (setting, isRequired, report) => {
  await setDefaults({ browser_attestation: setting });
  const remoteConfig = { ...remoteConfigDefaults, app_check_enforced: isRequired };
  injectStoreToAppCheck({ getState: () => ({ flags: { ...store.getState().flags, remoteConfig } }) });

  const outcome = await getAppCheckToken().catch((error) => error.message);
  expect(outcome).toBe(isRequired ? report : undefined);
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(calls('captureError')).toEqual(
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
