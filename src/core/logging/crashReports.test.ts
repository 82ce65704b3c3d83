import { recordedCalls } from '@platform/vendors/recordedCalls';
import { isInternalBuild, isProdEnv } from '@/core/constants';
import { fetchLocale } from '@/core/locale/fetchLocale';
import { queryClient } from '@/core/query/queryClient';
import { SessionOverError } from '@/core/session/session';
import { connectStore } from '@/core/store/connectedStore';
import { initialFlags } from '@/core/store/flags';
import { logSentryBreadcrumb } from './breadcrumbs';
import { logSentryError } from './crashReports';
import { startCrashReporting } from './startCrashReporting';

/** Returns the reports that were sent since the last call. */
async function readReports() {
  await new Promise(setImmediate);
  return recordedCalls.splice(0).map(({ args }) => args[0]);
}

const consoleError = jest.spyOn(console, 'error').mockImplementation();
const permissions = {
  query: async ({ name }: PermissionDescriptor) => ({ state: name === 'geolocation' ? 'granted' : 'prompt' }),
};

beforeAll(startCrashReporting);
beforeEach(() => {
  Object.assign(navigator, { permissions });
  recordedCalls.length = 0;
});
afterEach(() => consoleError.mockClear());

const cyclic: { self?: unknown } = {};
cyclic.self = cyclic;

const createError = () => new RangeError('Too far');

test.each<[string, unknown, { type: string; value: string }, object]>([
  ['an error', createError(), { type: 'RangeError', value: 'Too far' }, {}],
  ['a string', 'Broken', { type: 'Error', value: 'Broken' }, {}],
  ['a number', 42, { type: 'Error', value: '42' }, {}],
  [
    'a record',
    { message: 'Refused', accessToken: 'S3cr' },
    { type: 'NonErrorException', value: 'Refused' },
    { originalException: { message: 'Refused' } },
  ],
  [
    'a record with a name and codes',
    { message: 'Refused', name: 'ShopError', code: 'E1', statusCode: 400 },
    { type: 'ShopError', value: 'Refused' },
    {
      exception: { exception: expect.objectContaining({ code: 'E1', statusCode: 400 }) },
      originalException: expect.objectContaining({ name: 'ShopError' }),
    },
  ],
])('reports %s', async (_kind, thrown, exception, contexts) => {
  logSentryError(thrown, 'add-to-cart');
  expect(await readReports()).toEqual([
    expect.objectContaining({
      exception: { values: [exception] },
      tags: { name: 'add-to-cart', transaction: 'add-to-cart', type: 'add-to-cart' },
      contexts: { exception: { exception: expect.any(Error) }, ...contexts },
    }),
  ]);
});

test('a thrown string is reported even if an error with this message would be ignored', async () => {
  const text = 'Error loading product data.';
  jest.spyOn(console, 'info').mockImplementationOnce(() => {});
  logSentryError(new Error(text), 'PDP');
  expect(await readReports()).toEqual([]);
  logSentryError(text, 'PDP');
  expect(await readReports()).toMatchObject([{ exception: { values: [{ value: text }] } }]);
});

test('an error that is reported several times is sent once', async () => {
  const error = createError();
  for (const name of ['moments', 'vosk']) logSentryError(error, name);
  expect(await readReports()).toMatchObject([{ tags: { name: 'moments' } }]);
});

test("the end of a customer's session is not reported", async () => {
  logSentryError(new SessionOverError(), 'vosk');
  expect(await readReports()).toEqual([]);
});

test("a value that can't be serialized is logged instead", async () => {
  logSentryError(cyclic, 'PDP');
  expect(await readReports()).toEqual([]);
  expect(consoleError).toHaveBeenCalledWith(expect.objectContaining({ name: 'TypeError' }));
});

test("a report has the app's state at the time of the error, without personal data", async () => {
  const voskCustomer = {
    id: 'c1',
    email: 'a@b.test',
    firstName: 'Ann',
    lastName: 'Lee',
    tier: { handle: 'gold' },
  };
  const account = {
    id: 'a1',
    username: 'ann',
    emailAddress: { emailAddress: 'a@b.test' },
    displayName: 'Ann',
  };
  const privateAttribute = { key: '_mac_hash', value: 'S3cr' };
  const cart = {
    id: 'k1',
    email: 'a@b.test',
    customer: account,
    items: [{ attributes: [privateAttribute] }],
  };
  const state = {
    cart: { data: { value: cart } },
    account: { customer: account },
    flags: { ...initialFlags, activeIconId: '3', locale: await fetchLocale() },
  };
  const getState = jest.fn(() => state);
  connectStore({ dispatch: jest.fn(), getState });
  queryClient.setQueryData(['vosk', 'customer'], voskCustomer);
  queryClient.setQueryData(['shopify', 'customer-tags'], ['vip']);

  logSentryError(createError(), 'PDP', { tags: { type: 'CART_ADD_FAIL', region: undefined }, data: ['x'] });
  getState.mockReturnValue({ ...state, flags: { ...state.flags, activeIconId: '4' } });

  expect(await readReports()).toEqual([
    expect.objectContaining({
      tags: { name: 'PDP', transaction: 'PDP', type: 'CART_ADD_FAIL' },
      contexts: expect.objectContaining({ data: { data: ['x'] } }),
      user: { id: 'c1' },
      extra: {
        cart: { id: 'k1', items: [{ attributes: [{ key: '_mac_hash' }] }] },
        deviceId: expect.any(String),
        voskCustomer: { id: 'c1', tier: { handle: 'gold' } },
        errorMessage: 'Too far',
        flags: expect.objectContaining({ activeIconId: '3' }),
        isDevApp: isInternalBuild,
        isDevMode: false,
        isProd: isProdEnv,
        locale: expect.objectContaining({ region: 'US' }),
        name: 'PDP',
        permissions: { location: 'granted', notifications: 'denied' },
        shopifyCustomer: { id: 'a1' },
        shopifyCustomerTags: ['vip'],
      },
    }),
  ]);
  expect(queryClient.getQueryData(['vosk', 'customer'])).toEqual(
    expect.objectContaining({ firstName: 'Ann' }),
  );
  expect(privateAttribute.value).toBe('S3cr');
});

test("a report omits data that can't be read from the device", async () => {
  Object.assign(navigator, { permissions: undefined });
  logSentryError(createError(), 'geolocation');
  const unknownPermissions = { location: undefined, notifications: undefined };
  expect(await readReports()).toEqual([
    expect.objectContaining({ extra: expect.objectContaining({ permissions: unknownPermissions }) }),
  ]);
  expect(consoleError).toHaveBeenCalled();
});

test('a breadcrumb has a copy of its data, without credentials and personal data', async () => {
  const street = { address1: 'Linden Street 1', address2: '2', company: 'Lee', companyName: 'Lee' };
  const locality = {
    city: 'Oslo',
    postalCode: '0150',
    zip: '0150',
    stateCode: 'OS',
    zoneCode: 'OS',
    province: 'Oslo',
  };
  const address = { ...street, ...locality, firstName: 'Ann', phoneHome: '555', countryCode: 'NO' };
  const attributes = [
    { key: 'email', value: 'a@b.test' },
    { key: 'title', value: 'Boots' },
  ];
  logSentryBreadcrumb('Done: fetchAccount', { data: { emailAddress: 'a@b.test', address, attributes } });
  expect(await readReports()).toEqual([
    expect.objectContaining({
      data: {
        address: { countryCode: 'NO' },
        attributes: [{ key: 'email' }, { key: 'title', value: 'Boots' }],
      },
    }),
  ]);

  const data = { page: { size: 1 }, accessToken: 'S3cr' };
  logSentryBreadcrumb('Klaviyo started.', { data });
  data.page.size = 2;
  logSentryBreadcrumb('Set: region', { category: 'action.done', type: 'transaction', data: 'US' });
  // Crash reports exclude this breadcrumb.
  logSentryBreadcrumb('Data Source Type: shop');
  expect(await readReports()).toEqual([
    { message: 'Klaviyo started.', category: 'info', type: 'info', data: { page: { size: 1 } } },
    { message: 'Set: region', category: 'action.done', type: 'transaction', data: { data: 'US' } },
  ]);
});
