import { findPreferredVariant } from './findPreferredVariant';

type Product = Parameters<typeof findPreferredVariant>[0];

const createProduct = (tags: string[], sizes: string[], title: string, name = 'Size'): Product => ({
  options: [{ id: name, label: name, values: sizes.map((value) => ({ label: value, value })) }],
  tags,
  title,
  variants: sizes.map((value) => ({
    id: value,
    title: `${value} / Linen`,
    optionValues: { [name]: { label: value, value } },
  })),
});

const quizAnswers = { topSize: 'M', bottomSize: 'L', shoesSize: 8 };

test.each<[string[], string[], string | undefined, string?]>([
  [['tees'], ['S', 'M', 'L'], 'M'],
  [['Tees'], ['46', '48', '50'], '48'],
  [['tees', 'footwear'], ['8', '9'], undefined],
  [['bottoms'], ['48', '50'], '50'],
  [['footwear'], ['7', '8'], '8'],
  // The same number is a different size in UK sizing.
  [['footwear', 'uk-sizing'], ['7.5', '8'], '7.5'],
  [['footwear', 'uk-sizing'], ['8', '8.5'], undefined],
  [['footwear', 'eu-sizing'], ['40', '41'], '41'],
  [['footwear', 'cm-sizing'], ['26', '27'], '26'],
  [['footwear', 'us-sizing'], ['8', '9'], '8'],
  // The app doesn't support this sizing system.
  [['footwear', 'mm-sizing'], ['8', '260'], undefined],
  [['footwear', 'wmns'], ['8', '9.5'], '9.5'],
  [['footwear', 'wmns'], ['7.5', '8'], undefined],
  [['footwear', 'wmns', 'uk-sizing'], ['7.5', '9.5'], '7.5'],
  [['footwear', 'wmns', 'mens'], ['8', '9.5'], '8'],
  [['footwear', 'wmns', 'mens'], ['8', '9.5'], '9.5', 'Runner WMNS'],
  [['footwear', 'kids'], ['8', '9'], undefined],
  [['tees', 'baby'], ['S', 'M'], undefined],
  [['accessories'], ['M'], undefined],
])('for a product tagged %j in %j, %s is selected', (tags, sizes, expected, title = 'Runner') => {
  expect(findPreferredVariant(createProduct(tags, sizes, title), quizAnswers)?.id).toBe(expected);
});

test('a half size that is missing from the tables is only found in US sizing', () => {
  const find = (...tags: string[]) =>
    findPreferredVariant(createProduct(['footwear', ...tags], ['12.5'], 'Runner'), { shoesSize: 12.5 })?.id;
  expect([find(), find('eu-sizing')]).toEqual(['12.5', undefined]);
});

test('a size option with a Japanese name is found, and a sold-out size is not selected', () => {
  const product = createProduct(['tees'], ['M'], 'Tee', 'サイズ');
  expect(findPreferredVariant(product, quizAnswers)?.id).toBe('M');
  const variants = product.variants?.map((variant) => ({ ...variant, available: false }));
  expect(findPreferredVariant({ ...product, variants }, quizAnswers)).toBeUndefined();
});

test('a product with lengths starts without a selected size, even if only one size is left', () => {
  const { options, ...jeans } = createProduct(['bottoms'], ['L'], 'Jeans');
  const values = ['30', '32'].map((value) => ({ label: value, value, isSelectable: true }));
  const length = { id: 'Length', label: 'Length', values };
  expect(findPreferredVariant({ ...jeans, options }, quizAnswers)?.id).toBe('L');
  expect(findPreferredVariant({ ...jeans, options: [...options, length] }, quizAnswers)).toBeUndefined();
});
