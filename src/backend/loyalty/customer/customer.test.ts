import * as analytics from '@platform/analytics';
import { recorded } from '@platform/recorded';
import { secureStorage } from '@platform/secureStorage';
import { signInToApp } from '@services/testing/signInToApp';
import type { Running } from '@services/testing/startServices';
import { startServicesForApp } from '@services/testing/startServicesForApp';
import { act, createElement } from 'react';
import { Provider as StoreProvider } from 'react-redux';
import { create, type ReactTestRenderer } from 'react-test-renderer';
import { compose, withProps } from '@/app/compose';
import { handOverStore } from '@/app/launch/handOverStore';
import { getVoskCustomerId } from '@/backend/client/secureItems';
import { QueryProvider } from '@/core/query/QueryProvider';
import { delay } from '@/core/utilities/timing';
import { syncCustomerAccountAuthState } from '@/customer/account/syncCustomerAccountAuthState';
import { logout } from '@/customer/signOut/logout';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import { getTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { store } from '@/state/store';
import { fetchVoskCustomer, useVoskCustomerQuery } from './customer';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true, IS_REACT_NATIVE_TEST_ENVIRONMENT: true });

let running: Running;
let screen: ReactTestRenderer | undefined;
beforeAll(async () => {
  running = await startServicesForApp();
  handOverStore(store);
});
afterEach(async () => {
  act(() => screen?.unmount());
  await logout(store.dispatch);
});
afterAll(() => running.close());

async function signIn(name: string): Promise<void> {
  await signInToApp(running, `${name}@corla.test`);
  await syncCustomerAccountAuthState(store.dispatch);
  recorded.length = 0;
}

const SERVICES = ['analytics', 'geofencing', 'marketing', 'monitoring'];

const getTold = () =>
  recorded.flatMap(({ module, call, args }) => (SERVICES.includes(module) ? [[call, ...args]] : []));

/** What the services are to hear of a customer. */
const introduce = ({ id, email, firstName, lastName, tier, totalLoyaltyPoints }: VoskCustomer) => [
  ['setEventMetadata', { metaCustomerId: id, totalLoyaltyPoints: String(totalLoyaltyPoints) }],
  ['setProfile', { externalId: id, email, firstName, lastName }],
  ['setUserId', id],
  ['setUserProperties', { currency_country: 'US', region: 'US', tier: tier?.handle }],
  ['setPushToken'],
];

const Providers = compose([QueryProvider, withProps(StoreProvider, { store })]);

const shown: { query?: ReturnType<typeof useVoskCustomerQuery> } = {};

function CustomerScreen() {
  shown.query = useVoskCustomerQuery();
  return null;
}

/** The screen follows a moment after the answer. */
const refetch = () =>
  act(async () => {
    const answer = await shown.query?.refetch();
    await delay(1);
    return answer?.data;
  });

/** What signs the customer in, as the device keeps it. */
async function readTokens(): Promise<string[]> {
  const stores = ['Customer-Account-Service', 'Ecommerce-Service'].map(secureStorage);
  const texts = await Promise.all(stores.map(async (one) => Promise.all((await one.keys()).map(one.get))));
  return texts.flat().flatMap((text) => text?.match(/[\w.-]{24,}/g) ?? []);
}

test('a customer who is new to the app is made known to each service once', async () => {
  await signIn('june');
  act(() => {
    screen = create(createElement(Providers, null, createElement(CustomerScreen)));
  });
  const customer = await refetch();
  expect(customer).toMatchObject({ email: 'june@corla.test' });
  expect(getTold()).toEqual(customer && introduce(customer));
  expect(await getVoskCustomerId()).toBe(customer?.id);
  expect(getTarvikUserAttributes()).toMatchObject({
    'Login Status': 'Logged In',
    'Quiz Taken': 'Yes',
    Tier: 'Ember',
    Username: 'june@corla.test',
    customerTags: expect.arrayContaining(['preferredapparelsize:M']),
    apparelSize: 'M',
  });
  expect(store.getState().flags.showOnboardingStyleQuiz).toBe(false);
  recorded.length = 0;
  await refetch();
  expect(getTold()).toEqual([]);

  await act(() => logout(store.dispatch));
  await act(() => signIn('noor'));
  const next = await refetch();
  expect(getTold()).toEqual(next && introduce(next));
  expect(store.getState().flags.showOnboardingStyleQuiz).toBe(true);
});

test('code outside the screens makes every customer known that it fetches, and hears of none from guests', async () => {
  expect(await fetchVoskCustomer()).toBeUndefined();
  await signIn('june');
  expect(await fetchVoskCustomer({ refetch: 'never' })).toBeUndefined();
  const customer = await fetchVoskCustomer();
  await fetchVoskCustomer();
  expect(getTold()).toEqual(customer && introduce(customer));
});

test.each<[string, (leave: () => Promise<void>) => Promise<unknown>]>([
  ['while the back-end answers', (leave) => delay(0).then(leave)],
  [
    'while the services are told',
    async (leave) =>
      jest.spyOn(analytics, 'setUserProperties').mockImplementationOnce(async () => {
        await leave();
      }),
  ],
])('nothing is kept of a customer who signs out %s', async (_case, arrange) => {
  await signIn('june');
  const leaving = arrange(() => logout(store.dispatch));
  const [fetched] = await Promise.allSettled([fetchVoskCustomer(), leaving]);
  expect(fetched.status).toBe('rejected');
  expect(await getVoskCustomerId()).toBeUndefined();
  expect(getTarvikUserAttributes()).toMatchObject({ 'Login Status': 'Guest', Username: '', Tier: '' });
});

test('no service, breadcrumb or report holds what signs a customer in', async () => {
  recorded.length = 0;
  await signInToApp(running, 'june@corla.test');
  await syncCustomerAccountAuthState(store.dispatch);
  await fetchVoskCustomer();
  const told = JSON.stringify(recorded);
  const tokens = await readTokens();
  expect(tokens.length).toBeGreaterThan(3);
  expect(tokens.filter((token) => told.includes(token))).toEqual([]);
});
