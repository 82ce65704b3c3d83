import { getInitialTabIndex } from './getInitialTabIndex';

const titles = ['Sale', 'Women', "Men's", 'The new ones', 'Kids & Baby'];

test.each([
  [[], 'Sale'],
  [['menswear'], "Men's"],
  [['Womenswear'], 'Women'],
  [['kidswear'], 'Kids & Baby'],
  [['kidswear', 'menswear'], "Men's"],
  [['menswear', 'womenswear'], 'The new ones'],
  [['something else'], 'Sale'],
])('for the clothing lines %j the shop opens with "%s"', (clothingLines, title) => {
  const categories = titles.map((title) => ({ title }));
  expect(titles[getInitialTabIndex(categories, clothingLines)]).toBe(title);
});

test('a shop without a tab for the clothing line opens with the first one', () => {
  expect(getInitialTabIndex([{ title: 'Women' }, { title: 'Home' }], ['menswear'])).toBe(0);
});
