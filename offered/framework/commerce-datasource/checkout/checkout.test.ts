import { inspect } from 'node:util';
import { KNOWN_PASSWORD } from '@services/seed/customers';
import { connectServices } from '@services/testing/connectServices';
import { connectStorefront } from '@services/testing/connectStorefront';
import Big from 'big.js';
import { FullShopifyDataSource } from '..';

const services = connectServices();
let shop: ReturnType<typeof connectStorefront>;
beforeAll(async () => {
  shop = connectStorefront(services, 'US');
});
afterEach(() => services.reset());

const usd = { amount: '90.0', currencyCode: 'USD' };
const checkout = {
  __typename: 'Checkout',
  id: 'gid://shopify/Checkout/1',
  lineItems: { edges: [] },
  discountApplications: { edges: [] },
  lineItemsSubtotalPrice: usd,
  totalPriceV2: usd,
  totalTaxV2: usd,
  paymentDueV2: usd,
  shippingAddress: null,
  shippingLine: null,
  webUrl: 'https://corla.test/checkout',
};
const paymentCard = {
  number: '4242424242424242',
  holder: 'Ada Maria Reed',
  expirationMonth: 5,
  expirationYear: 2030,
  securityCode: '837',
};
const customer = { email: 'theo@corla.test', password: KNOWN_PASSWORD };

async function findSavedAddress({ sdk }: FullShopifyDataSource): Promise<string> {
  const { data } = await sdk.customerAccessTokenCreate({ input: customer });
  const customerAccessToken = data.customerAccessTokenCreate?.customerAccessToken?.accessToken ?? '';
  return (await sdk.savedAddresses({ customerAccessToken })).customer?.defaultAddress?.id ?? '';
}

/** Creates a checkout with a card and a billing address, ready to be paid. */
async function createPayableSource() {
  const source = new FullShopifyDataSource({ ...shop, retryTimeout: 1 });
  await source.setCartId(checkout.id);
  await shop.mockResponse('cartById', { node: checkout }, 9);
  await source.setBillingAddress({ cartId: checkout.id, addressId: await findSavedAddress(source) });
  return source;
}

test('a card is sent only to the vault, and pays for one order only', async () => {
  const source = await createPayableSource();
  await source.addPayment(checkout.id, { paymentCard });
  expect(JSON.stringify(source.payment)).not.toContain(paymentCard.number);

  const respondToPayment = (payload: object) =>
    shop.mockResponse('checkoutCompleteWithCreditCardV2', { checkoutCompleteWithCreditCardV2: payload });
  await respondToPayment({ checkoutUserErrors: [{ code: 'PAYMENT', field: null, message: 'Declined' }] });
  await expect(source.submitOrder(checkout.id)).rejects.toThrow('Unable to submit order');

  const payment = { id: 'p1', amountV2: usd, billingAddress: null, creditCard: null };
  await respondToPayment({ checkout: { order: null }, payment, checkoutUserErrors: [] });
  await shop.mockResponse('orderDetailsByCheckoutId', { node: { __typename: 'Checkout', order: null } }, 2);
  const order = {
    orderNumber: 7,
    processedAt: '2026-01-01T00:00:00Z',
    totalPriceV2: usd,
    shippingAddress: null,
  };
  await shop.mockResponse('orderDetailsByCheckoutId', { node: { __typename: 'Checkout', order } });
  expect(await source.submitOrder(checkout.id)).toMatchObject({ orderId: '7', payments: [{ id: 'p1' }] });

  const [first, second] = await shop.getSentVariables('checkoutCompleteWithCreditCardV2');
  expect(first?.payment).toEqual({
    vaultId: expect.stringMatching(/^vault-/),
    idempotencyKey: expect.stringMatching(/^gid:\/\/shopify\/Checkout\/1[0-9a-z]+$/),
    paymentAmount: usd,
    test: false,
    // The storefront refuses fields that are not part of an address input.
    billingAddress: {
      firstName: 'Theo',
      lastName: 'Lindqvist',
      address1: '51 Queen Street West',
      address2: null,
      company: null,
      city: 'Toronto',
      province: 'Ontario',
      zip: 'M5H 2M9',
      country: 'CA',
      phone: '+14165550193',
    },
  });
  expect(second?.payment).toEqual(first?.payment);
  expect([source.payment, await source.getCartId(false)]).toEqual([undefined, undefined]);

  const vaulted = (await services.getReceivedRequests()).find(({ url }) => url.endsWith('/sessions'));
  expect(JSON.parse(vaulted?.body ?? '')).toEqual({
    credit_card: {
      number: paymentCard.number,
      first_name: 'Ada',
      last_name: 'Maria',
      month: 5,
      year: 2030,
      verification_value: '837',
    },
  });
});

test('a vault error does not contain the card', async () => {
  const source = await createPayableSource();
  const body = { errors: [`"${paymentCard.number}" is not a card`] };
  await services.intercept({ service: 'storefront', match: '/sessions', status: 422, body });
  const amount = { value: new Big('90'), currencyCode: 'USD' };
  const failure = await source.addPayment(checkout.id, { paymentCard, amount }).catch((error) => error);
  expect(failure).toMatchObject({ response: { status: 422 } });
  const errorText = inspect(failure, { depth: 20, showHidden: true });
  expect(errorText).not.toContain(paymentCard.number);
  expect(errorText).not.toContain(paymentCard.securityCode);
});

test('nothing is charged without a billing address', async () => {
  const source = new FullShopifyDataSource(shop);
  await shop.mockResponse('cartById', { node: checkout });
  await expect(source.submitOrder(checkout.id)).rejects.toMatchObject({
    message: 'Incomplete payment',
    data: { paymentAmount: usd },
  });
  expect(await shop.getSentVariables('checkoutCompleteWithCreditCardV2')).toEqual([]);
});

test('an expired queue token is not sent again', async () => {
  const source = new FullShopifyDataSource(shop);
  const respondToCreation = (queueToken: string | null, code?: string) =>
    shop.mockResponse('checkoutCreate', {
      checkoutCreate: {
        queueToken,
        checkout: code ? null : checkout,
        checkoutUserErrors: code ? [{ code }] : [],
      },
    });
  await respondToCreation('q1');
  await source._addToNewCart([]);
  await respondToCreation(null, 'EXPIRED_QUEUE_TOKEN');
  await expect(source._addToNewCart([])).rejects.toThrow('Unable to add to cart');
  await respondToCreation(null);
  await source._addToNewCart([]);
  expect((await shop.getSentVariables('checkoutCreate')).map(({ queueToken }) => queueToken)).toEqual([
    undefined,
    'q1',
    undefined,
  ]);
});
