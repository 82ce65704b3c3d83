import { sampleFilters } from '@framework/ui-kit/FilterList/sampleFilters';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { FilterModal } from './FilterModal';
import { SORT_ITEM_KEY } from './filterSelection';
import { SortByModal } from './SortByModal';

const createControls = () => ({ reject: jest.fn(), resolve: jest.fn() });
const press = (...names: string[]) => {
  for (const name of names) fireEvent.press(screen.getByLabelText(name));
};

const sorts = ['new', 'price'].map((id) => ({ id, title: `by ${id}` }));

test.each([
  [['Color', 'Navy', 'Red', 'APPLY'], { refinements: { color: ['ecru', 'navy', 'red'] } }],
  [['Color', 'Ecru', 'APPLY'], { refinements: { color: [] } }],
  [['Sort', 'by new', 'by price', 'APPLY'], { refinements: { color: ['ecru'] }, sortBy: 'price' }],
  [['Clear All'], {}],
])('pressing %j returns the selected filters', async (names, result) => {
  const controls = createControls();
  const sort = {
    id: SORT_ITEM_KEY,
    title: 'Sort',
    values: sorts.map(({ id, title }) => ({ title, value: id })),
  };
  const selected = { color: ['ecru'] };
  await render(
    <FilterModal {...controls} refinements={[...sampleFilters, sort]} selectedRefinements={selected} />,
  );
  press(...names);
  expect(controls.resolve.mock.calls).toEqual([[result]]);
  expect(selected).toEqual({ color: ['ecru'] });
});

test('a sort option applies at once, or with the apply button if there is one', async () => {
  const controls = createControls();
  await render(<SortByModal {...controls} sortingOptions={sorts} />);
  press('by price');
  expect(controls.resolve.mock.lastCall).toEqual([sorts[1]]);
  await render(<SortByModal {...controls} applyButton sortingOptions={sorts} />);
  press('Sort', 'by price', 'by new');
  expect(controls.resolve).toHaveBeenCalledTimes(1);
  press('Sort');
  expect(controls.resolve.mock.lastCall).toEqual([sorts[0]]);
  press('Cancel');
  expect(controls.reject.mock.calls).toEqual([[]]);
});
