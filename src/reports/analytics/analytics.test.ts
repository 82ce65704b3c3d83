import { env } from '@framework/env/env';
import * as service from '@platform/vendors/analytics';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import Big from 'big.js';
import { connectStore } from '@/core/store/connectedStore';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import type { BagProduct, ListProduct } from '@/records/shop/CorlaProduct';
import { store } from '@/state/store';
import { analytics } from './analytics';
import { sendAnalyticsEvent } from './events';
import { screenView } from './screenView';
import { clearAnalyticsUser, setAnalyticsUserProperties } from './userProperties';

const { checkout, screen } = analytics;

/** Returns the calls to the outside services, without breadcrumbs. */
const getCalls = () =>
  recordedCalls.flatMap(({ module, call, args }) =>
    module === 'analytics' || module === 'marketing' ? [[call, ...args]] : [],
  );

beforeEach(() => {
  recordedCalls.length = 0;
});

const dollars = (value: string) => ({ value: new Big(value), currencyCode: 'USD' });

const bagProduct: BagProduct = {
  id: 'gid://shopify/Product/7',
  title: 'Boots',
  slug: 'boots',
  brand: { name: 'Tarn' },
  price: dollars('90.5'),
  originalPrice: dollars('120'),
  images: [{ uri: 'https://pictures/7' }],
  options: [],
  tags: ['ll-gold'],
};
const boots: ListProduct = {
  ...bagProduct,
  available: true,
  color: 'Black',
  newTitle: 'Boots',
  type: 'reduced',
  vendor: 'Tarn',
};

const item = {
  item_id: boots.id,
  item_variant: boots.id,
  item_name: 'Boots',
  item_brand: 'Tarn',
  item_vendor: 'Tarn',
  item_handle: 'boots',
  item_color: 'Black',
  price: 90.5,
  currency: 'USD',
  local_currency: 'USD',
};
const productParameters = { items: [item], currency: 'USD', value: 90.5 };

const cart: CorlaCart = {
  id: 'cart',
  items: [
    { id: 'line', data: {}, product: bagProduct, productId: 'v', quantity: 2, slug: 'boots' },
    { id: 'bare', data: {}, productId: 'w', quantity: 1, slug: '' },
  ],
  total: dollars('190'),
  taxTotal: dollars('9'),
  promos: [{ code: 'SPRING', isValid: true }],
};
const lines = [
  { item_id: 'line', item_name: 'Boots', quantity: 2, price: 90.5 },
  { item_id: 'bare', item_name: '', quantity: 1, price: 0 },
];

const checkoutEvent = {
  orderDetails: {
    id: 'order',
    cart: {
      token: 'checkout',
      lines: [{ title: 'Boots', quantity: 1, price: { amount: 90.5 } }],
      price: {
        total: { amount: 99, currencyCode: 'USD' },
        shipping: { amount: 5 },
        taxes: { amount: 3.5 },
        discounts: [{ title: 'SPRING' }],
      },
    },
  },
};

const purchase = { affiliation: 'Shopify', coupon: 'SPRING', currency: 'USD', shipping: 5 };
const order = {
  ...purchase,
  items: [{ item_id: '', item_name: 'Boots', quantity: 1, price: 90.5 }],
  tax: 3.5,
  transaction_id: 'order',
  value: 99,
};

const marketingEvent = (name: string, properties: object, value?: number) => [
  'createEvent',
  { name, properties, ...(value !== undefined && { value }) },
];

test.each<[string, () => void, unknown[][]]>([
  [
    'a viewed product',
    () => screen.logViewItem('wishlist', boots),
    [['for_you_wishlist_view_item', productParameters]],
  ],
  [
    'an addition to the bag',
    () => screen.logItemAddToBag(boots),
    [marketingEvent('Added to Cart', { productId: boots.id }), ['add_to_bag', productParameters]],
  ],
  [
    'an addition to the bag from the feed',
    () => screen.logItemAddToBag({ productId: 'p', title: 'Gift' }, 'recently_viewed'),
    [
      marketingEvent('Added to Cart', {}),
      [
        'for_you_recently_viewed_add_to_bag',
        { items: [{ item_id: 'p', item_name: 'Gift', price: 0 }], value: 0 },
      ],
    ],
  ],
  [
    'a favorite',
    () => screen.logItemWishlistEvent('bag', 'add_to', boots, false),
    [['for_you_bag_add_to_wishlist', { ...productParameters, logged_in: false }]],
  ],
  ['a favorite without a product', () => screen.logItemWishlistEvent('bag', 'remove', undefined, true), []],
  ['a search', () => screen.logSearch('boots'), [marketingEvent('Search', { searchQuery: 'boots' })]],
  [
    'a collection',
    () => screen.logViewCollection('c'),
    [marketingEvent('Collection Viewed', { collectionId: 'c' })],
  ],
  [
    'the start of a checkout',
    () => checkout.start(cart),
    [marketingEvent('Started Checkout', { currency: 'USD', products: lines }, 190)],
  ],
  [
    'a purchase with a cart, which takes precedence over the checkout event',
    () => checkout.purchase({ cart, checkoutEvent }),
    [
      ['purchase', { ...purchase, items: lines, shipping: 0, tax: 9, transaction_id: 'cart', value: 190 }],
      marketingEvent('Order Placed', { currency: 'USD', products: lines }, 190),
    ],
  ],
  [
    'a purchase with only a checkout event',
    () => checkout.purchase({ checkoutEvent }),
    [['purchase', order]],
  ],
  ['a purchase without data', () => checkout.purchase({}), []],
])('%s is reported', async (_case, report, expected) => {
  report();
  expect(getCalls()).toEqual(expected);
});

test.each([
  ['//shop/PDP/abc/?x=1', 'shop/PDP/abc', 'shop'],
  ['/StartGate', 'StartGate', 'StartGate'],
])('the screen with the path "%s" is reported as "%s"', (path, screen_name, screen_class) => {
  screenView(path, { previous_route_name: 'ShopHome' });
  expect(getCalls()).toEqual([
    ['screen_view', { screen_name, screen_class, previous_route_name: 'ShopHome' }],
  ]);
});

test('reports contain no sign-in secrets', () => {
  const url = 'corla://callback?code=s3cret&state=1';
  const params = { url, accessToken: 's3cret', password: 's3cret' };
  screenView('/Login', { route_params: params });
  sendAnalyticsEvent({ eventType: 'for_you_deeplink', url, refreshToken: 's3cret' });
  expect(getCalls()).toHaveLength(2);
  expect(JSON.stringify(recordedCalls)).not.toContain('s3cret');
});

test('the marketing service receives the viewed product', async () => {
  const minimalProduct = { id: 'gid://shopify/Product/8', title: 'Cap', slug: 'cap' };
  screen.logViewProduct(minimalProduct);
  expect(getCalls()).toEqual([marketingEvent('Viewed Product', { Name: 'Cap', ProductID: '8', EA: false })]);

  connectStore(store);
  await setAnalyticsUserProperties();
  recordedCalls.length = 0;
  screen.logViewProduct(boots);
  const viewedProduct = {
    Name: 'Boots',
    ProductID: '7',
    ImageURL: 'https://pictures/7',
    URL: `${env.corla.baseUrl.US}/products/boots`,
    Brand: 'Tarn',
    Price: '$90.50',
    Value: '90.5',
    CompareAtPrice: '$120.00',
    EA: true,
  };
  expect(getCalls()).toEqual([marketingEvent('Viewed Product', viewedProduct)]);
});

test('the service identifies the shopper until they sign out', async () => {
  const location = { currency_country: 'US', region: 'US' };
  await setAnalyticsUserProperties({ id: 'c1', tier: { handle: 'gold' } });
  await setAnalyticsUserProperties(undefined, {
    specialFeatures: [
      { feature: 'BUDDY', scope: 'WRITE', configuration: { maximum_buddies: 3 } },
      { feature: 'DISCOUNT', scope: 'READ', configuration: {} },
    ],
  });
  await clearAnalyticsUser();
  expect(getCalls()).toEqual([
    ['setUserId', 'c1'],
    ['setUserProperties', { ...location, tier: 'gold' }],
    ['setUserProperties', { ...location, specialFeatures: 'BUDDY,DISCOUNT' }],
    ['setUserId', null],
    ['setUserProperties', { specialFeatures: null, tier: null }],
  ]);
});

test('a failed event is only logged', async () => {
  const consoleError = jest.spyOn(console, 'error').mockImplementation();
  const failure = new Error('away');
  jest.spyOn(service, 'logAnalyticsEvent').mockRejectedValueOnce(failure);
  sendAnalyticsEvent({ eventType: 'x' });
  await new Promise(setImmediate);
  expect(consoleError).toHaveBeenCalledWith(failure);
});
