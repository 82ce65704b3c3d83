import { inspect } from 'node:util';
import { secureStorage } from '@platform/storage/secureStorage';
import { getAllKeys, multiGet } from '@platform/storage/storage';
import { findOrAddCustomer } from '@services/seed/customers';
import { allProducts } from '@services/seed/products';
import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import axios, { type AxiosRequestConfig } from 'axios';
import { fetchVoskCustomer } from '@/backend/loyalty/customer/customer';
import { updateVoskCustomerSmsContact } from '@/backend/loyalty/customer/smsContact';
import { specialFeaturesQuery } from '@/backend/loyalty/discounts/queries';
import { exclusiveContentQuery } from '@/backend/loyalty/queries/offers';
import { queryClient } from '@/core/query/queryClient';
import { waitForPendingSignOut } from '@/core/session/signOut';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { delay } from '@/core/utilities/timing';
import { saveCustomerAddress, savedAddressesQuery } from '@/customer/account/addresses';
import { updateNames } from '@/customer/account/profile';
import { syncCustomerAccountAuthState } from '@/customer/account/syncCustomerAccountAuthState';
import { addToCart, fetchCart } from '@/customer/cart/cart';
import { injectStore } from '@/shell/launch/injectStore';
import { store } from '@/state/store';
import { logout } from './logout';

/*
 * Several customers use one device while requests are slow, refused or lost. No customer's data may be found in the
 * next one's session.
 */

const STEPS = 400;
const SEED = 20_240_501;

const names = ['june', 'theo', 'aiko', 'sam'];
const secretStores = ['Customer-Account-Service', 'Ecommerce-Service'].map(secureStorage);

/** Strings that identify each customer: names, ids, tokens. */
const identifiers = new Map(
  names.map((name) => {
    const { email, id, lastName } = findOrAddCustomer(`${name}@corla.test`);
    // Only at the start of a word, since a random token may contain a short name.
    const lastNames = [' ', '"', "'"].map((before) => before + lastName);
    return [name, new Set([email, ...lastNames, id, `${name}-street`])];
  }),
);

const testServices = connectApp();
let variantId: string;

/** The requests since the last change of the customer. The services receive slow ones much later. */
let sent: AxiosRequestConfig[] = [];

function listenToRequests(): void {
  const send = axios.getAdapter('http');
  axios.defaults.adapter = (config) => {
    // Ignores requests that end a session: they contain a previous customer on purpose.
    const isLogoutRequest = config.url?.includes('/authentication/logout');
    if (!isLogoutRequest) sent.push({ url: config.url, headers: { ...config.headers }, data: config.data });
    return send(config);
  };
}

/** Pseudo-random numbers that are the same in every run. */
let state = SEED;
function random(limit: number): number {
  state = (Math.imul(state, 1_103_515_245) + 12_345) & 0x7fffffff;
  return Math.floor((state / 0x80000000) * limit);
}
const pick = <T>(list: readonly T[]): T => {
  const item = list[random(list.length)];
  if (item === undefined) throw new Error('There is nothing to choose from.');
  return item;
};

/** Returns all secrets on the device, except the records of sessions that still have to be ended. */
async function readSecrets(): Promise<string[]> {
  const all = await Promise.all(
    secretStores.map(async (secretStore) => {
      const keys = (await secretStore.keys()).filter((key) => !key.startsWith('customer-account-farewell'));
      return Promise.all(keys.map((key) => secretStore.get(key)));
    }),
  );
  return all.flat().filter((text) => text !== null);
}

/** Collects the customer's tokens and bag, which change during the visit. */
async function collectIdentifiers(name: string): Promise<void> {
  const ownIdentifiers = identifiers.get(name);
  for (const text of await readSecrets()) {
    for (const token of text.match(/[\w.-]{24,}/g) ?? []) ownIdentifiers?.add(token);
  }
  const { id } = store.getState().cart.data.value ?? {};
  if (id) ownIdentifiers?.add(id);
}

async function collectData(currentName?: string): Promise<Record<string, unknown>> {
  return {
    store: store.getState(),
    queries: queryClient
      .getQueryCache()
      .getAll()
      .map(({ queryKey, state: { data } }) => [queryKey, data]),
    mutations: queryClient
      .getMutationCache()
      .getAll()
      .map((mutation) => mutation.state),
    // The e-mail address of a customer whom a service has refused is suggested at the next sign-in.
    storage: (await multiGet(await getAllKeys())).filter(
      ([key]) => !currentName || key !== AsyncStorageKeys.UserEmail,
    ),
    secrets: await readSecrets(),
    requests: sent,
  };
}

/** Lists where another customer's data is found. */
async function findOtherCustomers(currentName?: string): Promise<string[]> {
  const collectedData = await collectData(currentName);
  const matches: string[] = [];
  for (const [source, value] of Object.entries(collectedData)) {
    const text = inspect(value, {
      showHidden: true,
      depth: null,
      maxArrayLength: null,
      maxStringLength: null,
    });
    for (const [name, ownIdentifiers] of identifiers) {
      if (name === currentName) continue;
      for (const identifier of ownIdentifiers)
        if (text.includes(identifier)) matches.push(`${source}: ${name} (${identifier})`);
    }
  }
  return matches;
}

const services = ['customerAccount', 'identity', 'storefront', 'vosk'];
const failures = [
  { delayMs: 20 },
  { delayMs: 150 },
  { status: 500 },
  { delayMs: 100, status: 500 },
  { delayMs: 150, dropsRequest: true },
];

const actions: ((name: string) => unknown)[] = [
  () => savedAddressesQuery().fetch({ refetch: 'force' }),
  (name) => saveCustomerAddress({ id: '', address1: `${name}-street`, countryCode: 'US' }),
  () => {
    const { firstName, lastName } = store.getState().account.customer ?? {};
    return firstName && lastName && updateNames({ firstName, lastName });
  },
  () => addToCart(variantId),
  () => fetchCart(),
  () => fetchVoskCustomer({ refetch: 'always' }),
  () => specialFeaturesQuery().fetch({ refetch: 'always' }),
  () => exclusiveContentQuery().fetch(),
  () => updateVoskCustomerSmsContact('+12025550101', 'SUBSCRIBED'),
];

beforeAll(async () => {
  listenToRequests();
  injectStore();
  // Jest restores spies when the test ends, but a renewal may fail up to a second later.
  for (const method of ['error', 'info', 'log', 'warn'] as const) console[method] = () => {};
  const { fetchProduct } = await import('@/commerce/storefront/shop');
  const { handle = '' } = allProducts.find(({ tags }) => tags.includes('web-exclusive')) ?? {};
  const product = await fetchProduct(handle);
  variantId = product.variants?.find(({ available }) => available)?.id ?? '';
});

/** The customers' pending actions, most of which never finish. */
const pending: Promise<unknown>[] = [];

const interceptRandomRequest = (service = pick(services)) =>
  testServices.intercept({ service, times: 1, ...pick(failures) });

async function clearRequests(): Promise<void> {
  await testServices.reset();
  sent = [];
}

async function signIn(name: string): Promise<void> {
  await clearRequests();
  // With 4 minutes left, a token is renewed before every request.
  await testServices.setValue('tokenMinutes', pick([4, 60]));
  await authorizeCustomer(testServices, `${name}@corla.test`);
  await collectIdentifiers(name);
  if (random(3) === 0) await interceptRandomRequest();
  await syncCustomerAccountAuthState();
}

async function performAction(name: string): Promise<void> {
  if (random(2)) await interceptRandomRequest();
  pending.push(Promise.resolve(pick(actions)(name)).catch(() => undefined));
  await delay(random(12));
}

async function signOut(name: string): Promise<void> {
  await collectIdentifiers(name);
  expect(await findOtherCustomers(name)).toEqual([]);
  await logout();
  await clearRequests();
  expect(await findOtherCustomers()).toEqual([]);
}

test("no customer's data is found in another one's session", async () => {
  let currentName: string | undefined;
  let visitCount = 0;
  for (let step = 0; step < STEPS; step += 1) {
    // A customer whose token can't be renewed has been signed out.
    await waitForPendingSignOut();
    if (store.getState().auth.status !== 'authenticated') currentName = undefined;
    if (!currentName) {
      currentName = pick(names);
      visitCount += 1;
      await signIn(currentName);
    } else if (random(8) > 0) {
      await performAction(currentName);
    } else {
      await signOut(currentName);
    }
  }
  await logout();
  await clearRequests();
  await Promise.all(pending);
  expect(await findOtherCustomers()).toEqual([]);
  expect(visitCount).toBeGreaterThan(20);
}, 60_000);
