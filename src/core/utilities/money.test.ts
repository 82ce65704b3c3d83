import Big from 'big.js';
import { formatVoskPrice, getPrice, roundDiscountPoints } from './money';

test.each([
  ['12.5', 'USD', false, '$12.50'],
  ['12.5', 'USD', true, '$13'],
  ['-12.5', 'USD', true, '-$13'],
  ['1234', 'JPY', false, '¥1,234'],
  ['0', 'USD', false, undefined],
])('%s %s, rounded: %s, is shown as %s', (amount, currencyCode, isRounded, expected) => {
  expect(getPrice({ value: new Big(amount), currencyCode }, isRounded)).toBe(expected);
});

test('an amount of the back-end with one fraction digit gets a zero', () => {
  const amounts = ['12.5', '12', '12.345', ''].map((amount) => formatVoskPrice({ amount }).amount);
  expect(amounts).toEqual(['12.50', '12', '12.345', '']);
  expect(formatVoskPrice(undefined)).toBeUndefined();
});

test('points keep at most two fraction digits', () => {
  expect([1234.567, 5].map(roundDiscountPoints)).toEqual(['1,234.57', '5']);
});
