import Big from 'big.js';
import { checkCustomerDiscountStatus } from './checkCustomerDiscountStatus';
import { checkProductDiscountStatus } from './checkProductDiscountStatus';

const customer = {
  customerMetafields: [],
  remoteConfig: { discounts_enabled: true },
  specialFeatures: { DISCOUNT: { scope: 'WRITE' } },
};
const optOut = (value: string) => ({ customerMetafields: [{ key: 'customer_discount_disabled', value }] });

test.each<[object, boolean]>([
  [{}, true],
  [{ customerMetafields: undefined }, false],
  [{ remoteConfig: { discounts_enabled: false } }, false],
  [{ remoteConfig: undefined }, false],
  [{ specialFeatures: { DISCOUNT: { scope: 'READ' } } }, false],
  [{ specialFeatures: {} }, false],
  [optOut('true'), false],
  [optOut('false'), true],
  [optOut('yes'), true],
])('a customer with %j gets discounts: %s', (change, isEnabled) => {
  expect(checkCustomerDiscountStatus({ ...customer, ...change })).toEqual({ isEnabled });
});

const usd = (value: string) => ({ value: new Big(value), currencyCode: 'USD' });
const percent = (handle: string, value: number) => ({
  handle,
  message: 'Yours',
  value: { percentage: { value } },
});
const product = (discounts: unknown, change: object = {}) => ({
  price: usd('100.00'),
  metafields: { product_discounts: JSON.stringify(discounts) },
  ...change,
});
const list = [percent('gold', 15), percent('crew', 20)];

test.each<[string, ReturnType<typeof product>, string | undefined]>([
  ['the best of tier and program', product(list), '80'],
  ['nothing for others', product([percent('silver', 50)]), undefined],
  ['the last of two for one tier', product([percent('gold', 40), percent('gold', 25)]), '75'],
  ['a part of a percent', product([percent('gold', 12.5)], { price: usd('80.00') }), '70'],
  ['never more than the price', product([percent('gold', 120)]), '0'],
  ['no surcharge', product([percent('gold', -10)]), undefined],
  ['nothing on sale goods', product(list, { originalPrice: usd('120') }), undefined],
  ['an original price of 0 is none', product(list, { originalPrice: usd('0') }), '80'],
  ['nothing from a list with a malformed entry', product([...list, { handle: 'gold' }]), undefined],
  ['nothing without a price', product(list, { price: undefined }), undefined],
])('a member pays: %s', (_case, given, paid) => {
  const input = { customerTiers: ['gold', null], customerSpecialPrograms: ['crew'], product: given };
  expect(checkProductDiscountStatus(input).discountedPrice?.value.toString()).toBe(paid);
});

test('products can be excluded from discounts, and guests get none', () => {
  const kept = product(list);
  const metafields = { ...kept.metafields, product_discount_disabled: 'true' };
  const keptOut = { customerTiers: ['gold'], product: { ...kept, metafields } };
  expect(checkProductDiscountStatus(keptOut)).toEqual({ isEnabled: false });
  expect(checkProductDiscountStatus({ product: kept })).toEqual({ isEnabled: false });
});
