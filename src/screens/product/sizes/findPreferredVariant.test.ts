import { findPreferredVariant } from './findPreferredVariant';

const answers = { topSize: 'M', bottomSize: 'L', shoesSize: 8 };

test.each<[string[], string[], string | undefined, string?]>([
  [['tees'], ['S', 'M', 'L'], 'M'],
  [['Tees'], ['46', '48', '50'], '48'],
  [['tees', 'footwear'], ['8', '9'], undefined],
  [['bottoms'], ['48', '50'], '50'],
  [['footwear'], ['7', '8'], '8'],
  [['footwear', 'eu-sizing'], ['40', '41'], '41'],
  [['footwear'], ['40', '41'], undefined],
  [['footwear', 'wmns'], ['9', '9.5'], '9.5'],
  [['footwear', 'wmns', 'mens'], ['9', '9.5'], undefined],
  [['footwear', 'wmns', 'mens'], ['9', '9.5'], '9.5', 'Runner WMNS'],
  [['footwear', 'cm-sizing'], ['26', '27'], '26'],
  [['accessories'], ['M'], undefined],
])('of a product tagged %j in %j, %s is chosen', (tags, sizes, expected, title = 'Runner') => {
  const variants = sizes.map((size) => ({ id: size, title: size, optionValues: {} }));
  const product = { tags, title, variants } as unknown as Parameters<typeof findPreferredVariant>[0];
  expect(findPreferredVariant(product, answers)?.title).toBe(expected);
});

test('half a size that no table has is found by its name alone', () => {
  const variants = ['12.5', '13'].map((size) => ({ id: size, title: size, optionValues: {} }));
  const product = { tags: ['footwear', 'eu-sizing'], title: 'Runner', variants } as unknown as Parameters<
    typeof findPreferredVariant
  >[0];
  expect(findPreferredVariant(product, { shoesSize: 12.5 })?.id).toBe('12.5');
});
