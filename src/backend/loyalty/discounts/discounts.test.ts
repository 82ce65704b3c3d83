import Big from 'big.js';
import { checkCustomerDiscountStatus, checkProductDiscountStatus } from './discountStatus';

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
  ['the best discount of tier and program', product(list), '80'],
  ['no discount for another tier', product([percent('silver', 50)]), undefined],
  ['the last of two discounts for one tier', product([percent('gold', 40), percent('gold', 25)]), '75'],
  [
    'a discount with a fraction of a percent',
    product([percent('gold', 12.5)], { price: usd('80.00') }),
    '70',
  ],
  ['a discount of at most the whole price', product([percent('gold', 120)]), '0'],
  ['no surcharge for a negative discount', product([percent('gold', -10)]), undefined],
  ['no discount on products that are on sale', product(list, { originalPrice: usd('120') }), undefined],
  ['a discount despite an original price of 0', product(list, { originalPrice: usd('0') }), '80'],
  ['no discount from a list with a malformed entry', product([...list, { handle: 'gold' }]), undefined],
  ['no discount without a price', product(list, { price: undefined }), undefined],
])('a member gets %s', (_case, discountedProduct, paid) => {
  const input = {
    customerTiers: ['gold', null],
    customerSpecialPrograms: ['crew'],
    product: discountedProduct,
  };
  expect(checkProductDiscountStatus(input).discountedPrice?.value.toString()).toBe(paid);
});

test('products can be excluded from discounts, and guests get none', () => {
  const discountable = product(list);
  const metafields = { ...discountable.metafields, product_discount_disabled: 'true' };
  const excluded = { customerTiers: ['gold'], product: { ...discountable, metafields } };
  expect(checkProductDiscountStatus(excluded)).toEqual({ isEnabled: false });
  expect(checkProductDiscountStatus({ product: discountable })).toEqual({ isEnabled: false });
});
