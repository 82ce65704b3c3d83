import { readAnswer, storeAnswer } from '@framework/engagement/blocks/interactive/storedAnswers';
import { secureStorage } from '@platform/storage/secureStorage';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { allProducts } from '@services/seed/products';
import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { runHook } from '@tests/harness/runHook';
import { waitFor } from '@tests/harness/waitFor';
import { removeCustomerItems } from '@/backend/client/secureItems';
import { getEntryCart, saveEntryCart } from '@/backend/drawings/enteredDrawings';
import { fetchVoskCustomer } from '@/backend/loyalty/customer/customer';
import { introduceCustomer } from '@/backend/loyalty/customer/outsideServices';
import {
  selectedLoyaltyCardHandleService,
  setSelectedLoyaltyCardState,
} from '@/backend/loyalty/selectedLoyaltyCard';
import { fetchCustomerTags } from '@/commerce/customer-account/fetchCustomerTags';
import {
  getValidCustomerAccountAccessToken,
  setCustomerAccountSessionState,
} from '@/commerce/customer-account/session';
import { writeCartId } from '@/commerce/storefront/cart/ownBag';
import { hasStoredCart } from '@/commerce/storefront/cart/storedBags';
import { getRequestContext } from '@/commerce/storefront/requestContext';
import { useLastToast } from '@/components/ui/showToast/showToast';
import { queryClient } from '@/core/query/queryClient';
import { waitForPendingSignOut } from '@/core/session/signOut';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { addToSearchHistory } from '@/core/storage/searchHistory';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';
import { setStoreFlag } from '@/core/store/flags';
import { fetchAccount } from '@/customer/account/fetchAccount';
import { syncCustomerAccountAuthState } from '@/customer/account/syncCustomerAccountAuthState';
import { addToCart, fetchCart } from '@/customer/cart/cart';
import { clearAnalyticsUser } from '@/reports/analytics/userProperties';
import { getTarvikUserAttributes, updateTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { setMonitoringEnabled } from '@/reports/monitoring';
import { injectStore } from '@/shell/launch/injectStore';
import { defineQuery, useDefinedQuery } from '@/state/query/defineQuery';
import { store } from '@/state/store';
import { endLostSession, logout } from './logout';
import { removeCustomerQueries } from './removeCustomerQueries';

// Wraps a module's functions, so that a test can make one of them fail.
function mockFunctions(module: object): object {
  const wrap = ([name, value]: [string, unknown]) => [
    name,
    typeof value === 'function' ? jest.fn((...args) => Reflect.apply(value, undefined, args)) : value,
  ];
  return Object.fromEntries(Object.entries(module).map(wrap));
}
jest.mock('@/backend/client/secureItems', () =>
  mockFunctions(jest.requireActual('@/backend/client/secureItems')),
);
jest.mock('./removeCustomerQueries', () => mockFunctions(jest.requireActual('./removeCustomerQueries')));
jest.mock('@/customer/cart/cart', () => mockFunctions(jest.requireActual('@/customer/cart/cart')));
jest.mock('@/reports/analytics/userProperties', () =>
  mockFunctions(jest.requireActual('@/reports/analytics/userProperties')),
);
jest.mock('@/reports/attributes/userAttributes', () =>
  mockFunctions(jest.requireActual('@/reports/attributes/userAttributes')),
);

const CARD_KEY = AsyncStorageKeys.LoyaltyCardSelection;
const secretStores = [secureStorage('Customer-Account-Service'), secureStorage('Ecommerce-Service')];
const JUNE_ID = '50001';

const testServices = connectApp();

beforeAll(async () => {
  injectStore();
  await setMonitoringEnabled(true);
  jest.spyOn(console, 'error').mockImplementation();
});

async function signIn(name = 'june') {
  const session = await authorizeCustomer(testServices, `${name}@corla.test`);
  await syncCustomerAccountAuthState();
  return { account: getAccount().customer, session };
}

const getAccount = () => store.getState().account;
const getStatus = () => store.getState().auth.status;

/** Returns whether the last of these calls was about June. */
function isLastCallAboutJune(...calls: string[]): boolean {
  const last = recordedCalls.filter(({ call }) => calls.includes(call)).at(-1);
  return JSON.stringify(last?.args ?? '').includes(JUNE_ID);
}

/** The calls that identify the customer at each outside service. */
const identifyingCalls = {
  analytics: ['setUserId'],
  geofencing: ['setEventMetadata'],
  marketing: ['setProfile', 'resetProfile'],
  monitoring: ['setUser'],
};

const findServicesWithJune = (): string[] =>
  Object.entries(identifyingCalls).flatMap(([name, calls]) => (isLastCallAboutJune(...calls) ? [name] : []));

/** Lists where a customer's data is still found. */
async function findTraces(): Promise<string[]> {
  const secrets = await Promise.all(secretStores.map((secretStore) => secretStore.keys()));
  const { hue, orderHistoryBrands = [], Username } = getTarvikUserAttributes();
  const { account, auth, cart } = store.getState();
  const traces = {
    status: auth.status !== 'unauthenticated',
    account: account.customer,
    bag: cart.data.value?.items?.length || (await hasStoredCart()),
    device: secrets.flat().length,
    queries: queryClient.getQueryCache().findAll({ queryKey: ['vosk'] }).length,
    attributes: [Username, hue, orderHistoryBrands].flat().some(Boolean),
    answers: await readAnswer('hue'),
    card: selectedLoyaltyCardHandleService.getState().handle ?? (await getStorageValue(CARD_KEY)),
  };
  return [
    ...findServicesWithJune(),
    ...Object.entries(traces).flatMap(([name, isPresent]) => (isPresent ? [name] : [])),
  ];
}

const failOnce = (step: unknown) => () =>
  void jest.mocked(step as jest.Mock).mockRejectedValueOnce(new Error('refused'));

test.each<[string, () => unknown, string[], boolean]>([
  ['no failure', () => undefined, [], false],
  // The device stores which session has yet to be ended.
  [
    'the identity service',
    () => testServices.intercept({ service: 'identity', dropsRequest: true }),
    ['device'],
    false,
  ],
  ['the key store', failOnce(removeCustomerItems), ['device'], true],
  ['the analytics service', failOnce(clearAnalyticsUser), ['analytics'], true],
  ['the guest’s bag', failOnce(fetchCart), [], true],
  ['the query cache', failOnce(removeCustomerQueries), ['queries'], true],
  ['the engagement service', failOnce(updateTarvikUserAttributes), ['attributes'], true],
])(
  'a sign-out removes everything except the part that failed: %s',
  async (_case, arrange, remainingData, isReported) => {
    await signIn();
    const june = await fetchVoskCustomer();
    if (june) await introduceCustomer(june);
    await writeCartId('gid://shopify/Cart/june');
    store.dispatch({ type: 'cart/received', cart: { id: 'june', items: [] } });
    setSelectedLoyaltyCardState({ handle: 'tier__ember', hexColor: '#f00' });
    await setStorageValue(CARD_KEY, 'tier__ember');
    await storeAnswer('hue', 'red');
    updateTarvikUserAttributes({ hue: 'red', orderHistoryBrands: ['tarn'] });
    const services = ['analytics', 'answers', 'attributes', 'geofencing', 'marketing', 'monitoring'];
    expect(await findTraces()).toEqual(expect.arrayContaining(services));
    await arrange();
    const callCount = recordedCalls.length;
    await logout();
    expect(await findTraces()).toEqual(remainingData);
    // The report is collected in the background.
    await new Promise(setImmediate);
    expect(JSON.stringify(recordedCalls.slice(callCount)).includes('ACCOUNT_LOGOUT_FAIL')).toBe(isReported);
    await removeCustomerItems();
  },
);

test('a customer whose session has ended gets their bag back, and no other customer gets it', async () => {
  const { fetchProduct } = await import('@/commerce/storefront/shop');
  const { handle = '' } = allProducts.find(({ tags }) => tags.includes('web-exclusive')) ?? {};
  const { variants } = await fetchProduct(handle);
  const variantId = variants.find(({ available }) => available)?.id ?? '';
  const getBag = () => store.getState().cart.data.value?.items.map(({ productId }) => productId);
  const toast = runHook(() => useLastToast());

  const { session } = await signIn();
  await addToCart(variantId);
  await setCustomerAccountSessionState({ ...session, refreshToken: 'unknown', expiresAt: 0 });
  await expect(getValidCustomerAccountAccessToken()).rejects.toThrow();
  await waitForPendingSignOut();
  expect([getStatus(), getBag()]).toEqual(['unauthenticated', []]);
  await toast.until((shown) => shown?.text2 === 'You have been signed out. Please sign in again.');

  await signIn('theo');
  expect(getBag()).toEqual([]);
  await endLostSession();
  await signIn();
  expect(getBag()).toEqual([variantId]);
  await logout();
  await signIn();
  expect(getBag()).toEqual([]);
  await logout();
  toast.close();
});

test('the reason for a sign-out is shown after it, since the sign-out closes all pages', async () => {
  await signIn();
  const explain = jest.fn(getStatus);
  await endLostSession(explain);
  expect(explain).toHaveReturnedWith('unauthenticated');
});

test('a customer whose session has ended gets their history and location back, and the next customer does not', async () => {
  const { Latitude, RecentlyViewedItems, SearchHistory } = AsyncStorageKeys;
  const readTraces = () =>
    Promise.all([Latitude, RecentlyViewedItems, SearchHistory, CARD_KEY].map(getStorageValue));
  await signIn();
  await setStorageValue(Latitude, '40.72');
  await setStorageValue(RecentlyViewedItems, ['boots']);
  await addToSearchHistory({ title: 'boots' });
  // The shop has changed her e-mail address since the last start.
  await setStorageValue(AsyncStorageKeys.UserEmail, 'june.before@corla.test');
  await fetchAccount();
  await endLostSession();
  await signIn();
  expect(await readTraces()).toEqual(['40.72', '["boots"]', '[{"title":"boots"}]', undefined]);
  await endLostSession();
  // After a change of the region, the card that the customer selected is still stored.
  await setStorageValue(CARD_KEY, 'night');
  await signIn('theo');
  expect((await readTraces()).some(Boolean)).toBe(false);
  await logout();
});

test.each([
  ['a sign-out', logout],
  ['a lost session', endLostSession],
])("after %s the shop has the prices of the phone's own country", async (_end, leave) => {
  const { changeCurrencyCountry } = await import('@/customer/cart/changeCurrencyCountry');
  await signIn();
  await changeCurrencyCountry('AU');
  expect(await getRequestContext()).toMatchObject({ country: 'AU' });
  await leave();
  expect(await getRequestContext()).toMatchObject({ country: 'US' });
  expect(getTarvikUserAttributes()).toMatchObject({ currencyCountry: 'US' });
});

test('the outside services forget a customer with a lost session before the next screen is shown', async () => {
  await signIn();
  const june = await fetchVoskCustomer();
  if (june) await introduceCustomer(june);
  for (const secretStore of secretStores)
    for (const key of await secretStore.keys()) await secretStore.remove(key);
  expect(findServicesWithJune()).toEqual(Object.keys(identifyingCalls));
  const servicesWithJune: string[][] = [];
  const stop = store.subscribe(
    () => getStatus() === 'unauthenticated' && servicesWithJune.push(findServicesWithJune()),
  );
  await syncCustomerAccountAuthState();
  stop();
  expect(servicesWithJune[0]).toEqual([]);
});

test("the shop's products are refetched for the next customer", async () => {
  // The tags decide which products are shown.
  const productsQuery = defineQuery(() => ({
    key: ['shopify', 'products'],
    fetch: async () => (await fetchCustomerTags()) ?? [],
    access: 'everybody',
  }));
  const tagsQuery = runHook(() => useDefinedQuery(productsQuery()));
  const hasMemberTags = ({ data }: ReturnType<typeof useDefinedQuery<string[]>>) =>
    data?.includes('spring-preview');
  await tagsQuery.until((current) => hasMemberTags(current) === false);
  await signIn();
  await tagsQuery.until(hasMemberTags);
  await logout();
  await tagsQuery.until((current) => hasMemberTags(current) === false);
  tagsQuery.close();
});

test('a sign-out takes effect even while the account is loading, and does not lead to the start gate', async () => {
  setStoreFlag('hasPassedStartGate', false);
  const session = await authorizeCustomer(testServices, 'june@corla.test');
  const release = await testServices.hold({ service: 'customerAccount', times: 1 });
  const signedIn = syncCustomerAccountAuthState();
  await waitFor(() => expect(getStatus()).toBe('authenticated'));
  const signOuts = [logout(), logout()];
  await release();
  expect(await signedIn).toBe(false);
  await Promise.all(signOuts);
  expect(await findTraces()).toEqual([]);
  expect(getAccount().error).toBeUndefined();
  expect(store.getState().flags.hasPassedStartGate).toBe(true);
  const logoutRequests = (await testServices.getReceivedRequests()).filter(({ url }) =>
    url.includes(session.idToken),
  );
  expect(logoutRequests).toHaveLength(1);
});

test.each([
  ['identity service has ended the session', 'identity', 'id_token_hint'],
  ['drawings store has reported an unpaid entry', 'storefront', 'gid://shopify/Cart/402'],
])('the app is signed out before a slow %s', async (_case, service, match) => {
  await signIn();
  const owner = { voskCustomerId: JUNE_ID, drawingId: '402' };
  await saveEntryCart(owner, { id: 'gid://shopify/Cart/402', checkoutUrl: '' }, null);
  const release = await testServices.hold({ service, match, times: 1 });
  recordedCalls.length = 0;
  const start = performance.now();
  const signedOut = logout();
  await waitFor(() => expect(recordedCalls.map(({ call }) => call)).toContain('clearData'));
  // A service that hangs must not block the sign-out.
  expect(performance.now() - start).toBeLessThan(5000);
  expect(getStatus()).toBe('unauthenticated');
  await release();
  await signedOut;
  expect(await getEntryCart(owner)).toBeUndefined();
});

test('an entry that may have been paid for is checked again after a sign-out without a response', async () => {
  await signIn();
  const owner = { voskCustomerId: JUNE_ID, drawingId: '402' };
  const cart = { id: 'gid://shopify/Cart/402', checkoutUrl: '' };
  await saveEntryCart(owner, cart, null);
  await testServices.intercept({ service: 'storefront', match: cart.id, dropsRequest: true });
  await logout();
  expect(await getEntryCart(owner)).toEqual(cart);
  await testServices.reset();
  await signIn();
  await logout();
  expect(await getEntryCart(owner)).toBeUndefined();
});

test("a sign-in during the last customer's sign-out succeeds", async () => {
  await signIn();
  await testServices.intercept({ service: 'identity', match: 'id_token_hint', delayMs: 200, times: 1 });
  const signedOut = logout();
  await authorizeCustomer(testServices, 'theo@corla.test');
  await syncCustomerAccountAuthState();
  await signedOut;
  expect(getAccount().customer?.firstName).toBe('Theo');
  expect(getStatus()).toBe('authenticated');
});

test.each([
  ['keeps a customer whose session is good', undefined, 'authenticated'],
  ['keeps one whose session can’t be renewed for the moment', 500, 'authenticated'],
  ['signs out a customer whom the identity service refuses', 400, 'unauthenticated'],
])('a failed fetch of the account %s', async (_case, refusal, status) => {
  const { session } = await signIn();
  if (refusal) await setCustomerAccountSessionState({ ...session, expiresAt: 0 });
  await testServices.intercept({ service: 'customerAccount', status: 500 });
  const body = { error: 'invalid_grant' };
  await testServices.intercept({ service: 'identity', match: 'refresh_token', status: refusal ?? 500, body });
  await fetchAccount();
  expect(getAccount().customer?.firstName).toBe(status === 'authenticated' ? 'June' : undefined);
  expect(getStatus()).toBe(status);
  expect(store.getState().cart.data.loading).toBe(false);
});
