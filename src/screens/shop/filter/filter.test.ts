import { getFilterBubbles } from './getFilterBubbles';
import { createPriceFilter, parsePriceBounds, removeCurrencySign } from './priceBounds';

const formatAmount = (amount: number) => `$${amount}`;

test.each<[key: string, values: string[], labels: string[]]>([
  ['filter.p.vendor', ['{"productVendor":"Aldra"}', 'Moss & Ember'], ['Aldra', 'Moss & Ember']],
  ['filter.v.option.size', ['{"variantOption":{"name":"size","value":"9.5"}}'], ['9.5']],
  ['filter.v.price', ['{"price":{"min":25.00,"max":480.50}}'], ['Price: $25 - $480.5']],
  ['filter.v.price', ['{"price":{"min":25.00}}'], ['From $25']],
  ['filter.v.price', ['{"price":{"max":500.00}}'], ['To $500']],
  ['size', ['9', '{"broken'], ['9', '{"broken']],
  ['filter.p.m.new', ['{"isNew":true}', '{"isNew":false}'], ['In stock', 'Out of stock']],
  ['filter.p.m.none', ['{"none":{}}', '{}'], []],
  // Stock has a switch in the sheet, and collections can't be filtered there.
  ['filter.v.availability', ['{"available":true}'], []],
  ['stock_status', ['In Stock'], []],
  ['stock_status', ['Out Of Stock'], ['Out of stock']],
  ['collections', ['sale'], []],
])('the selected values of %s have readable labels: %j', (key, values, labels) => {
  const bubbles = getFilterBubbles({ [key]: values }, formatAmount);
  expect(bubbles.map(({ label }) => label)).toEqual(labels);
});

test.each([
  ['25', '480.50', '{"price":{"min":25.00,"max":480.50}}'],
  // The storefront would reject the whole query for such an amount.
  ['25.5.0', '500.00', '{"price":{"max":500.00}}'],
  ['-5', '500.00', '{"price":{"max":500.00}}'],
  // An empty field doesn't mean a maximum price of zero.
  ['0.00', '', '{"price":{"min":0.00}}'],
  // Commas are decimal separators in Europe, and thousands separators elsewhere.
  ['12,50', '1.234,5', '{"price":{"min":12.50,"max":1234.50}}'],
  ['1,000', '1,234.50', '{"price":{"min":1000.00,"max":1234.50}}'],
  ['1.500', '1.234.500', '{"price":{"min":1500.00,"max":1234500.00}}'],
  ['', 'cheap', undefined],
])('converts entered prices from "%s" to "%s" to the storefront’s filter', (min, max, expected) => {
  expect(createPriceFilter({ min, max })).toBe(expected);
});

test.each(['$25.50', 'CA$25.50', '25.50 $', '€ 25.50', 'Fr. 25.50', '25.50 kr.', '25.50円'])(
  'an amount typed as "%s" loses its currency sign',
  (typed) => expect(removeCurrencySign(typed)).toBe('25.50'),
);

test('the price fields start with the price range of the whole list', () => {
  const filter = '{"price":{"min":0,"max":480.5}}';
  expect(parsePriceBounds(filter, 'USD')).toEqual({ min: '0.00', max: '480.50' });
  expect(parsePriceBounds('{"price":{"min":0,"max":24500}}', 'JPY')).toEqual({ min: '0', max: '24500' });
  expect(parsePriceBounds('{"price":{"min":12.5,"max":90}}', 'KWD')).toEqual({ min: '12.50', max: '90.00' });
  expect(parsePriceBounds('{"price":{"max":100.00}}', 'USD')).toEqual({ min: '', max: '100.00' });
  expect(parsePriceBounds('{"productVendor":"Aldra"}', 'USD')).toBeUndefined();
});
