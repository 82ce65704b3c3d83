import { env } from '@framework/env/env';
import { secureStorage } from '@platform/secureStorage';
import type { Running } from '@services/testing/startServices';
import { startServicesForApp } from '@services/testing/startServicesForApp';
import { createShopifyIntegration, type ShopifyIntegration } from '.';

let running: Running;
let shop: ShopifyIntegration;

beforeAll(async () => {
  running = await startServicesForApp();
  shop = createShopifyIntegration(env.dataSource.shopify.shop.US);
});
afterAll(() => running.close());

const TOKEN = 'customer-token';
const CREDENTIALS = { username: 'ana@corla.test', password: 'secret' };
const NOT_SIGNED_IN = { errors: [{ code: 'MISSING_CUSTOMER_ACCESS_TOKEN' }] };

/** The local shop keeps no passwords, so each test gives it its next answer to an operation. */
const answer = (operation: string, data: object) =>
  running.order({
    service: 'storefront',
    match: `"operationName":"${operation}"`,
    times: 1,
    status: 200,
    body: { data },
  });

async function requestsDuring(run: () => Promise<unknown>) {
  const before = (await running.received()).length;
  await run();
  const requests = (await running.received()).slice(before).map(({ body }) => JSON.parse(body));
  return requests.map(({ operationName, variables }) => ({ operationName, variables }));
}

async function signIn() {
  await answer('customerAccessTokenCreate', {
    customerAccessTokenCreate: {
      customerAccessToken: { accessToken: TOKEN, expiresAt: '2027-01-01T00:00:00Z' },
      customerUserErrors: [],
    },
  });
  return shop.account.login(CREDENTIALS);
}

const refusal = { code: 'UNIDENTIFIED_CUSTOMER', message: 'Unidentified customer' };
const customer = { id: 'gid://shopify/Customer/1', email: 'ana@corla.test', firstName: 'Ana', phone: null };

describe('signing in', () => {
  test('keeps the token as a secret, and gives the customer the cart that is there', async () => {
    const { id: cartId } = await shop.fetchCart();
    const requests = await requestsDuring(async () => expect(await signIn()).toEqual({ wasSuccess: true }));
    expect(requests).toMatchObject([
      { variables: { input: { email: CREDENTIALS.username, password: CREDENTIALS.password } } },
      {
        operationName: 'setCartUserToken',
        variables: { cartId, buyerIdentity: { customerAccessToken: TOKEN } },
      },
    ]);
    expect(JSON.stringify({ ...localStorage })).not.toContain(TOKEN);
    const secrets = secureStorage('Storefront-Integration');
    expect(await Promise.all((await secrets.keys()).map(secrets.get))).toEqual([TOKEN]);
  });

  test.each([
    ['the refusals', { customerAccessToken: null, customerUserErrors: [refusal] }, { errors: [refusal] }],
    [
      'that nothing came',
      { customerAccessToken: null, customerUserErrors: [] },
      {
        context: 'validateCustomerAccessTokenCreateMutation',
        errors: [{ code: 'INVALID_CUSTOMER_FRAGMENT', message: expect.any(String) }],
      },
    ],
  ])('fails with %s, and signs out whoever was signed in', async (_reason, payload, failure) => {
    await signIn();
    await answer('customerAccessTokenCreate', { customerAccessTokenCreate: payload });
    await expect(shop.account.login(CREDENTIALS)).rejects.toEqual(failure);
    const requests = await requestsDuring(() =>
      expect(shop.account.fetch()).rejects.toMatchObject(NOT_SIGNED_IN),
    );
    expect(requests).toEqual([]);
  });
});

test('the account is read and changed as the customer', async () => {
  await signIn();
  await answer('customer', { customer });
  expect(await shop.account.fetch()).toMatchObject({ id: customer.id, firstName: 'Ana', phoneHome: '' });

  await answer('customerUpdate', { customerUpdate: { customer, customerUserErrors: [] } });
  const account = { email: 'ana@corla.test', phoneHome: '', phoneMobile: '+15550100' };
  const [request] = await requestsDuring(() => shop.account.update({ account }));
  expect(request?.variables).toMatchObject({ customerAccessToken: TOKEN, customer: { phone: '+15550100' } });
});

test('who cannot be read any more is signed out', async () => {
  await signIn();
  await answer('customer', { customer: null });
  await expect(shop.account.fetch()).rejects.toEqual({ errors: [{ message: 'Data has no id.' }] });
  await expect(shop.account.fetch()).rejects.toMatchObject(NOT_SIGNED_IN);
});

test('signing out forgets the token even where the shop refuses', async () => {
  await signIn();
  await answer('customerAccessTokenDelete', {
    customerAccessTokenDelete: { userErrors: [{ message: 'No' }] },
  });
  await expect(shop.account.logout()).rejects.toEqual({ errors: [{ message: 'No' }] });
  await expect(shop.account.logout()).rejects.toMatchObject(NOT_SIGNED_IN);
});

const saved = {
  id: 'gid://shopify/MailingAddress/1',
  address1: '1 Pier',
  city: 'Bath',
  countryCodeV2: 'US',
  firstName: 'Ana',
  lastName: 'Ray',
  zip: '04530',
  province: 'Maine',
};
const listed = (...addresses: object[]) => ({
  customer: { addresses: { edges: addresses.map((node) => ({ node })) } },
});

test('addresses are saved, listed and deleted; an incomplete one spoils the list', async () => {
  await signIn();
  await answer('customerAddressCreate', {
    customerAddressCreate: { customerAddress: saved, customerUserErrors: [] },
  });
  const address = {
    address1: '1 Pier',
    countryCode: 'US',
    stateCode: 'Maine',
    phoneHome: null,
    phoneMobile: '1',
  };
  const [request] = await requestsDuring(() => shop.addresses.create({ address }));
  expect(request?.variables.address).toEqual({
    address1: '1 Pier',
    country: 'US',
    province: 'Maine',
    phone: '1',
  });

  await answer('savedAddresses', listed(saved));
  expect(await shop.addresses.fetchMany()).toMatchObject([{ postalCode: '04530', stateCode: 'Maine' }]);
  await answer('savedAddresses', listed(saved, { ...saved, province: null }));
  await expect(shop.addresses.fetchMany()).rejects.toMatchObject({
    errors: [{ message: 'Could not resolve valid address data' }],
  });
  await answer('customerAddressDelete', { customerAddressDelete: { customerUserErrors: [] } });
  expect(await shop.addresses.destroy({ id: saved.id })).toEqual({ id: '' });
});

test('orders are listed; a line whose variant is gone keeps its title and price', async () => {
  await signIn();
  const money = { amount: '90.00', currencyCode: 'USD' };
  const line = { title: 'Field High', quantity: 1, discountedTotalPrice: money, variant: null };
  const order = {
    id: 'gid://shopify/Order/1',
    processedAt: '2026-02-03T04:05:06Z',
    financialStatus: null,
    fulfillmentStatus: 'FULFILLED',
    lineItems: { edges: [{ node: line }] },
    totalPriceV2: money,
  };
  await answer('customerOrderHistory', { customer: { orders: { edges: [{ node: order }] } } });
  expect(await shop.orders.fetchMany({ limit: 10 })).toEqual([
    expect.objectContaining({
      createdAt: new Date(order.processedAt),
      items: [
        expect.objectContaining({ title: 'Field High', productId: '', slug: '', variantId: undefined }),
      ],
      paymentStatus: undefined,
      status: 'FULFILLED',
    }),
  ]);
  const { id } = await shop.fetchProduct({ id: 'field-high-ecru' });
  await expect(shop.orders.fetch({ id })).rejects.toEqual({ errors: [{ message: 'Data has no id.' }] });
});
