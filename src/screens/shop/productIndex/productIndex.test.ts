import type { CorlaProductIndex, Refinement } from '@/records/shop/CorlaProductIndex';
import { appendInStockSearchFilter } from '@/screens/shop/PIPSearch/stockFilters';
import { joinSections, toSectionItems } from './sections/joinSections';
import { getRefinementsFromQuery } from './useRouteFilters';

const brands: Refinement = {
  id: 'filter.p.vendor',
  label: 'Brand',
  values: ['Aldra', 'Moss & Ember'].map((label) => ({
    isSelected: false,
    label,
    value: JSON.stringify({ productVendor: label }),
  })),
};

test.each([
  [
    'Aldra,Moss & Ember',
    { 'filter.p.vendor': ['{"productVendor":"Aldra"}', '{"productVendor":"Moss & Ember"}'] },
  ],
  ['Aldra, Moss & Ember', { 'filter.p.vendor': ['{"productVendor":"Aldra"}'] }],
  ['aldra', {}],
  ['', {}],
])('a link with the brands "%s" selects those that the list offers', (labels, expected) => {
  expect(getRefinementsFromQuery({ 'filter.p.vendor': labels, 'filter.p.other': 'Aldra' }, [brands])).toEqual(
    expected,
  );
});

test.each([
  [undefined, { stock_status: ['In Stock'] }],
  [{}, {}],
  [{ a: ['b'] }, { a: ['b'], stock_status: ['In Stock'] }],
  [{ stock_status: [] }, { stock_status: [] }],
])(
  'a search with the filters %j is limited to products in stock, unless they say otherwise',
  (selected, search) => {
    expect(appendInStockSearchFilter(selected)).toEqual(search);
  },
);

test('a collection that spans several pages becomes one section without duplicate products', () => {
  const toIndex = (id: string, ...products: string[]) =>
    ({ id, products: products.map((name) => ({ id: name })) }) as CorlaProductIndex;
  const sections = joinSections([toIndex('a', '1', '2'), toIndex('b', '1'), toIndex('a', '2', '3')]);
  expect(toSectionItems(sections, 2).map(({ key }) => key)).toEqual([
    'header-a',
    'a 1',
    'a 3',
    'divider-a',
    'header-b',
    'b 1',
    'divider-b',
  ]);
  expect(sections[0]?.products.map(({ id }) => id)).toEqual(['1', '2', '3']);
});
