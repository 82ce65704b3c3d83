import Big from 'big.js';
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

test.each<[string, [name: string, value: string][], string[]]>([
  ['a size', [['サイズ', 'M']], ['Size: M']],
  ['a gift card', [['Value', '$50']], ['Value: $50']],
  [
    'jeans whose size is the same as their length',
    [
      ['Size', '32'],
      ['Length', '32'],
    ],
    ['Size: 32', 'Length: 32'],
  ],
  ['a product without options', [['Title', 'Default Title']], []],
])('the options of %s', (_name, options, expected) => {
  const optionValues = Object.fromEntries(options.map(([name, value]) => [name, { label: value, value }]));
  expect(getLineOptions({ variant: { id: 'v', optionValues } })).toEqual(expected);
});
