import { env } from '@framework/env/env';
import { secureStorage } from '@platform/storage/secureStorage';
import { KNOWN_PASSWORD } from '@services/seed/customers';
import { connectApp } from '@services/testing/connectApp';
import { createFullIntegration, type FullIntegration } from '.';

const services = connectApp();
let shop: FullIntegration;

beforeAll(async () => {
  shop = createFullIntegration(env.dataSource.shopify.shop.US);
});

const JUNE = { username: 'june@corla.test', password: KNOWN_PASSWORD };
const NOT_SIGNED_IN = { errors: [{ code: 'MISSING_CUSTOMER_ACCESS_TOKEN' }] };

const secrets = secureStorage('Storefront-Integration');
const storedTokens = async () => Promise.all((await secrets.keys()).map(secrets.get));

async function getRequestsDuring(run: () => Promise<unknown>) {
  const before = (await services.getReceivedRequests()).length;
  await run();
  const requests = (await services.getReceivedRequests()).slice(before).map(({ body }) => JSON.parse(body));
  return requests.map(({ operationName, variables }) => ({ operationName, variables }));
}

describe('signing in', () => {
  test('stores the token securely and associates the existing cart with the customer', async () => {
    const { id: cartId } = await shop.fetchCart();
    const requests = await getRequestsDuring(async () =>
      expect(await shop.account.login(JUNE)).toEqual({ wasSuccess: true }),
    );
    const [customerAccessToken] = await storedTokens();
    expect(requests).toMatchObject([
      { operationName: 'customerAccessTokenCreate' },
      { operationName: 'setCartUserToken', variables: { cartId, buyerIdentity: { customerAccessToken } } },
    ]);
    expect(JSON.stringify({ ...localStorage })).not.toContain(customerAccessToken);
  });

  test('fails with the reasons of the storefront and signs out the previous customer', async () => {
    await shop.account.login(JUNE);
    await expect(shop.account.login({ ...JUNE, password: 'wrong' })).rejects.toEqual({
      errors: [{ code: 'UNIDENTIFIED_CUSTOMER', message: 'Unidentified customer' }],
    });
    const requests = await getRequestsDuring(() =>
      expect(shop.account.fetch()).rejects.toMatchObject(NOT_SIGNED_IN),
    );
    expect(requests).toEqual([]);
  });

  test('fails when the storefront sends neither a token nor a reason', async () => {
    const body = {
      data: { customerAccessTokenCreate: { customerAccessToken: null, customerUserErrors: [] } },
    };
    await services.intercept({
      service: 'storefront',
      match: 'customerAccessTokenCreate',
      status: 200,
      body,
    });
    await expect(shop.account.login(JUNE)).rejects.toEqual({
      context: 'validateCustomerAccessTokenCreateMutation',
      errors: [{ code: 'INVALID_CUSTOMER_FRAGMENT', message: expect.any(String) }],
    });
  });
});

test('an account can be created, read and changed, and a new password keeps the customer signed in', async () => {
  const account = { email: 'ana@corla.test', phoneHome: '', phoneMobile: '+12025550143' };
  expect(await shop.account.create({ account, password: 'first word' })).toMatchObject({
    phoneHome: account.phoneMobile,
  });
  await expect(shop.account.create({ account, password: 'first word' })).rejects.toEqual({
    errors: [{ message: 'Email has already been taken' }, { message: 'Phone has already been taken' }],
  });

  await shop.account.login({ username: account.email, password: 'first word' });
  await shop.account.update({ account: { ...account, firstName: 'Ana', acceptsMarketing: true } });
  expect(await shop.account.updatePassword({ password: 'second word' })).toEqual({ wasSuccess: true });
  expect(await shop.account.fetch()).toMatchObject({ firstName: 'Ana', acceptsMarketing: true });
  expect(await shop.account.resetPassword({ email: account.email })).toEqual({ wasSuccess: true });
});

test('a customer whose token has expired is signed out', async () => {
  await services.setValue('customerTokenDays', -1);
  await shop.account.login(JUNE);
  await expect(shop.account.fetch()).rejects.toEqual({ errors: [{ message: 'Data has no id.' }] });
  await expect(shop.account.fetch()).rejects.toMatchObject(NOT_SIGNED_IN);

  await shop.account.login(JUNE);
  const refused = { errors: [{ message: 'Customer access token is invalid' }] };
  await expect(shop.account.logout()).rejects.toEqual(refused);
  await expect(shop.account.logout()).rejects.toMatchObject(NOT_SIGNED_IN);
});

test('addresses are saved, listed and deleted, and one incomplete address makes the list fail', async () => {
  await shop.account.login(JUNE);
  const address = {
    address1: '1 Pier',
    city: 'Bath',
    countryCode: 'US',
    firstName: 'June',
    lastName: 'Okafor',
    stateCode: 'Maine',
    postalCode: '04530',
  };
  const phones = { phoneHome: null, phoneMobile: '+12075550101' };
  const { id } = await shop.addresses.create({ address: { ...address, ...phones } });
  await shop.addresses.update({ address: { id, city: 'Portland' } });
  expect((await shop.addresses.fetchMany()).at(-1)).toMatchObject({
    ...address,
    city: 'Portland',
    phone: phones.phoneMobile,
  });
  expect(await shop.addresses.destroy({ id })).toEqual({ id });
  await expect(shop.addresses.destroy({ id })).rejects.toMatchObject({ errors: [{ code: 'NOT_FOUND' }] });

  const incomplete = { errors: [{ message: 'Could not resolve valid address data' }] };
  const abroad = { address: { ...address, countryCode: 'GB', stateCode: undefined } };
  await expect(shop.addresses.create(abroad)).rejects.toMatchObject(incomplete);
  await expect(shop.addresses.fetchMany()).rejects.toMatchObject(incomplete);
});

test('orders are listed, and a line whose variant was deleted keeps its title and price', async () => {
  await shop.account.login(JUNE);
  const [firstOrder, secondOrder] = await shop.orders.fetchMany({ limit: 2 });
  expect((await shop.orders.fetchMany({})).length).toBeGreaterThan(2);
  expect(firstOrder).toMatchObject({
    createdAt: expect.any(Date),
    items: [{ title: expect.any(String), totalPrice: { currencyCode: 'USD' }, productId: '', slug: '' }],
    paymentStatus: 'PAID',
    status: 'FULFILLED',
  });
  const slug = secondOrder?.items[0]?.slug ?? '';
  const product = await shop.fetchProduct({ id: slug });
  expect(secondOrder?.items).toMatchObject([{ productId: product.id }]);
  expect(await shop.orders.fetch({ id: secondOrder?.id ?? '' })).toEqual(secondOrder);
  await expect(shop.orders.fetch({ id: product.id })).rejects.toEqual({
    errors: [{ message: 'Data has no id.' }],
  });
});
