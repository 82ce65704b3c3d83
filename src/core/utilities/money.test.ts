import Big from 'big.js';
import { formatPrice, makeCurrency, roundDiscountPoints, voskMoneyToCurrencyValue } from './money';

test('zero is a valid amount, a missing one is not', () => {
  const toText = (money: ReturnType<typeof makeCurrency>) => money && `${money.value} ${money.currencyCode}`;
  expect(toText(makeCurrency(0))).toBe('0 USD');
  for (const amount of [undefined, null, '', 'unknown']) expect(makeCurrency(amount, 'EUR')).toBeUndefined();
  expect(toText(voskMoneyToCurrencyValue({ currencyCode: 'JPY' }))).toBe('0 JPY');
});

test.each([
  ['12.5', 'USD', '$12.50'],
  ['-12.5', 'USD', '-$12.50'],
  ['1234', 'JPY', '¥1,234'],
  ['0', 'USD', undefined],
])('%s %s is shown as %s', (amount, currencyCode, expected) => {
  expect(formatPrice({ value: new Big(amount), currencyCode })).toBe(expected);
});

test('an amount without a currency has at most two fraction digits', () => {
  expect([1234.567, 5].map(roundDiscountPoints)).toEqual(['1,234.57', '5']);
});
