import { normalizeImage } from './normalizeImage';
import { normalizeOptions } from './normalizeOptions';
import { normalizeVariant } from './normalizeVariant';

const usd = (amount: string) => ({ amount, currencyCode: 'USD' });
const selected = (name: string, value: string) => ({ name, value });

test('an option value gets its image from the first variant with that value', () => {
  const image = { uri: 'https://cdn.corla.test/red.jpg', alt: null };
  const variants = [
    { selectedOptions: [selected('Color', 'Red')], swatch3x: image },
    {
      selectedOptions: [selected('Color', 'Red')],
      swatch3x: { uri: 'https://cdn.corla.test/other.jpg', alt: null },
    },
    { selectedOptions: [selected('Color', 'Blue')], swatch3x: null },
    { selectedOptions: [selected('Color', 'Green')] },
  ];
  const size = { scale: 3, width: 36, height: 36 };
  const [color] = normalizeOptions([{ name: 'Color', values: ['Red', 'Blue', 'Green', 'Grey'] }], variants);
  expect(color).toMatchObject({ id: 'Color', label: 'Color' });
  expect(color?.values.map(({ label, swatch }) => [label, swatch])).toEqual([
    ['Red', { uri: image.uri, ...size }],
    // The "Blue" variant exists, but has no image.
    ['Blue', size],
    ['Green', undefined],
    ['Grey', undefined],
  ]);
});

test('a variant has only those option values that its product lists', () => {
  const variant = normalizeVariant(
    {
      id: 'v',
      title: '9 / Red',
      priceV2: usd('80.0'),
      compareAtPriceV2: usd('80.00'),
      image: null,
      selectedOptions: [selected('Size', '9'), selected('Color', 'Red'), selected('Width', 'E')],
      availableForSale: false,
    },
    normalizeOptions(
      [
        { name: 'Size', values: ['8', '9'] },
        { name: 'Color', values: ['Blue'] },
      ],
      [],
    ),
  );
  expect(variant).toEqual({
    id: 'v',
    title: '9 / Red',
    price: { value: expect.anything(), currencyCode: 'USD' },
    optionValues: { Size: { label: '9', value: '9', isSelected: true } },
    available: false,
  });
});

test('an unknown image size is omitted, and a size of 0 is kept', () => {
  expect(normalizeImage({ originalSrc: 'a', width: 0, height: null })).toEqual({ uri: 'a', width: 0 });
});
