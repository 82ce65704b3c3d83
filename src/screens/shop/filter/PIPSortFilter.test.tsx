import { connectApp } from '@services/testing/connectApp';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Provider } from 'react-redux';
import { QueryProvider } from '@/core/query/QueryProvider';
import type { CorlaProductIndex, Refinement } from '@/records/shop/CorlaProductIndex';
import { store } from '@/state/store';
import { PIPSortFilter } from './PIPSortFilter';
import { SortOptions } from './SortOptions';

connectApp();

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
const SOLD_OUT = '{"available":false}';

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
    <Provider store={store}>
      <QueryProvider>
        <PIPSortFilter
          productIndex={productIndex}
          refinements={applied}
          reject={() => applyChoice('closed')}
          resolve={() => applyChoice('applied')}
          updateRefinements={applyChoice}
          updateSortBy={applyChoice}
        />
      </QueryProvider>
    </Provider>,
  );
  /** The page's callbacks in order: sort order, filters, sheet closed. */
  return () => applyChoice.mock.calls.flat();
}

const { id: VENDOR } = brands;
const { id: STOCK } = availability;

test.each<[string, Refinement[], Record<string, string[]>, string[]]>([
  ['nothing was selected', [brands, availability], {}, []],
  ['the selection is unchanged', [brands, availability], { [VENDOR]: [LORNE, ALDRA], [STOCK]: [] }, []],
  ['the stock filter stays selected', [brands, availability], { [STOCK]: [IN_STOCK] }, ['Clear Button']],
  ['a selection is undone', [brands, availability], {}, ['Hide Sold Out Products', 'Hide Sold Out Products']],
])('the list stays unchanged when %s', async (_name, refinements, applied, presses) => {
  const getCalls = await openSheet(refinements, applied);
  presses.forEach(press);
  press('Apply');
  expect(getCalls()).toEqual(['applied']);
});

test.each<[string, Refinement[], Record<string, string[]>, string[], Record<string, string[]>]>([
  [
    'sold-out products are hidden',
    [brands, availability],
    {},
    ['Hide Sold Out Products'],
    { [STOCK]: [IN_STOCK] },
  ],
  ['the list has no stock filter', [brands], { [VENDOR]: [LORNE] }, [], { [VENDOR]: [LORNE] }],
  ['a link listed sold-out products', [brands, availability], { [STOCK]: [SOLD_OUT] }, [], { [STOCK]: [] }],
])(
  'another sort order is applied together with the right filters when %s',
  async (_name, refinements, applied, presses, expected) => {
    const getCalls = await openSheet(refinements, applied);
    presses.forEach(press);
    fireEvent.press(screen.getByRole('radio', { name: 'Featured' }));
    press('Apply');
    expect(getCalls()).toEqual(['Featured', expected, 'applied']);
  },
);

test('brands are sorted by name, and a second press deselects a value', async () => {
  const getCalls = await openSheet([brands], { [VENDOR]: [LORNE] });
  press('Brand');
  expect(screen.getAllByRole('checkbox').map(({ props }) => props.accessibilityLabel)).toEqual([
    'Aldra',
    'Lorne',
  ]);
  fireEvent.press(screen.getByRole('checkbox', { name: 'Aldra' }));
  fireEvent.press(screen.getByRole('checkbox', { name: 'Lorne', checked: true }));
  press('Brand');
  press('Apply');
  expect(getCalls()).toEqual(['A-Z', { [VENDOR]: [ALDRA] }, 'applied']);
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
  const sortingOptions = labels.map((label) => ({ id: label, isSelected: false, label }));
  await render(<SortOptions setSortBy={jest.fn()} sortBy="A-Z" sortingOptions={sortingOptions} />);
  const options = screen.getAllByRole('radio');
  expect(options.map(({ props }) => StyleSheet.flatten(props.style).width)).toEqual(widths);
});

test('a selected price is shown with cents if it has any', async () => {
  await openSheet([brands], { 'filter.v.price': ['{"price":{"min":25.00,"max":480.50}}'] });
  screen.getByText('Price: $25 - $480.50');
});

test('one end of the price range can be changed without the other', async () => {
  const price = toRefinement('filter.v.price', 'Price', { Price: { price: { min: 12, max: 610 } } });
  const getCalls = await openSheet([price], { [price.id]: ['{"price":{"max":100.00}}'] });
  press('Price');
  fireEvent.changeText(screen.getByLabelText('From'), '50');
  press('Apply');
  expect(getCalls()).toEqual(['A-Z', { [price.id]: ['{"price":{"min":50.00,"max":100.00}}'] }, 'applied']);
});

test('closing the sheet without "Apply" changes nothing', async () => {
  const getCalls = await openSheet([brands, availability], {});
  press('Hide Sold Out Products');
  press('Close Button');
  expect(getCalls()).toEqual(['closed']);
});
