import { readAnswer, storeAnswer } from '@framework/engagement/blocks/interactive/storedAnswers';
import { content } from '@framework/env/env';
import { secureStorage } from '@platform/storage/secureStorage';
import { multiGet, multiSet } from '@platform/storage/storage';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { throttled } from '@services/customerAccount/interceptions';
import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { waitFor } from '@tests/harness/waitFor';
import { readVoskTokens } from '@/backend/client/secureItems';
import { fetchVoskCustomer } from '@/backend/loyalty/customer/customer';
import { clearCustomerAccountSessionState } from '@/commerce/customer-account/session';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { deleteStorageValue, getStorageValue } from '@/core/storage/storage';
import { omitKeys } from '@/core/utilities/records';
import { delay } from '@/core/utilities/timing';
import { addToCart, fetchCart } from '@/customer/cart/cart';
import { endLostSession, logout } from '@/customer/signOut/logout';
import { getTarvikUserAttributes } from '@/reports/attributes/userAttributes';
import { injectStore } from '@/shell/launch/injectStore';
import { store } from '@/state/store';
import {
  deleteSavedAddress,
  saveCustomerAddress,
  savedAddressesQuery,
  updateAccountAddress,
  updatePreferredAccountAddress,
} from './addresses';
import { retryCustomer } from './fetchAccount';
import { updateEmailMarketingSubscription, updateNames } from './profile';
import { syncCustomerAccountAuthState } from './syncCustomerAccountAuthState';

const { dispatch } = store;
const consoleError = jest.spyOn(console, 'error');

const services = connectApp();

beforeAll(async () => {
  injectStore();
});

beforeEach(() => void consoleError.mockReset());
afterEach(async () => {
  await logout();
  recordedCalls.length = 0;
});

const getAccount = () => store.getState().account;
const getStatus = () => store.getState().auth.status;
const readAddresses = () => savedAddressesQuery().read() ?? [];
const fetchAddresses = () => savedAddressesQuery().fetch({ refetch: 'force' });
const getAddresses = () => readAddresses().map(({ address1, preferred }) => [address1, preferred]);
const signIn = async (email: string) => {
  await authorizeCustomer(services, email);
  const isSignedIn = await syncCustomerAccountAuthState();
  return { account: getAccount().customer, isSignedIn };
};

test('after a sign-in the customer is in the store and on the device', async () => {
  const { account, isSignedIn } = await signIn('june@corla.test');
  expect(isSignedIn).toBe(true);
  expect(getAccount()).toEqual({ customer: account });
  expect(account).toMatchObject({ firstName: 'June', emailAddress: { emailAddress: 'june@corla.test' } });
  expect(getStatus()).toBe('authenticated');
  expect(store.getState().flags.hasPassedStartGate).toBe(true);
  expect(await getStorageValue(AsyncStorageKeys.UserEmail)).toBe('june@corla.test');
  expect(await secureStorage().get('8')).toBe(content.drawingEntrySalt);
  expect(await secureStorage('Ecommerce-Service').get('customer-id-ecommerce')).toBe(account?.id);
  expect(getTarvikUserAttributes()).toMatchObject({
    'Login Status': 'Logged In',
    Username: 'june@corla.test',
  });
});

test('a customer whose record can’t be loaded stays signed in, and is loaded by a retry', async () => {
  await services.intercept({ service: 'customerAccount', status: 500 });
  expect(await signIn('june@corla.test')).toEqual({ account: undefined, isSignedIn: true });
  expect([getStatus(), getAccount().customer]).toEqual(['authenticated', undefined]);
  await services.reset();
  await retryCustomer();
  expect(getAccount().customer).toMatchObject({ firstName: 'June' });
});

const getBag = () => store.getState().cart.data.value;

async function fillBag(): Promise<void> {
  const { fetchProductIndex } = await import('@/commerce/storefront/shop');
  const { products } = await fetchProductIndex({ id: 'mens' });
  const size = products.flatMap(({ variants }) => variants).find((variant) => variant?.available);
  await addToCart(size?.id ?? '');
}

test('a customer can sign in even if the previous one’s e-mail address can’t be read from the device', async () => {
  const { getItem, removeItem, setItem } = localStorage;
  const read = (key: string) => {
    if (key.endsWith(AsyncStorageKeys.UserEmail)) throw new Error('Unreadable');
    return getItem(key);
  };
  const brokenStorage = { ...localStorage, getItem: read, removeItem, setItem };
  const replacement = jest.replaceProperty(globalThis, 'localStorage', brokenStorage);
  expect((await signIn('june@corla.test')).account).toMatchObject({ firstName: 'June' });
  replacement.restore();
});

test("a loyalty back-end that doesn't respond does not block a member's bag and account", async () => {
  await signIn('june@corla.test');
  await fillBag();
  await endLostSession();

  await services.intercept({ service: 'vosk', hang: true });
  void signIn('june@corla.test');
  await waitFor(() => expect([getBag()?.itemCount, getAccount().customer]).toEqual([1, expect.anything()]));
});

test("a guest's bag that arrives after the sign-in is not shown as the member's, and is back after the sign-out", async () => {
  await syncCustomerAccountAuthState();
  await fillBag();
  await authorizeCustomer(services, 'june@corla.test');
  await services.intercept({ service: 'storefront', match: 'cartApiObjectById', delayMs: 500, times: 1 });
  const pendingFetch = fetchCart();
  await syncCustomerAccountAuthState();
  await pendingFetch;
  expect(getBag()?.items).toEqual([]);
  await endLostSession();
  expect(getBag()?.itemCount).toBe(1);
});

test('a customer gets their own data even if the previous one never signed out', async () => {
  await signIn('june@corla.test');
  const previous = await readVoskTokens();
  expect((await fetchVoskCustomer())?.email).toBe('june@corla.test');
  await signIn('june@corla.test');
  expect(await readVoskTokens()).toEqual(previous);

  await signIn('theo@corla.test');
  expect(await readVoskTokens()).not.toEqual(previous);
  expect((await fetchVoskCustomer())?.email).toBe('theo@corla.test');
});

test("after a lost session the shopper is a guest, and a guest's feed stays until they sign in", async () => {
  await signIn('june@corla.test');
  await fetchVoskCustomer();
  await storeAnswer('hue', 'red');
  const restartWithFeed = async (feed: string) => {
    await multiSet([['/feeds/1', feed]]);
    await syncCustomerAccountAuthState();
    return (await multiGet(['/feeds/1']))[0]?.[1];
  };
  expect(await restartWithFeed('June’s')).toBe('June’s');
  await clearCustomerAccountSessionState();
  // As stored by an earlier version of the app.
  await deleteStorageValue(AsyncStorageKeys.KnownToServices);
  expect(await restartWithFeed('June’s')).toBeNull();
  expect(await readAnswer('hue')).toBe('');
  expect(await readVoskTokens()).toBeUndefined();
  expect(await restartWithFeed('A guest’s')).toBe('A guest’s');
  await signIn('theo@corla.test');
  expect(await multiGet(['/feeds/1'])).toEqual([['/feeds/1', null]]);
});

test('a customer with a lost session is not shown to the next one, whose record can’t be loaded', async () => {
  await signIn('june@corla.test');
  await clearCustomerAccountSessionState();
  await syncCustomerAccountAuthState();
  await services.intercept({ service: 'customerAccount', status: 500 });
  await signIn('theo@corla.test');
  expect([getStatus(), getAccount().customer]).toEqual(['authenticated', undefined]);
});

test('analytics and the feed forget a customer with a lost session, even if the device can’t remove their secrets', async () => {
  await signIn('june@corla.test');
  await fetchVoskCustomer();
  await clearCustomerAccountSessionState();
  const remove = jest.spyOn(IDBObjectStore.prototype, 'delete').mockImplementation(() => {
    throw new Error('The device is full.');
  });
  recordedCalls.length = 0;
  await syncCustomerAccountAuthState();
  remove.mockRestore();
  expect(recordedCalls).toContainEqual({ module: 'analytics', call: 'setUserId', args: [null] });
  expect(getTarvikUserAttributes()).not.toMatchObject({ Username: 'june@corla.test' });
});

test("the address book follows the customer's changes", async () => {
  await signIn('theo@corla.test');
  await fetchAddresses();
  expect(getAddresses()).toEqual([['51 Queen Street West', true]]);

  await saveCustomerAddress({ id: '', address1: '9 Lake Road', countryCode: 'CA', stateCode: 'ON' });
  const saved = readAddresses()[1];
  if (!saved) throw new Error('There is no second address.');
  await updateAccountAddress({ id: saved.id, address1: '10 Lake Road' });
  await updatePreferredAccountAddress(saved.id);
  const expected = [
    ['51 Queen Street West', false],
    ['10 Lake Road', true],
  ];
  expect(getAddresses()).toEqual(expected);
  await fetchAddresses();
  expect(getAddresses()).toEqual(expected);
  await updatePreferredAccountAddress(readAddresses()[0]?.id ?? '');
  await deleteSavedAddress(saved.id);
  expect(getAddresses()).toEqual([['51 Queen Street West', true]]);
  await expect(updatePreferredAccountAddress(saved.id)).rejects.toThrow('no longer in your address book');
});

test('of two addresses that are made the default at once, the later one wins', async () => {
  await signIn('june@corla.test');
  await saveCustomerAddress({
    id: '',
    address1: '9 Lake Road',
    countryCode: 'CA',
    stateCode: 'ON',
  });
  await fetchAddresses();
  const addresses = readAddresses();
  await services.intercept({
    service: 'customerAccount',
    match: 'customerAddressUpdate',
    delayMs: 300,
    times: 1,
  });
  await Promise.all(addresses.map(({ id }) => updatePreferredAccountAddress(id)));
  expect(getAddresses().map(([, isPreferred]) => isPreferred)).toEqual([false, false, true]);
});

test('a list that was requested before a change neither restores nor removes an address', async () => {
  await signIn('theo@corla.test');
  await fetchAddresses();
  const save = (address1: string) =>
    saveCustomerAddress({ id: '', address1, countryCode: 'CA', stateCode: 'ON' });
  const holdList = () =>
    services.intercept({
      service: 'customerAccount',
      match: 'FetchSavedAddresses',
      responseDelayMs: 500,
      times: 1,
    });
  await save('9 Lake Road');
  await save('10 Lake Road');
  const [, first, second] = readAddresses();
  await holdList();
  const deletion = deleteSavedAddress(first?.id ?? '');
  await delay(200);
  await deleteSavedAddress(second?.id ?? '');
  await deletion;
  expect(getAddresses()).toHaveLength(1);

  await holdList();
  const pendingFetch = fetchAddresses();
  await save('11 Lake Road');
  await pendingFetch;
  expect(getAddresses()).toHaveLength(2);
});

test('a change of an address is made once, even if its request or response is lost', async () => {
  await signIn('theo@corla.test');
  const cabin = {
    id: '',
    address1: '9 Lake Road',
    countryCode: 'CA',
    stateCode: 'ON',
    phone: '+14165550101',
  };
  const dropRequest = () =>
    services.intercept({
      service: 'customerAccount',
      match: 'customerAddressCreate',
      times: 1,
      dropsRequest: true,
    });
  await dropRequest();
  await expect(saveCustomerAddress(cabin)).rejects.toThrow();
  await saveCustomerAddress(cabin);
  await dropRequest();
  await saveCustomerAddress(cabin);
  await dropRequest();
  await expect(saveCustomerAddress({ ...cabin, phone: '+14165550102' })).rejects.toThrow();
  await fetchAddresses();
  expect(getAddresses()).toHaveLength(2);

  const id = readAddresses()[1]?.id ?? '';
  const update = { service: 'customerAccount', match: 'customerAddressUpdate' };
  const changePhone = (phone: string) => updateAccountAddress({ id, phone });
  await services.intercept({ ...update, times: 2, dropsRequest: true });
  await expect(changePhone('+14165550102')).rejects.toThrow();
  await services.intercept({ ...update, times: 2, dropsResponse: true });
  await changePhone('+14165550102');
  await services.intercept({ ...update, times: 2, dropsResponse: true });
  await updateAccountAddress({ id, address2: '' });

  await services.intercept({ service: 'customerAccount', match: 'AddressCreate', times: 1, repeat: true });
  await saveCustomerAddress({ ...cabin, address1: '10 Lake Road' });
  await waitFor(async () => {
    await fetchAddresses();
    expect(getAddresses()).toHaveLength(3);
  });
});

test('saving an address is retried while the service is throttled, within the timeout of the press', async () => {
  await signIn('june@corla.test');
  const saveWhileThrottled = async (seconds: number, times?: number) => {
    await services.intercept({ ...throttled(seconds), times });
    const { length } = await services.getReceivedRequests();
    const start = Date.now();
    const address = { id: '', address1: `${seconds} Lake Road`, countryCode: 'CA' };
    const result = await saveCustomerAddress(address).catch(({ message }: Error) => message);
    const sent = (await services.getReceivedRequests())
      .slice(length)
      .filter(({ body }) => body.includes('AddressCreate'));
    return [result, Date.now() - start >= seconds * 1000, sent.length];
  };
  expect(await saveWhileThrottled(1, 1)).toEqual([undefined, true, 2]);
  expect(await saveWhileThrottled(11)).toEqual(['Customer Account API request failed: 429', false, 1]);
});

test('the cached record is shown to the same member while the shop is busy, but not to the next customer', async () => {
  await signIn('june@corla.test');
  const restart = async () => {
    dispatch({ type: 'account/cleared' });
    dispatch({ type: 'auth/statusChanged', status: 'unknown' });
    await syncCustomerAccountAuthState();
    // Waits until the device has read the record.
    await delay(50);
    return getAccount().customer?.firstName;
  };
  dispatch({ type: 'account/restored', customer: { id: 'former', firstName: 'Former' } });
  expect(getAccount().customer?.firstName).toBe('June');
  await services.intercept(throttled(60));
  expect(await restart()).toBe('June');
  await authorizeCustomer(services, 'theo@corla.test');
  expect(await restart()).toBeUndefined();
});

test('a changed address with a company counts as saved, although the response is lost', async () => {
  await signIn('june@corla.test');
  await fetchAddresses();
  const office = readAddresses().find(({ company }) => company);
  if (!office) throw new Error('June has no office.');
  await services.intercept({
    service: 'customerAccount',
    match: 'customerAddressUpdate',
    times: 2,
    dropsResponse: true,
  });
  // The form has no field for the company.
  await updateAccountAddress({ ...omitKeys(office, ['company']), city: 'Troy' });
  expect(readAddresses()).toContainEqual({ ...office, city: 'Troy' });
});

test('a name and an address are shown even if they are saved after their press has timed out', async () => {
  await signIn('theo@corla.test');
  await fetchAddresses();
  const matches = ['customerUpdate', 'customerAddressCreate'];
  const releases = await Promise.all(
    matches.map((match) => services.hold({ service: 'customerAccount', match, times: 1 })),
  );
  const address = { id: '', address1: '9 Lake Road', countryCode: 'CA', stateCode: 'ON' };
  const changes = [updateNames({ firstName: 'Ted' }), saveCustomerAddress(address)];
  for (const change of changes) await expect(change).rejects.toThrow('There is no answer.');
  expect([getAccount().customer?.firstName, getAddresses().length]).toEqual(['Theo', 1]);
  for (const release of releases) await release();
  await waitFor(() => expect([getAccount().customer?.firstName, getAddresses().length]).toEqual(['Ted', 2]));
  await saveCustomerAddress(address);
  expect(getAddresses()).toHaveLength(2);
});

test('a refused change does not change the data, and its reason reaches the caller', async () => {
  await signIn('theo@corla.test');
  await fetchAddresses();
  await expect(saveCustomerAddress({ id: '', address1: 'Nowhere' })).rejects.toMatchObject({
    fields: { countryCode: 'Country is missing' },
    userMessage: 'Country is missing',
  });
  await services.intercept({ service: 'customerAccount', match: 'customerUpdate', status: 500, times: 2 });
  await expect(updateNames({ firstName: 'Ted' })).rejects.toThrow();
  expect(getAccount()).toMatchObject({ customer: { firstName: 'Theo' } });
  expect(getAddresses()).toEqual([['51 Queen Street West', true]]);
});

test('a new name and the choice about e-mails are saved at the shop', async () => {
  await signIn('new@corla.test');
  const names = { firstName: 'Nia', lastName: 'Cole' };
  await updateNames(names);
  // The response is lost, and the shop refuses a second subscription.
  await services.intercept({
    service: 'customerAccount',
    match: 'MarketingSubscribe',
    dropsResponse: true,
    times: 1,
  });
  await updateEmailMarketingSubscription(true);
  expect(getAccount().customer).toMatchObject({
    ...names,
    emailAddress: { emailAddress: 'new@corla.test', marketingState: 'SUBSCRIBED' },
  });
  await logout();
  expect((await signIn('new@corla.test')).account).toMatchObject({
    firstName: 'Nia',
    emailAddress: { marketingState: 'SUBSCRIBED' },
  });
});

test('a new name is shown even if its response is lost while the choice about e-mails is saved', async () => {
  await signIn('new@corla.test');
  const service = 'customerAccount';
  await services.intercept({ service, match: 'customerUpdate', dropsResponse: true, times: 1 });
  const release = await services.hold({ service, match: 'FetchCustomer {', times: 1 });
  const { length } = await services.getReceivedRequests();
  const saving = updateNames({ firstName: 'Nia', lastName: 'Cole' });
  await waitFor(async () => {
    const requests = (await services.getReceivedRequests()).slice(length);
    expect(requests.some(({ body }) => body.includes('FetchCustomer {'))).toBe(true);
  });
  await updateEmailMarketingSubscription(true);
  await release();
  await saving;
  expect(getAccount().customer).toMatchObject({
    firstName: 'Nia',
    emailAddress: { marketingState: 'SUBSCRIBED' },
  });
});
