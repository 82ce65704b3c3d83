import Big from 'big.js';
import { optionValuesLegacyToOptionValues } from '@/commerce/products/legacy/optionValues';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import { getLineOptions, getLinePrices } from './describeLine';

const usd = (value: number) => ({ currencyCode: 'USD', value: new Big(value) });
const cad = (value: number) => ({ currencyCode: 'CAD', value: new Big(value) });
const createVariant = (price: ReturnType<typeof usd>, originalPrice?: typeof price) =>
  ({ id: 'M', optionValues: {}, price, originalPrice }) as CorlaCartItem['variant'];

test.each<[string, Parameters<typeof getLinePrices>[0], number, number | undefined, number | undefined]>([
  [
    'without a discount',
    { quantity: 2, totalPrice: usd(200), variant: createVariant(usd(100)) },
    2,
    200,
    undefined,
  ],
  [
    'of a product on sale',
    { quantity: 2, totalPrice: usd(200), variant: createVariant(usd(100), usd(150)) },
    2,
    200,
    300,
  ],
  [
    'with a discount in the bag',
    { quantity: 2, totalPrice: usd(160), variant: createVariant(usd(100), usd(150)) },
    2,
    160,
    200,
  ],
  [
    'whose quantity is being increased',
    { quantity: 2, totalPrice: usd(160), variant: createVariant(usd(100)) },
    3,
    240,
    300,
  ],
  [
    'with a total in another currency',
    { quantity: 1, totalPrice: cad(50), variant: createVariant(usd(100)) },
    1,
    100,
    undefined,
  ],
  [
    'with a quantity of zero',
    { quantity: 0, totalPrice: usd(0), variant: createVariant(usd(100)) },
    1,
    100,
    undefined,
  ],
  ['without a variant', { quantity: 1, totalPrice: usd(100) }, 1, undefined, undefined],
])('the price of a line %s', (_name, line, quantity, price, originalPrice) => {
  const prices = getLinePrices(line, quantity);
  expect([prices.price, prices.originalPrice].map((amount) => amount?.value.toNumber())).toEqual([
    price,
    originalPrice,
  ]);
});

test.each<[string, string, [string, string][], string[]]>([
  ['M', 'Size', [['M', 'M']], ['Size: M']],
  // The label of a size may differ from its value.
  ['M', 'Size', [['M', 'Medium']], ['Size: Medium']],
  ['M', 'Size', [], ['Size: M']],
  ['50', 'Value', [['50', '$50']], ['Value: $50']],
  ['Default Title', 'Title', [['Default Title', 'Default Title']], []],
])(
  'the value %s of the option "%s" with the labels %j is shown as %j',
  (selectedValue, label, labels, expected) => {
    const values = labels.map(([value, valueLabel]) => ({ value, label: valueLabel }));
    const product = { options: [{ id: label, label, values }] } as unknown as CorlaCartItem['product'];
    const variant = {
      id: 'v',
      optionValues: { [selectedValue]: { label, value: selectedValue } },
    } as CorlaCartItem['variant'];
    expect(getLineOptions({ product, variant })).toEqual(expected);
  },
);

test.each(['32', '30'])('jeans of size 32 and length %s show both options, size first', (length) => {
  const selected = [
    { name: 'Size', value: '32' },
    { name: 'Length', value: length },
  ];
  const product = {
    options: selected.map(({ name, value }) => ({
      id: name,
      label: name,
      values: [{ value, label: value }],
    })),
  } as CorlaCartItem['product'];
  const variant = { id: 'v', optionValues: optionValuesLegacyToOptionValues(selected) };
  expect(getLineOptions({ product, variant })).toEqual(['Size: 32', `Length: ${length}`]);
});
