import Big from 'big.js';
import { getPrice, roundDiscountPoints } from './money';

test.each([
  ['12.5', 'USD', false, '$12.50'],
  ['12.5', 'USD', true, '$13'],
  ['-12.5', 'USD', true, '-$13'],
  ['1234', 'JPY', false, '¥1,234'],
  ['0', 'USD', false, undefined],
])('%s %s, rounded: %s, is shown as %s', (amount, currencyCode, isRounded, expected) => {
  expect(getPrice({ value: new Big(amount), currencyCode }, isRounded)).toBe(expected);
});

test('an amount without a currency has at most two fraction digits', () => {
  expect([1234.567, 5].map(roundDiscountPoints)).toEqual(['1,234.57', '5']);
});
