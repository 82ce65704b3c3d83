import { secureStorage } from '@platform/secureStorage';
import { type Running, startServices } from '@services/testing/startServices';
import { storefrontOf } from '@services/testing/storefrontOf';
import { ShopifyDataSource } from '..';

let running: Running;
let shop: ReturnType<typeof storefrontOf>;
beforeAll(async () => {
  running = await startServices();
  shop = storefrontOf(running, 'US');
});
afterAll(() => running.close());
afterEach(async () => {
  await running.reset();
  await secureStorage('storefront').remove(shop.domain);
});

const DAY = 24 * 60 * 60 * 1000;
const inDays = (days: number) => new Date(Date.now() + days * DAY);
const tokenNode = (accessToken: string) => ({ accessToken, expiresAt: inDays(30).toISOString() });

const signIn = async (source: ShopifyDataSource) => {
  await shop.answer('customerAccessTokenCreate', {
    customerAccessTokenCreate: { customerAccessToken: tokenNode('first'), customerUserErrors: [] },
  });
  return source.login('ada@corla.test', 'secret-word');
};

test.each([
  ['gid://shopify/Cart/1', 'setCartUserToken', { buyerIdentity: { customerAccessToken: 'first' } }],
  [btoa('gid://shopify/Checkout/1'), 'checkoutCustomerAssociateV2', { customerAccessToken: 'first' }],
])('who signs in keeps the guest cart %s', async (cartId, operation, variables) => {
  const source = new ShopifyDataSource(shop);
  await source.setCartId(cartId);
  await shop.answer(operation, {});
  await signIn(source);
  expect(await shop.sent(operation)).toEqual([expect.objectContaining(variables)]);
  // A token in the clear would be there for whoever reads the device's storage.
  expect(JSON.stringify(Object.values(localStorage))).not.toContain('first');
  expect(await new ShopifyDataSource(shop).getCustomerToken()).toBe('first');
});

test('a wrong password tells the reason and signs nobody in', async () => {
  const customerUserErrors = [
    { code: 'UNIDENTIFIED_CUSTOMER', field: null, message: 'Unidentified customer' },
  ];
  await shop.answer('customerAccessTokenCreate', {
    customerAccessTokenCreate: { customerAccessToken: null, customerUserErrors },
  });
  const source = new ShopifyDataSource(shop);
  await expect(source.login('ada@corla.test', 'wrong')).rejects.toMatchObject({
    message: 'Unable to login',
    data: customerUserErrors,
  });
  await expect(source.fetchAccount()).rejects.toThrow('No token when fetching account.');
});

test.each([
  [6, { customerAccessToken: tokenNode('second') }, 'first', 0],
  [4, { customerAccessToken: tokenNode('second') }, 'second', 1],
  [4, { customerAccessToken: null }, 'first', 1],
])('a token that ends in %i days, renewed with %j, is %s', async (days, payload, token, requests) => {
  const source = new ShopifyDataSource(shop);
  await source.persistentStorage.setToken({ token: 'first', expiresAt: inDays(days) });
  await shop.answer('customerAccessTokenRenew', { customerAccessTokenRenew: payload });
  expect(await source.getCustomerToken()).toBe(token);
  expect(await source.persistentStorage.getToken()).toMatchObject({ token });
  expect(await shop.sent('customerAccessTokenRenew')).toHaveLength(requests);
});

test('signing out needs the platform to agree', async () => {
  const source = new ShopifyDataSource(shop);
  await signIn(source);
  await source.setCartId('gid://shopify/Cart/1');
  const deletion = (userErrors: object[]) =>
    shop.answer('customerAccessTokenDelete', { customerAccessTokenDelete: { userErrors } });
  await deletion([{ field: null, message: 'No' }]);
  expect(await source.logout()).toBe(false);
  expect([await source.getCustomerToken(), await source.getCartId(false)]).toEqual([
    'first',
    'gid://shopify/Cart/1',
  ]);
  await deletion([]);
  expect(await source.logout()).toBe(true);
  expect([await source.getCustomerToken(), await source.getCartId(false)]).toEqual([undefined, undefined]);
});

test("a customer's last checkout counts before the device's", async () => {
  const source = new ShopifyDataSource(shop);
  await source.persistentStorage.setCartId('device');
  await signIn(source);
  await shop.answer('customerCartId', { customer: { lastIncompleteCheckout: null } });
  const later = new ShopifyDataSource(shop);
  expect(await later.getCartId()).toBeUndefined();
  expect(await later.getCartId(false)).toBeUndefined();
});

test('orders are read one by one and carry the name of the customer', async () => {
  const source = new ShopifyDataSource({ ...shop, orderListExpansion: ['products'] });
  await signIn(source);
  const money = { amount: '10.0', currencyCode: 'USD' };
  for (const [index, hasNextPage] of [true, true, false].entries()) {
    const node = {
      orderNumber: index,
      processedAt: '2026-01-01T00:00:00Z',
      totalPriceV2: money,
      shippingAddress: null,
    };
    const orders = { pageInfo: { hasNextPage }, edges: [{ cursor: `c${index}`, node }] };
    await shop.answer('customerOrderHistory', { customer: { firstName: 'Ada', lastName: null, orders } });
  }
  expect(await source.fetchOrders()).toMatchObject(
    ['0', '1', '2'].map((orderId) => ({ orderId, customerName: 'Ada', productItems: [] })),
  );
  expect(await shop.sent('customerOrderHistory')).toMatchObject([
    { first: 1, includeLineItems: true, includeProductTags: false },
    { first: 1, after: 'c0' },
    { first: 1, after: 'c1' },
  ]);
});

test('a saved address is preferred when it was given as such', async () => {
  const source = new ShopifyDataSource(shop);
  await signIn(source);
  await expect(source.editSavedAddress({})).rejects.toThrow('Cannot edit unspecified address');
  const saved = {
    id: 'a1',
    address1: '1 Quay Street',
    city: 'Portland',
    countryCodeV2: 'US',
    firstName: 'Ada',
    lastName: 'Reed',
    zip: '97201',
    province: 'Oregon',
  };
  await shop.answer('customerAddressCreate', {
    customerAddressCreate: { customerAddress: saved, customerUserErrors: [] },
  });
  await shop.answer('customerDefaultAddressUpdate', {});
  expect(await source.addSavedAddress({ stateCode: 'Oregon', preferred: true })).toMatchObject({
    id: 'a1',
    preferred: true,
    stateCode: 'Oregon',
  });
  expect(await shop.sent('customerDefaultAddressUpdate')).toMatchObject([{ addressId: 'a1' }]);
});
