import { addBrand, isBrandEntry, normalizeBrandName, removeBrand } from './brandNames';

const createBrand = (title: string, url: string | null = null) => ({
  id: title,
  resourceId: null,
  title,
  url,
});

test('brand names are compared without case, accents and punctuation, in any script', () => {
  expect(['Æther & Été', 'atelier-FONTANE', "O'Dell 2"].map(normalizeBrandName)).toEqual([
    'therete',
    'atelierfontane',
    'odell2',
  ]);
  expect(normalizeBrandName('ガーデン 靴')).toBe('ガーデン靴');
});

test.each([
  ['its title', createBrand('Moss & Ember'), 'mossember', true],
  ["its collection's handle", createBrand('Halden', '/collections/halden-goods'), 'Halden Goods', true],
  ['a Japanese handle', createBrand('Hoshi', '/collections/%E3%83%9B%E3%82%B7'), 'ホシ', true],
  ['another brand', createBrand('Halden'), 'haldenwest', false],
  ['the Latin suffix of a Japanese handle', createBrand('ホシ', '/collections/ホシ-mens'), 'mens', false],
  ['an empty name', createBrand('Halden'), '', false],
])('whether a stored favorite with %s matches the brand', (_name, brand, entry, expected) => {
  expect(isBrandEntry(brand, entry)).toBe(expected);
});

test.each([
  [
    'all its formats',
    createBrand('Halden', '/collections/halden-co'),
    ['halden', 'Halden Womens', 'halden-co'],
  ],
  ['a name that ends like a suffix', createBrand('Omen'), ['omen']],
])('removing a brand removes %s, and no other', (_name, brand, entries) => {
  const otherEntries = ['corlawomens', 'haldenwest'];
  expect(removeBrand([...otherEntries, ...entries], brand)).toEqual(otherEntries);
  expect(removeBrand(addBrand(otherEntries, brand), brand)).toEqual(otherEntries);
});

test('a line of the house brand is a separate brand', () => {
  expect(removeBrand(['corlawomens', 'corla'], createBrand('Corla'))).toEqual(['corlawomens']);
});
