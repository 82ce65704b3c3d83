import { getFirstTab } from './getFirstTab';

const titles = ['Sale', 'Women', "Men's", 'The new ones', 'Kids & Baby'];

test.each([
  [[], 'Sale'],
  [['menswear'], "Men's"],
  [['Womenswear'], 'Women'],
  [['kidswear'], 'Kids & Baby'],
  [['kidswear', 'menswear'], "Men's"],
  [['menswear', 'womenswear'], 'The new ones'],
  [['something else'], 'Sale'],
])('who wears %j begins with "%s"', (clothingLines, title) => {
  const categories = titles.map((title) => ({ title }));
  expect(titles[getFirstTab(categories, clothingLines)]).toBe(title);
});

test('a shop without such a tab begins with its first', () => {
  expect(getFirstTab([{ title: 'Women' }, { title: 'Home' }], ['menswear'])).toBe(0);
});
