import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import type { CorlaProductIndex, Refinement } from '@/records/shop/CorlaProductIndex';
import { PIPSortFilter } from './PIPSortFilter';
import { SortOptions } from './SortOptions';

const toRefinement = (id: string, label: string, values: Record<string, object>): Refinement => ({
  id,
  label,
  values: Object.entries(values).map(([name, filter]) => ({
    isSelected: false,
    label: name,
    value: JSON.stringify(filter),
  })),
});

const brands = toRefinement('filter.p.vendor', 'Brand', {
  Lorne: { productVendor: 'Lorne' },
  Aldra: { productVendor: 'Aldra' },
});
const availability = toRefinement('filter.v.availability', 'Availability', {
  'In stock': { available: true },
  'Out of stock': { available: false },
});
const [LORNE, ALDRA] = ['{"productVendor":"Lorne"}', '{"productVendor":"Aldra"}'];
const IN_STOCK = '{"available":true}';

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

async function openSheet(refinements: Refinement[], applied: Record<string, string[]>) {
  const applyChoice = jest.fn();
  const productIndex: CorlaProductIndex = {
    id: 'sale',
    products: [],
    refinements,
    sortingOptions: ['Featured', 'A-Z'].map((label) => ({ id: label, label, isSelected: label === 'A-Z' })),
  };
  await render(
    <PIPSortFilter
      productIndex={productIndex}
      refinements={applied}
      reject={() => applyChoice('closed')}
      resolve={() => applyChoice('applied')}
      updateRefinements={applyChoice}
      updateSortBy={applyChoice}
    />,
  );
  /** The calls that the page gets, in turn: the sort order, the filters, and that the sheet has closed. */
  return () => applyChoice.mock.calls.flat();
}

const { id: VENDOR } = brands;
const { id: STOCK } = availability;

test.each<[string, Refinement[], Record<string, string[]>, string[]]>([
  ['nothing was chosen', [brands, availability], {}, []],
  ['a choice is left as it was', [brands, availability], { [VENDOR]: [LORNE, ALDRA], [STOCK]: [] }, []],
  ['what is in stock stays chosen', [brands, availability], { [STOCK]: [IN_STOCK] }, ['Clear Button']],
  [
    'a choice is taken back',
    [brands, availability],
    {},
    ['Hide Sold Out Products', 'Hide Sold Out Products'],
  ],
])('the list stays as it is when %s', async (_name, refinements, applied, presses) => {
  const getTold = await openSheet(refinements, applied);
  presses.forEach(press);
  press('Apply');
  expect(getTold()).toEqual(['applied']);
});

test.each<[string, Refinement[], Record<string, string[]>, string[], Record<string, string[]>]>([
  [
    'sold-out products are hidden',
    [brands, availability],
    {},
    ['Hide Sold Out Products'],
    { [STOCK]: [IN_STOCK] },
  ],
  ['the list knows nothing of stock', [brands], { [VENDOR]: [LORNE] }, [], { [VENDOR]: [LORNE] }],
  [
    'the list cannot say what is in stock',
    [brands, { ...availability, values: [] }],
    { [VENDOR]: [LORNE] },
    ['Hide Sold Out Products'],
    { [VENDOR]: [LORNE] },
  ],
])('the filters of another sort order when %s', async (_name, refinements, applied, presses, expected) => {
  const getTold = await openSheet(refinements, applied);
  presses.forEach(press);
  fireEvent.press(screen.getByRole('radio', { name: 'Featured' }));
  press('Apply');
  expect(getTold()).toEqual(['Featured', expected, 'applied']);
});

test('brands are sorted by name, and a second press removes a choice', async () => {
  const getTold = await openSheet([brands], { [VENDOR]: [LORNE] });
  press('Brand');
  expect(screen.getAllByRole('checkbox').map(({ props }) => props.accessibilityLabel)).toEqual([
    'Aldra',
    'Lorne',
  ]);
  fireEvent.press(screen.getByRole('checkbox', { name: 'Aldra' }));
  fireEvent.press(screen.getByRole('checkbox', { name: 'Lorne', checked: true }));
  press('Brand');
  press('Apply');
  expect(getTold()).toEqual(['A-Z', { [VENDOR]: [ALDRA] }, 'applied']);
});

test.each([
  [
    ['A-Z', 'Featured', 'Z-A'],
    ['100%', '49.1%', '49.1%'],
  ],
  [
    ['Featured', 'A-Z'],
    ['49.1%', '49.1%'],
  ],
])('the sort orders %j leave no gap', async (labels, widths) => {
  const sortingOptions = labels.map((title) => ({ id: title, title }));
  await render(<SortOptions setSortBy={jest.fn()} sortBy="A-Z" sortingOptions={sortingOptions} />);
  const options = screen.getAllByRole('radio');
  expect(options.map(({ props }) => StyleSheet.flatten(props.style).width)).toEqual(widths);
});

test('a selected price is written with its cents, where it has any', async () => {
  await openSheet([brands], { 'filter.v.price': ['{"price":{"min":25.00,"max":480.50}}'] });
  screen.getByText('Price: $25 - $480.50');
});

test('a bound of the price is changed without the other', async () => {
  const price = toRefinement('filter.v.price', 'Price', { Price: { price: { min: 12, max: 610 } } });
  const getTold = await openSheet([price], { [price.id]: ['{"price":{"max":100.00}}'] });
  press('Price');
  fireEvent.changeText(screen.getByLabelText('From'), '50');
  press('Apply');
  expect(getTold()).toEqual(['A-Z', { [price.id]: ['{"price":{"min":50.00,"max":100.00}}'] }, 'applied']);
});

test('a sheet that is closed without "Apply" changes nothing', async () => {
  const getTold = await openSheet([brands, availability], {});
  press('Hide Sold Out Products');
  press('Close Button');
  expect(getTold()).toEqual(['closed']);
});
