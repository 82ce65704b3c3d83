import { normalizePrice } from '@framework/storefront-api/prices';
import type { AddressFragment, OrderFragment, OrderItemFragment } from '../operations/responses.generated';
import { customerAddress } from './customerAddress';
import { orderItem } from './orderItem';
import { orderShipments } from './orderShipments';

const usd = (amount: string) => ({ amount, currencyCode: 'USD' });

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
