import { secureStorage } from '@platform/storage/secureStorage';
import * as crashReporting from '@platform/vendors/crashReporting';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { runHook } from '@tests/harness/runHook';
import { waitFor } from '@tests/harness/waitFor';
import { act } from 'react';
import { getVoskCustomerId } from '@/backend/client/secureItems';
import { homeCustomerQuery } from '@/backend/loyalty/queries/initialDiscover';
import { delay } from '@/core/utilities/timing';
import { syncCustomerAccountAuthState } from '@/customer/account/syncCustomerAccountAuthState';
import { logout } from '@/customer/signOut/logout';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { getTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { injectStore } from '@/shell/launch/injectStore';
import { fetchVoskCustomer, useVoskCustomerQuery } from './customer';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const services = connectApp();
const openScreen = () => runHook(useVoskCustomerQuery);
let screen: ReturnType<typeof openScreen> | undefined;
// A sign-out logs the work that it stops.
jest.spyOn(console, 'error').mockImplementation();
beforeAll(async () => {
  injectStore();
});
afterEach(async () => {
  act(() => screen?.close());
  await logout();
});

async function signIn(name: string): Promise<void> {
  await authorizeCustomer(services, `${name}@corla.test`);
  await syncCustomerAccountAuthState();
  recordedCalls.length = 0;
}

const SERVICES = ['analytics', 'geofencing', 'marketing', 'monitoring'];

const getCalls = () =>
  recordedCalls.flatMap(({ module, call, args }) => (SERVICES.includes(module) ? [[call, ...args]] : []));

/** Expects that the outside services received only the customer. */
async function expectIdentified(customer: VoskCustomer | null | undefined): Promise<void> {
  if (!customer) throw new Error('There is no customer.');
  const { id, email, firstName, lastName, tier, totalLoyaltyPoints } = customer;
  const expected = [
    ['setEventMetadata', { metaCustomerId: id, totalLoyaltyPoints: String(totalLoyaltyPoints) }],
    ['setProfile', { externalId: id, email, firstName, lastName }],
    ['setPushToken'],
    ['setUserId', id],
    ['setUserProperties', { currency_country: 'US', region: 'US', tier: tier?.handle }],
  ];
  await waitFor(() => expect(getCalls().sort()).toEqual(expected));
}

/** The screen renders a moment after the response. */
const refetch = () =>
  act(async () => {
    const response = await screen?.getCurrent().refetch();
    await delay(1);
    return response?.data;
  });

/** Returns the customer's tokens on the device. */
async function readTokens(): Promise<string[]> {
  const secretStores = ['Customer-Account-Service', 'Ecommerce-Service'].map(secureStorage);
  const texts = await Promise.all(
    secretStores.map(async (one) => Promise.all((await one.keys()).map(one.get))),
  );
  return texts.flat().flatMap((text) => text?.match(/[\w.-]{24,}/g) ?? []);
}

test('each outside service receives a customer only once, unless their record changes', async () => {
  await signIn('june');
  act(() => {
    screen = openScreen();
  });
  const customer = await refetch();
  expect(customer).toMatchObject({ email: 'june@corla.test' });
  await expectIdentified(customer);
  expect(await getVoskCustomerId()).toBe(customer?.id);
  await waitFor(() => expect(getTarvikUserAttributes().Tier).toBeTruthy());
  expect(getTarvikUserAttributes()).toMatchObject({
    'Login Status': 'Logged In',
    'Quiz Taken': 'Yes',
    Tier: 'Ember',
    Username: 'june@corla.test',
    customerTags: expect.arrayContaining(['preferredapparelsize:M']),
    apparelSize: 'M',
  });
  recordedCalls.length = 0;
  await refetch();
  expect(getCalls()).toEqual([]);

  const promoted = customer && { ...customer, tier: { handle: 'tier__black' } };
  const body = { data: { currentCustomer: promoted } };
  await services.intercept({ service: 'vosk', match: 'query currentCustomer', status: 200, body, times: 1 });
  await refetch();
  await expectIdentified(promoted);
  await waitFor(() => expect(getTarvikUserAttributes().Tier).toBe('Black'));
  recordedCalls.length = 0;

  await act(() => logout());
  await act(() => signIn('noor'));
  const next = await refetch();
  await expectIdentified(next);
});

test('`fetchVoskCustomer` sends the outside services each new customer, but no guests', async () => {
  expect(await fetchVoskCustomer()).toBeUndefined();
  await signIn('june');
  expect(await fetchVoskCustomer({ refetch: 'never' })).toBeUndefined();
  const customer = await fetchVoskCustomer();
  await fetchVoskCustomer();
  await expectIdentified(customer);
});

test('Home reuses a member record that another screen has loaded, and does not report it again', async () => {
  await signIn('noor');
  await expectIdentified(await fetchVoskCustomer());
  recordedCalls.length = 0;
  await homeCustomerQuery().fetch();
  await delay(50);
  expect(
    (await services.getReceivedRequests()).filter(({ body }) => body.includes('query initialDiscover')),
  ).toEqual([]);
  expect(getCalls()).toEqual([]);
});

test('a customer is shown even if sending them to a service fails, and the next load sends them', async () => {
  const report = jest.spyOn(crashReporting, 'captureError');
  await services.intercept({ service: 'storefront', match: 'tier"', status: 500 });
  await signIn('june');
  act(() => {
    screen = openScreen();
  });
  const customer = await refetch();
  expect(customer).toMatchObject({ email: 'june@corla.test' });
  await expectIdentified(customer);
  await waitFor(() => expect(report).toHaveBeenCalled());
  expect(getTarvikUserAttributes().Tier).toBe('');

  await services.reset();
  await refetch();
  await waitFor(() => expect(getTarvikUserAttributes().Tier).toBeTruthy());
});

test.each([
  ['while the back-end responds', 'rejected'],
  ['while the services are notified', 'fulfilled'],
])('no data is stored for a customer who signs out %s', async (_case, status) => {
  await signIn('june');
  await services.intercept({ service: 'storefront', match: 'tier"', delayMs: 100, times: 1 });
  const fetched = Promise.allSettled([fetchVoskCustomer()]);
  if (status === 'fulfilled') await fetched;
  await logout();
  expect(await fetched).toMatchObject([{ status }]);
  await delay(150);
  expect(await getVoskCustomerId()).toBeUndefined();
  expect(getTarvikUserAttributes()).toMatchObject({ 'Login Status': 'Guest', Username: '', Tier: '' });
});

test("no service, breadcrumb or report gets the customer's tokens", async () => {
  recordedCalls.length = 0;
  await authorizeCustomer(services, 'june@corla.test');
  await syncCustomerAccountAuthState();
  await fetchVoskCustomer();
  await waitFor(() => expect(getTarvikUserAttributes().Tier).toBeTruthy());
  const sent = JSON.stringify(recordedCalls);
  const tokens = await readTokens();
  expect(tokens.length).toBeGreaterThan(3);
  expect(tokens.filter((token) => sent.includes(token))).toEqual([]);
});
