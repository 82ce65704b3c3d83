import { content, env } from '@framework/env/env';
import type { VoskOrder } from '@/records/loyalty/records.generated';
import { darkMode } from '@/theme/palettes';
import { getAmounts } from './amounts';
import { applyPageColors } from './applyPageColors';
import { getDisplayLines } from './displayLines';
import { getRegionAndStore, getReturnsUrl } from './regionAndStore';
import { createWondermentSearchToken } from './tracking';

const order: VoskOrder = {
  id: '1',
  financialStatus: 'PAID',
  fulfillmentStatus: 'FULFILLED',
  kind: 'SHOPIFY',
  lineItems: null,
  orderNumber: '#CR-12',
  orderedAt: null,
  receiptUrl: null,
  returns: null,
  shippingAmount: null,
  shippingStatus: null,
  shopifyId: null,
  store: null,
  taxAmount: null,
  totalAmount: null,
  totalCurrentAmount: null,
  totalLoyaltyPoints: null,
  trackingUrl: null,
};

const { drawing, shop } = env.dataSource.shopify;

test.each([
  ['a shop', { receiptUrl: `${shop.GB.baseUrl}/orders/1` }, { region: 'GB', store: 'shop' }],
  ['a drawings store', { receiptUrl: `${drawing.JP.baseUrl}/orders/1` }, { region: 'JP', store: 'drawing' }],
  ['a website', { trackingUrl: `${env.corla.baseUrl.EU}/a` }, { region: 'EU', store: 'shop' }],
  ['cross-border', { receiptUrl: `https://${content.crossBorderHost}/1` }, { region: 'EU', store: 'shop' }],
  ['an empty receipt', { receiptUrl: '', trackingUrl: `${shop.US.baseUrl}/1` }, {}],
  ['another shop', { receiptUrl: 'https://example.com/1' }, {}],
])('the store of an order from %s', (_name, addresses, expected) => {
  expect(getRegionAndStore({ ...order, ...addresses })).toEqual(expected);
});

test.each([
  [{ region: 'US', store: 'shop' }, '?order=12&email=a%2Bb%40c.test'],
  [{ region: 'JP', store: 'shop' }, '/pages/returns?orderId=12&email=a%2Bb%40c.test'],
  [{ region: 'US', store: 'drawing' }, undefined],
  [{}, undefined],
] as const)('the returns page of %j', (regionAndStore, expected) => {
  const url = getReturnsUrl({ ...regionAndStore, email: 'a+b@c.test', orderNumber: '#CR-12' });
  if (expected) expect(url).toMatch(new RegExp(`${expected.replace(/[?+]/g, '\\$&')}$`));
  else expect(url).toBeUndefined();
});

/** The back-end omits amounts of zero. */
const dollars = (amount: string) => ({ amount: amount === '0' ? null : amount, currencyCode: 'USD' });

test.each([
  ['products only', ['100', '0', '0', '100'], { total: '100' }],
  [
    'shipping and taxes',
    ['118', '8', '10', '118'],
    { shipping: '8', subtotal: '100', tax: '10', total: '118' },
  ],
  ['a gift card', ['5', '8', '1', '5'], { shipping: '8', tax: '1', total: '5' }],
  ['a partial refund', ['100', '0', '0', '60'], { refund: '-40', total: '100' }],
  ['a full refund', ['100', '0', '0', '0'], { refund: '-100', total: '100' }],
  ['a product that was added later', ['100', '0', '0', '120'], { total: '100' }],
  ['a gift card for all of it', ['0', '0', '0', '0'], { total: '0' }],
])(
  'the amounts of an order with %s',
  (_name, [total = '', shipping = '', tax = '', current = ''], expected) => {
    const amounts = getAmounts({
      ...order,
      shippingAmount: dollars(shipping),
      taxAmount: dollars(tax),
      totalAmount: dollars(total),
      totalCurrentAmount: dollars(current),
    });
    const values = Object.entries(amounts).flatMap(([name, amount]) =>
      amount ? [[name, amount.value.toString()]] : [],
    );
    expect(Object.fromEntries(values)).toEqual(expected);
  },
);

test.each([null, []])('an order with the line items %j lists the products of all parcels', (lineItems) => {
  const shipments = ['Mug - Pine', 'Court shoe - Black'].map((productName) => ({
    lineItems: [{ lineItemId: '1', productName }],
  }));
  expect(getDisplayLines({ ...order, lineItems }, { shipments })).toMatchObject([
    { color: 'Pine', name: 'Mug' },
    { color: 'Black', name: 'Court shoe' },
  ]);
});

test.each([
  ['12', ' june@corla.test ', '{"query":"12","email":"june@corla.test"}'],
  ['12', ' ', undefined],
  ['', 'june@corla.test', undefined],
])('the token of a search for order "%s" by "%s"', (query, email, expected) => {
  const token = createWondermentSearchToken(query, email);
  expect(token && atob(token)).toBe(expected);
});

test('category carousels take the colors of the page, and other posts stay unchanged', () => {
  const slide = {
    ratio: 1,
    textBelowImage: { enabled: true, items: [{ text: 'Mugs', textStyle: { fontSize: 12 } }] },
  };
  const private_blocks = [{ items: [slide, { ratio: 2 }] }, { text: 'Home' }];
  const otherPost = { id: '1', name: 'Gifts', private_blocks };
  const carousel = {
    id: '2',
    name: 'Home Category Image Carousel',
    private_blocks,
    containerStyle: { padding: 8 },
  };
  const { systemBackgroundPrimary: backgroundColor, textPrimary: color } = darkMode;
  const textBelowImage = { enabled: true, items: [{ text: 'Mugs', textStyle: { color, fontSize: 12 } }] };
  expect(applyPageColors([otherPost, carousel, { id: '3' }], darkMode)).toEqual([
    otherPost,
    {
      ...carousel,
      containerStyle: { backgroundColor, padding: 8 },
      private_blocks: [{ items: [{ ratio: 1, textBelowImage }, { ratio: 2 }] }, { text: 'Home' }],
    },
    { id: '3' },
  ]);
});
