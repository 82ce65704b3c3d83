import { fireEvent, render, screen } from '@testing-library/react-native';
import { FilterModal } from './FilterModal';
import { SortByModal } from './SortByModal';
import { sampleFilters } from './sampleFilters';

const createControls = () => ({ reject: jest.fn(), resolve: jest.fn() });
const press = (...names: string[]) => {
  for (const name of names) fireEvent.press(screen.getByLabelText(name));
};

const sorts = ['new', 'price'].map((id) => ({ id, title: `by ${id}` }));

test.each([
  [['Color', 'Navy', 'Red', 'APPLY'], { refinements: { color: ['ecru', 'navy', 'red'] } }],
  [['Color', 'Ecru', 'APPLY'], { refinements: { color: [] } }],
  [['Clear All'], {}],
])('pressing %j returns the selected filters', async (names, result) => {
  const controls = createControls();
  const selected = { color: ['ecru'] };
  await render(<FilterModal {...controls} refinements={sampleFilters} selectedRefinements={selected} />);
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
