import { formatCurrency } from './formatCurrency';

test.each([
  [19.9, '$19.90'],
  [' 1234.5 each', '$1,234.50'],
  ['abc', '$0.00'],
  [undefined, '$0.00'],
])('%p is formatted as %s', (amount, text) => {
  expect(formatCurrency(amount)).toBe(text);
});
