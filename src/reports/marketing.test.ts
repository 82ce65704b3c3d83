import { env } from '@framework/env/env';
import * as messaging from '@platform/vendors/pushToken';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { setStorageValues } from '@/core/storage/storage';
import {
  allowKlaviyoForms,
  clearKlaviyoProfile,
  initKlaviyo,
  sendPushTokenOnceAllowed,
  setKlaviyoProfile,
  setKlaviyoPushToken,
} from './marketing';

const customer = { id: 'c1', email: null, firstName: null, lastName: '' };

const getCalls = () =>
  recordedCalls.flatMap(({ module, call, args }) => (module === 'marketing' ? [[call, ...args]] : []));

beforeEach(() => {
  recordedCalls.length = 0;
});

test('a customer from the last start is removed as soon as the service runs', async () => {
  await clearKlaviyoProfile();
  await clearKlaviyoProfile();
  expect(getCalls().map(([call]) => call)).toEqual(['startMarketing', 'resetProfile', 'resetProfile']);
});

test.each(['JP', 'US'] as const)('the %s region has its own Klaviyo account', async (region) => {
  const { CurrencyCountry, GeolocationCountry, Region } = AsyncStorageKeys;
  await setStorageValues({ [CurrencyCountry]: 'US', [GeolocationCountry]: 'US', [Region]: region });
  await initKlaviyo();
  expect(getCalls()).toEqual([['startMarketing', env.klaviyo.siteId[region]]]);
});

test('forms are allowed once, and may come again an hour after the last visit', async () => {
  await allowKlaviyoForms();
  await allowKlaviyoForms();
  expect(getCalls()).toEqual([['allowForms', 3600]]);
});

test("the service gets the customer's data, and crash reports only the id", () => {
  setKlaviyoProfile(customer);
  setKlaviyoProfile({ ...customer, email: 'a@b.test', firstName: 'Ann' });
  expect(getCalls()).toEqual([
    ['setProfile', { externalId: 'c1' }],
    ['setProfile', { externalId: 'c1', email: 'a@b.test', firstName: 'Ann' }],
  ]);
  const breadcrumbs = recordedCalls.filter(({ call }) => call === 'addBreadcrumb');
  expect(breadcrumbs).toHaveLength(2);
  expect(JSON.stringify(breadcrumbs)).not.toMatch(/Ann|a@b/);
});

test('the push token is sent, and a failure to get it is only logged', async () => {
  await setKlaviyoPushToken();
  expect(getCalls()).toEqual([['setPushToken']]);

  const consoleError = jest.spyOn(console, 'error').mockImplementation();
  const failure = new Error('no service');
  const mockGetToken = jest.spyOn(messaging, 'getPushToken');
  mockGetToken.mockResolvedValueOnce('').mockRejectedValueOnce(failure);
  await setKlaviyoPushToken();
  expect(consoleError).not.toHaveBeenCalled();
  await setKlaviyoPushToken();
  expect(consoleError).toHaveBeenCalledWith(failure, 'Error setting Klaviyo push token.');
  expect(getCalls()).toHaveLength(1);
});

test('the push token is sent again when the shopper has allowed messages', async () => {
  const browserDocument = Object.assign(new EventTarget(), { visibilityState: 'visible' });
  const permission: { state: PermissionState } = { state: 'prompt' };
  Object.assign(globalThis, { document: browserDocument });
  Object.assign(navigator, { permissions: { query: async () => ({ ...permission }) } });
  await sendPushTokenOnceAllowed();
  const returnToApp = async () => {
    browserDocument.dispatchEvent(new Event('visibilitychange'));
    await new Promise(setImmediate);
  };
  await returnToApp();
  expect(getCalls()).toEqual([]);
  permission.state = 'granted';
  await returnToApp();
  await returnToApp();
  expect(getCalls()).toEqual([['setPushToken']]);
});
