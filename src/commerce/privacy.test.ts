import { inspect } from 'node:util';
import { env } from '@framework/env/env';
import { secureStorage } from '@platform/storage/secureStorage';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import type { Interception } from '@services/core/testSessions';
import { allProducts } from '@services/seed/products';
import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { logError } from '@/core/logging/console';
import { logSentryError } from '@/core/logging/crashReports';
import { startCrashReporting } from '@/core/logging/startCrashReporting';
import { startAttestation } from '@/core/network/appCheck';
import { queryClient } from '@/core/query/queryClient';
import { delay, withTimeout } from '@/core/utilities/timing';
import { logout } from '@/customer/signOut/logout';
import { injectStore } from '@/shell/launch/injectStore';
import { store } from '@/state/store';
import { SALT_STORAGE_KEY } from './products/entryHash';

const EMAIL = 'june@corla.test';
const SALT = '0123456789abcdef0123456789abcdef';
/** The maximum wait for each operation: a mutation whose response was lost takes long to settle. */
const TIMEOUT_MS = 2000;
const { shop, drawing } = env.dataSource.shopify;

/** Strings that must not appear in any log, breadcrumb or report. */
const secrets = new Set([
  EMAIL,
  'Okafor',
  'Linden Street',
  '5550142',
  SALT,
  'browser-attestation-token',
  shop.US.storefrontAccessToken,
  drawing.US.storefrontAccessToken,
  shop.US.searchanise.apiKey,
]);

const consoleSpies = (['debug', 'error', 'info', 'log', 'warn'] as const).map((method) =>
  jest.spyOn(console, method).mockImplementation(),
);

const services = connectApp();
let operations: Record<string, () => Promise<unknown>>;

beforeAll(async () => {
  startCrashReporting();
  await startAttestation();
  injectStore();
  operations = await listOperations();
  const { accessToken, idToken, refreshToken } = await authorizeCustomer(services, EMAIL);
  for (const token of [accessToken, idToken, refreshToken]) secrets.add(token);
  store.dispatch({ type: 'auth/statusChanged', status: 'authenticated' });
  await secureStorage().set(SALT_STORAGE_KEY, SALT);
});
afterAll(async () => {
  // Signing out ends the mutations that still wait for a lost response.
  await logout();
});

/** Returns all of the app's requests to the shop, by name. */
async function listOperations(): Promise<typeof operations> {
  const { createDrawingCart } = await import('./storefront/drawingsStore');
  const documents = await import('./storefront/products.documents');
  const { fetchProduct, fetchProductIndex } = await import('./storefront/shop');
  const { openDrawingsClient } = await import('./storefront/storeClients');
  const { fetchSuggestions, search } = await import('./search/search');
  const { shopBag } = await import('./storefront/cart/shopBag');
  const { productQuery, productsQuery } = await import('./products/queries/productQuery');
  const { fetchCustomerTags } = await import('./customer-account/fetchCustomerTags');
  const { customerUpdate, fetchSavedAddresses } = await import('./customer-account/customerAccount');
  const { fetchAccount } = await import('@/customer/account/fetchAccount');
  const { savedAddressesQuery } = await import('@/customer/account/addresses');

  const findProduct = async (isMatch: (tags: readonly string[]) => boolean, isAvailable = true) => {
    for (const { handle } of allProducts.filter(({ tags }) => isMatch(tags))) {
      const product = await fetchProduct(handle);
      const variant = product.variants?.find(({ available }) => available === isAvailable);
      if (variant) return { product, variant: variant.id };
    }
    throw new Error('The shop has no such product.');
  };
  const publicProduct = await findProduct((tags) => tags.includes('web-exclusive'));
  const memberProduct = await findProduct((tags) => tags.includes('drawing'));
  const soldOut = await findProduct(() => true, false);
  const drawings = await (await openDrawingsClient()).request(documents.productsQuery, {
    first: 1,
    metafieldsIdentifiers: [],
  });
  const drawingProduct = drawings.products.edges[0]?.node;

  return {
    'adding to the bag': () =>
      shopBag.add({ merchandiseId: publicProduct.variant, product: publicProduct.product }),
    'adding a member product': () =>
      shopBag.add({ merchandiseId: memberProduct.variant, product: memberProduct.product }),
    'adding a sold-out product': () =>
      shopBag.add({ merchandiseId: soldOut.variant, product: soldOut.product }),
    'fetching the bag': () => shopBag.fetch(),
    'changing the bag': () => shopBag.setQuantity(['gid://shopify/CartLine/none'], 2),
    'fetching a product': () => productQuery(publicProduct.product.id).fetch(),
    'fetching a missing product': () => productQuery('none').fetch(),
    'fetching products by id': () => productsQuery([memberProduct.product.id]).fetch(),
    'fetching a collection': () => fetchProductIndex({ id: 'mens-footwear' }),
    searching: () => search({ keyword: 'boots' }),
    suggestions: () => fetchSuggestions('boo'),
    'entering a drawing': () =>
      createDrawingCart(EMAIL, drawingProduct?.variants.edges[0]?.node.id ?? '', drawingProduct?.title ?? ''),
    tags: () => fetchCustomerTags(),
    addresses: () => fetchSavedAddresses(),
    'changing the name': () => customerUpdate({ lastName: 'Okafor' }),
    'fetching the account': () => fetchAccount(),
    'fetching the address book': () => savedAddressesQuery().fetch({ refetch: 'force' }),
  };
}

const ALWAYS_FAILING = ['adding a sold-out product', 'changing the bag', 'fetching a missing product'];
const FAILING_WITH_FAULTS = [
  ...ALWAYS_FAILING,
  'adding to the bag',
  'fetching the bag',
  'fetching a product',
  'searching',
  'entering a drawing',
  'changing the name',
];

const faults: [when: string, fault: Omit<Interception, 'service'>, failures: string[]][] = [
  ['without faults', {}, ALWAYS_FAILING],
  [
    'while requests are refused',
    { status: 403, body: { errors: [{ message: 'Forbidden' }] } },
    FAILING_WITH_FAULTS,
  ],
  ['while errors quote the request', { status: 200, echoesRequest: true }, FAILING_WITH_FAULTS],
  ['while a gateway quotes the request', { status: 502, echoesRequest: true }, FAILING_WITH_FAULTS],
  ['while connections break', { dropsRequest: true }, FAILING_WITH_FAULTS],
];

test.each(faults)('%s: logs and reports contain no secrets or personal data', async (...row) => {
  const [, fault, failures] = row;
  await operations['adding to the bag']?.();
  queryClient.clear();
  recordedCalls.length = 0;
  for (const method of consoleSpies) method.mockClear();
  for (const service of ['storefront', 'search', 'customerAccount']) {
    await services.intercept({ ...fault, service });
  }
  const failed: string[] = [];
  for (const [name, run] of Object.entries(operations)) {
    // Logs and reports the failure, as the app's own code does.
    await withTimeout(run(), TIMEOUT_MS, 'The operation is still pending.').catch((error) => {
      failed.push(name);
      logError(error);
      logSentryError(error, name);
    });
  }
  // Reports are written in the background.
  await delay(50);
  await services.reset();

  expect(failed).toEqual(expect.arrayContaining(failures));
  const loggedText = inspect([recordedCalls, consoleSpies.map(({ mock }) => mock.calls)], {
    depth: null,
    maxArrayLength: null,
    maxStringLength: null,
  });
  expect(loggedText).toContain('addBreadcrumb');
  expect([...secrets].filter((secret) => loggedText.includes(secret))).toEqual([]);
});
