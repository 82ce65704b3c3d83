import { KNOWN_PASSWORD } from '@services/seed/customers';
import { connectServices } from '@services/testing/connectServices';
import { connectStorefront } from '@services/testing/connectStorefront';
import Big from 'big.js';
import { CartApiMixin, FullShopifyDataSource } from '..';

const CartSource = CartApiMixin(FullShopifyDataSource);

const services = connectServices();
let shop: ReturnType<typeof connectStorefront>;
beforeAll(async () => {
  shop = connectStorefront(services, 'US');
});
afterEach(async () => {
  await services.reset();
  await new FullShopifyDataSource(shop).persistentStorage.deleteToken();
});

const DAY = 24 * 60 * 60 * 1000;
const JUNE = 'june@corla.test';

async function signIn(email = JUNE, config = {}) {
  const source = new FullShopifyDataSource({ ...shop, ...config });
  const { token } = await source.login(email, KNOWN_PASSWORD);
  return { source, token };
}

describe('signing in', () => {
  test('the customer keeps the cart that they filled as a guest', async () => {
    const source = new CartSource({ ...shop, country: 'US' });
    const { variants = [] } = await source.fetchProduct('field-high-ecru');
    const { id = '' } = await source.addToCart(variants.find(({ available }) => available)?.id ?? '');
    const { token } = await source.login(JUNE, KNOWN_PASSWORD);

    const { cart } = await source.sdk.cartApiObjectById({ id, ...source.cartVariables });
    expect(cart).toMatchObject({
      buyerIdentity: { customer: { email: JUNE } },
      lines: { edges: { length: 1 } },
    });
    // In plain text, anyone with access to the device's storage could read the token.
    expect(JSON.stringify({ ...localStorage })).not.toContain(token);
    expect(await new FullShopifyDataSource(shop).getCustomerToken()).toBe(token);
  });

  test('the customer keeps the checkout that they filled as a guest', async () => {
    const source = new FullShopifyDataSource(shop);
    const checkoutId = btoa('gid://shopify/Checkout/1');
    await source.setCartId(checkoutId);
    await shop.mockResponse('checkoutCustomerAssociateV2', {});
    const { token: customerAccessToken } = await source.login(JUNE, KNOWN_PASSWORD);
    expect(await shop.getSentVariables('checkoutCustomerAssociateV2')).toEqual([
      { checkoutId, customerAccessToken },
    ]);
  });

  test('a wrong password fails with the reason, and no customer is signed in', async () => {
    const source = new FullShopifyDataSource(shop);
    await expect(source.login(JUNE, 'wrong')).rejects.toMatchObject({
      message: 'Unable to login',
      data: [{ code: 'UNIDENTIFIED_CUSTOMER', message: 'Unidentified customer' }],
    });
    await expect(source.fetchAccount()).rejects.toThrow('No token when fetching account.');
  });
});

test.each([
  { days: 6, renewals: 0, daysAfter: 6 },
  { days: 4, renewals: 1, daysAfter: 30 },
  // An expired token can be neither renewed nor used.
  { days: -1, renewals: 1, daysAfter: -1, failure: 'Unable to fetch account' },
])('a token with $days days left is renewed if it is due', async ({ days, renewals, daysAfter, failure }) => {
  await services.setValue('customerTokenDays', days);
  const { source, token } = await signIn();
  await services.setValue('customerTokenDays', 30);
  expect(await source.getCustomerToken()).toBe(token);
  expect(await shop.getSentVariables('customerAccessTokenRenew')).toHaveLength(renewals);
  const { expiresAt } = (await source.persistentStorage.getToken()) ?? {};
  expect(Math.round(((expiresAt?.getTime() ?? 0) - Date.now()) / DAY)).toBe(daysAfter);
  const account = source.fetchAccount();
  await (failure
    ? expect(account).rejects.toThrow(failure)
    : expect(account).resolves.toMatchObject({ email: JUNE }));
});

test('the customer stays signed in when the storefront refuses to sign them out', async () => {
  const { source, token } = await signIn();
  await source.setCartId('gid://shopify/Cart/1');
  await new FullShopifyDataSource(shop).sdk.customerAccessTokenDelete({ customerAccessToken: token });
  expect(await source.logout()).toBe(false);
  expect([await source.getCustomerToken(), await source.getCartId(false)]).toEqual([
    token,
    'gid://shopify/Cart/1',
  ]);

  await source.login(JUNE, KNOWN_PASSWORD);
  expect(await source.logout()).toBe(true);
  expect([await source.getCustomerToken(), await source.getCartId(false)]).toEqual([undefined, undefined]);
});

test("a customer's last checkout replaces the cart of the device", async () => {
  const { source } = await signIn();
  await source.persistentStorage.setCartId('device');
  await shop.mockResponse('customerCartId', { customer: { lastIncompleteCheckout: null } });
  const restarted = new FullShopifyDataSource(shop);
  expect(await restarted.getCartId()).toBeUndefined();
  expect(await restarted.getCartId(false)).toBeUndefined();
});

describe('an account', () => {
  test('can be created and changed, and accepts only its newest password', async () => {
    const source = new FullShopifyDataSource(shop);
    const ada = { email: 'ada@corla.test', firstName: 'Ada', phoneMobile: '+12025550143' };
    expect(await source.register(ada, 'first word')).toMatchObject({ firstName: 'Ada', login: ada.email });
    await source.login(ada.email, 'first word');
    const other = new FullShopifyDataSource(shop);
    const old = await other.getCustomerToken();
    expect(await source.updateAccount({ ...ada, lastName: 'Reed' })).toMatchObject({
      lastName: 'Reed',
      phoneHome: ada.phoneMobile,
    });
    expect(await source.updatePassword('first word', 'second word')).toBe(true);
    expect(await source.fetchAccount()).toMatchObject({ firstName: 'Ada', lastName: 'Reed' });
    expect(await source.sdk.savedAddresses({ customerAccessToken: old ?? '' })).toEqual({ customer: null });
    await expect(source.login(ada.email, 'first word')).rejects.toThrow('Unable to login');
  });

  test('cannot be created or changed with invalid data, and every reason is reported', async () => {
    const source = new FullShopifyDataSource(shop);
    const errors = [{ message: 'Email has already been taken' }, { message: expect.stringMatching('short') }];
    await expect(source.register({ email: JUNE }, 'x')).rejects.toMatchObject({
      message: 'Unable to create account',
      data: { customerUserErrors: errors, userErrors: errors },
    });
    await source.login(JUNE, KNOWN_PASSWORD);
    await expect(source.updateAccount({ email: 'theo@corla.test' })).rejects.toMatchObject({
      message: 'Unable to update account',
      data: [{ code: 'TAKEN', field: ['customer', 'email'] }],
    });
    expect([await source.forgotPassword(JUNE), await source.forgotPassword('no@corla.test')]).toEqual([
      true,
      false,
    ]);
  });
});

test("orders are loaded one by one and contain the customer's name", async () => {
  const { source } = await signIn('aiko@corla.test', { orderListExpansion: ['products'] });
  const orders = await source.fetchOrders();
  expect(orders).toHaveLength(3);
  expect(new Set(orders.map(({ customerName }) => customerName))).toEqual(new Set(['Aiko Mori']));
  expect(await shop.getSentVariables('customerOrderHistory')).toMatchObject([
    { first: 1, includeLineItems: true, includeProductTags: false },
    { first: 1, after: expect.any(String) },
    { first: 1, after: expect.any(String) },
  ]);

  const [first] = orders;
  const itemTotal = first?.productItems.reduce(
    (sum, { totalPrice }) => sum.plus(totalPrice?.value ?? 0),
    Big(0),
  );
  expect(first?.orderTotal?.value.minus(first.orderTax?.value ?? 0).toString()).toBe(itemTotal?.toString());
  expect(first).toMatchObject({
    paymentStatus: 'REFUNDED',
    shipments: [{ address: { stateCode: 'Tokyo' }, shippingMethod: { name: 'Parcel Post' } }],
  });
  expect(await source.fetchOrder(first?.orderToken ?? '')).toMatchObject({
    orderId: first?.orderId,
    productItems: [{ title: first?.productItems[0]?.title }],
  });
  const { id } = await source.fetchProduct('field-high-ecru');
  await expect(source.fetchOrder(id)).rejects.toThrow('Unable to fetch order details');
});

test('addresses are saved, changed and deleted', async () => {
  const { source } = await signIn();
  await expect(source.editSavedAddress({})).rejects.toThrow('Cannot edit unspecified address');
  await expect(source.addSavedAddress({ countryCode: 'US', stateCode: 'Bavaria' })).rejects.toMatchObject({
    message: 'Unable to add address',
    data: [{ code: 'INVALID', field: ['address', 'province'] }],
  });

  const quay = {
    address1: '1 Quay Street',
    city: 'Portland',
    countryCode: 'US',
    firstName: 'June',
    lastName: 'Okafor',
    postalCode: '97201',
    stateCode: 'Oregon',
  };
  const added = await source.addSavedAddress({ ...quay, preferred: true });
  expect(added).toMatchObject({ ...quay, preferred: true });
  const edited = await source.editSavedAddress({ id: added.id, city: 'Salem' });
  expect(edited).toMatchObject({ city: 'Salem', stateCode: 'Oregon' });
  const preferred = async () => (await source.fetchSavedAddresses()).map((address) => address.preferred);
  expect(await preferred()).toEqual([false, false, true]);
  expect(await source.deleteSavedAddress(added.id ?? '')).toBe(true);
  expect(await source.deleteSavedAddress(added.id ?? '')).toBe(false);
  expect(await preferred()).toEqual([true, false]);
});
