import type { AddressFragment } from '@framework/storefront-api/fragments.generated';
import { normalizePrice } from '@framework/storefront-api/prices';
import type { OrderFragment, OrderItemFragment } from '../operations/responses.generated';
import { customerAddress } from './customerAddress';
import { getOptions } from './getOptions';
import { imageFromNode } from './imageFromNode';
import { orderItem } from './orderItem';
import { orderShipments } from './orderShipments';
import { product } from './product';

const usd = (amount: string) => ({ amount, currencyCode: 'USD' });

test('an option value gets its availability and image from the first variant that has them', () => {
  const variant = (
    value: string,
    availableForSale: boolean,
    swatch3x?: { uri: string; alt: null } | null,
  ) => ({
    selectedOptions: [{ name: 'Color', value }],
    availableForSale,
    ...(swatch3x !== undefined && { swatch3x }),
  });
  const values = ['Red', 'Blue', 'Green', 'None'];
  const variants = [
    variant('Red', false, { uri: 'red', alt: null }),
    variant('Red', true, { uri: 'other', alt: null }),
    variant('Blue', true, null),
    variant('Green', true),
  ];
  const size = { scale: 3, width: 36, height: 36 };
  expect(getOptions([{ name: 'Color', values }], variants)).toEqual([
    {
      id: 'Color',
      name: 'Color',
      values: [
        { name: 'Red', value: 'Red', available: false, swatch: { uri: 'red', ...size } },
        { name: 'Blue', value: 'Blue', available: true, swatch: size },
        { name: 'Green', value: 'Green', available: true },
        { name: 'None', value: 'None' },
      ],
    },
  ]);
});

test.each([
  { sizes: ['60 sold', '90', '120'], expected: 90 },
  { sizes: ['68', '45'], expected: 45 },
  { sizes: ['60 sold', '50 sold'], expected: 50 },
])('a product with the sizes $sizes has the price of the cheapest available one', ({ expected, sizes }) => {
  const edges = sizes.map((size) => ({
    node: {
      availableForSale: !size.endsWith('sold'),
      priceV2: usd(String(Number.parseInt(size, 10))),
      selectedOptions: [],
    },
  }));
  const node = { images: { edges: [] }, options: [], variants: { edges } };
  expect(product(node as never).price?.value.toNumber()).toBe(expected);
});

test('an image of unknown size does not get a size of 0', () => {
  expect(imageFromNode({ originalSrc: 'a', width: 0, height: null })).toEqual({ uri: 'a' });
});

const address: AddressFragment = {
  address1: '1 Quay Street',
  address2: null,
  city: 'Portland',
  company: null,
  country: 'United States',
  countryCodeV2: 'US',
  firstName: 'Ada',
  formatted: [],
  formattedArea: null,
  id: 'a1',
  lastName: 'Reed',
  latitude: null,
  longitude: null,
  name: 'Ada Reed',
  phone: null,
  province: 'Oregon',
  provinceCode: 'OR',
  zip: '97201',
};

test('an incomplete address is left out', () => {
  expect(customerAddress(address)).toMatchObject({ id: 'a1', preferred: false });
  expect(customerAddress({ ...address, province: '' })).toBeNull();
});

describe('an order', () => {
  const line: OrderItemFragment = {
    currentQuantity: 2,
    quantity: 2,
    title: 'Boot',
    customAttributes: [],
    discountAllocations: [],
    discountedTotalPrice: usd('50.00'),
    originalTotalPrice: usd('70.00'),
    variant: null,
  };

  test('has the unit price in each line', () => {
    const item = orderItem(line);
    expect([item.price, item.originalPrice, item.totalPrice].map((price) => price?.value.toNumber())).toEqual(
      [25, 35, 50],
    );
    expect(orderItem({ ...line, quantity: 0 })).toMatchObject({
      price: undefined,
      originalPrice: undefined,
      totalPrice: normalizePrice(usd('50')),
    });
  });

  test('has a shipment for each tracked parcel', () => {
    const successfulFulfillments: OrderFragment['successfulFulfillments'] = [
      {
        trackingCompany: 'Post',
        trackingInfo: [
          { number: '77', url: 'u' },
          { number: null, url: 'u' },
          { number: null, url: null },
        ],
        fulfillmentLineItems: { edges: [] },
      },
    ];
    const ids = (from: Parameters<typeof orderShipments>[0]) => orderShipments(from)?.map(({ id }) => id);
    expect(ids({ shippingAddress: address, successfulFulfillments })).toEqual(['77', 'u', '0-2']);
    expect(ids({ shippingAddress: null, successfulFulfillments })).toEqual([]);
    expect(ids({ shippingAddress: address, successfulFulfillments: null })).toBeUndefined();
  });
});
