import { createHttpClient } from '@framework/http/createHttpClient';
import { logAnalyticsEvent } from '@platform/vendors/analytics';
import { startGeoTriggering } from '@platform/vendors/geofencing';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { zoneSimulator } from '@platform/vendors/zoneSimulator';
import { hydrateCustomerAccountSession } from '@/commerce/customer-account/session';
import { ONE_HOUR_IN_MS } from '@/core/constants';
import { startNewSession } from '@/core/session/session';
import { setExpirationStorageValue } from '@/core/storage/expiration';
import { getUserAgent } from '@/core/utilities/device';
import { fetchAccount } from '@/customer/account/fetchAccount';
import { syncCustomerAccountAuthState } from '@/customer/account/syncCustomerAccountAuthState';
import { fetchCart } from '@/customer/cart/cart';
import { store } from '@/state/store';
import { launchApp } from './launchApp';

// Mocked, since each test sets the stored session and the shop's responses.
jest.mock('@/commerce/customer-account/session');
jest.mock('@/customer/account/fetchAccount');
jest.mock('@/customer/cart/cart');
jest.mock('@/core/utilities/device');

const rejectRequest = async () => {
  throw new Error('refused');
};
const session = { accessToken: 'a', expiresAt: 0, idToken: 'i', refreshToken: 'r' };
const signIn = () => jest.mocked(hydrateCustomerAccountSession).mockResolvedValue(session);
const getStatus = () => store.getState().auth.status;
const consoleError = jest.spyOn(console, 'error');

beforeEach(() => {
  jest.resetAllMocks();
  jest.spyOn(globalThis, 'fetch').mockImplementation(rejectRequest);
  consoleError.mockImplementation();
  store.dispatch({ type: 'auth/statusChanged', status: 'unknown' });
  jest.mocked(getUserAgent).mockResolvedValue('agent');
});

test.each<[string, () => unknown, string, { account: number; cart: number }]>([
  ['without a session', () => {}, 'unauthenticated', { account: 0, cart: 1 }],
  ['with a session', signIn, 'authenticated', { account: 1, cart: 0 }],
  [
    'with a session that cannot be read',
    () => jest.mocked(hydrateCustomerAccountSession).mockImplementation(rejectRequest),
    'unauthenticated',
    { account: 0, cart: 1 },
  ],
  [
    'without a user agent',
    () => signIn() && jest.mocked(getUserAgent).mockImplementation(rejectRequest),
    'authenticated',
    { account: 1, cart: 0 },
  ],
])('the launch checks who is signed in: %s', async (_case, arrange, status, calls) => {
  arrange();
  await launchApp();
  expect(getStatus()).toBe(status);
  expect(fetchAccount).toHaveBeenCalledTimes(calls.account);
  expect(fetchCart).toHaveBeenCalledTimes(calls.cart);
});

test.each([
  ['guest', 'unauthenticated', () => {}],
  ['member', 'authenticated', signIn],
])('the region is set before the first event of a %s', async (_case, status, arrange) => {
  arrange();
  recordedCalls.length = 0;
  const unsubscribe = store.subscribe(() => {
    if (getStatus() === status) logAnalyticsEvent('first', {});
  });
  await launchApp();
  unsubscribe();
  const analyticsCalls = recordedCalls.filter(({ module }) => module === 'analytics');
  expect(analyticsCalls.at(0)?.args).toEqual([{ currency_country: 'US', region: 'US' }]);
  expect(analyticsCalls.at(1)?.call).toBe('first');
});

test('requests wait for the user agent, but at most a second, and the first screen does not', async () => {
  jest.mocked(getUserAgent).mockReturnValue(new Promise(() => {}));
  await launchApp();
  expect(getStatus()).toBe('unauthenticated');
  const send = jest.fn(async (config) => ({ config, data: '', headers: {}, status: 200, statusText: 'OK' }));
  const response = createHttpClient({ adapter: send }).get('/');
  await new Promise(setImmediate);
  expect(send).not.toHaveBeenCalled();
  await response;
});

test('the launch restores the stored zone before it handles the events since the last run', async () => {
  const getZone = () => store.getState().flags.lastZoneInfo?.ID;
  const [soho, ginza] = ['soho', 'ginza'].map((name) => ({ ID: name, customData: { store: name } }));
  await setExpirationStorageValue('lastZoneInfo', soho, ONE_HOUR_IN_MS);
  await launchApp();
  expect(getZone()).toBe('soho');

  await startGeoTriggering();
  const launch = launchApp();
  zoneSimulator.exit({ ...soho });
  zoneSimulator.enter({ ...ginza });
  await launch;
  await new Promise(setImmediate);
  expect(getZone()).toBe('ginza');
});

test('a sign-out while the account is loading is not undone', async () => {
  signIn();
  expect(await syncCustomerAccountAuthState()).toBe(true);
  jest.mocked(fetchAccount).mockImplementation(async () => void startNewSession());
  expect(await syncCustomerAccountAuthState()).toBe(false);
});
