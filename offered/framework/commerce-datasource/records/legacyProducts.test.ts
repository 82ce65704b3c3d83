import { toLegacyImage } from './toLegacyImage';
import { toLegacyOptions } from './toLegacyOptions';
import { toLegacyProduct } from './toLegacyProduct';

const usd = (amount: string) => ({ amount, currencyCode: 'USD' });

test('an option value gets its availability and image from the first variant that has them', () => {
  const variant = (
    value: string,
    availableForSale: boolean,
    swatch3x?: { uri: string; alt: null } | null,
  ) => ({
    selectedOptions: [{ name: 'Color', value }],
    availableForSale,
    ...(swatch3x !== undefined && { swatch3x }),
  });
  const values = ['Red', 'Blue', 'Green', 'None'];
  const variants = [
    variant('Red', false, { uri: 'red', alt: null }),
    variant('Red', true, { uri: 'other', alt: null }),
    variant('Blue', true, null),
    variant('Green', true),
  ];
  const size = { scale: 3, width: 36, height: 36 };
  expect(toLegacyOptions([{ name: 'Color', values }], variants)).toEqual([
    {
      id: 'Color',
      name: 'Color',
      values: [
        { name: 'Red', value: 'Red', available: false, swatch: { uri: 'red', ...size } },
        { name: 'Blue', value: 'Blue', available: true, swatch: size },
        { name: 'Green', value: 'Green', available: true },
        { name: 'None', value: 'None' },
      ],
    },
  ]);
});

test.each([
  { sizes: ['60 sold', '90', '120'], expected: 90 },
  { sizes: ['68', '45'], expected: 45 },
  { sizes: ['60 sold', '50 sold'], expected: 50 },
])('a product with the sizes $sizes has the price of the cheapest available one', ({ expected, sizes }) => {
  const edges = sizes.map((size) => ({
    node: {
      availableForSale: !size.endsWith('sold'),
      priceV2: usd(String(Number.parseInt(size, 10))),
      selectedOptions: [],
    },
  }));
  const node = { images: { edges: [] }, options: [], variants: { edges } };
  expect(toLegacyProduct(node as never).price?.value.toNumber()).toBe(expected);
});

test('an image of unknown size does not get a size of 0', () => {
  expect(toLegacyImage({ originalSrc: 'a', width: 0, height: null })).toEqual({ uri: 'a' });
});
