import { addBrand, isBrandEntry, normalizeBrandName, removeBrand } from './brandNames';

const brandOf = (title: string, url: string | null = null) => ({ id: title, resourceId: null, title, url });

test('brand names are compared without case, accents and punctuation, in any script', () => {
  expect(['Æther & Été', 'atelier-FONTANE', "O'Dell 2"].map(normalizeBrandName)).toEqual([
    'therete',
    'atelierfontane',
    'odell2',
  ]);
  expect(normalizeBrandName('ガーデン 靴')).toBe('ガーデン靴');
});

test.each([
  ['its title', brandOf('Moss & Ember'), 'mossember', true],
  ["its collection's handle", brandOf('Halden', '/collections/halden-goods'), 'Halden Goods', true],
  ['a Japanese handle', brandOf('Hoshi', '/collections/%E3%83%9B%E3%82%B7'), 'ホシ', true],
  ['another brand', brandOf('Halden'), 'haldenwest', false],
  ['the Latin suffix of a Japanese handle', brandOf('ホシ', '/collections/ホシ-mens'), 'mens', false],
  ['an empty name', brandOf('Halden'), '', false],
])('whether a stored favorite with %s matches the brand', (_name, brand, entry, expected) => {
  expect(isBrandEntry(brand, entry)).toBe(expected);
});

test.each([
  ['all its formats', brandOf('Halden', '/collections/halden-co'), ['halden', 'Halden Womens', 'halden-co']],
  ['a name that ends like a suffix', brandOf('Omen'), ['omen']],
])('removing a brand removes %s, and no other', (_name, brand, entries) => {
  const others = ['corlawomens', 'haldenwest'];
  expect(removeBrand([...others, ...entries], brand)).toEqual(others);
  expect(removeBrand(addBrand(others, brand), brand)).toEqual(others);
});

test('a house line is a separate brand', () => {
  expect(removeBrand(['corlawomens', 'corla'], brandOf('Corla'))).toEqual(['corlawomens']);
});
