import type { SelectedRefinements } from '@framework/shop-records/CommerceProductIndex';
import { createSelectedRefinements, toggleRefinement } from './listingSelection';

const refinements = [
  { id: 'brand' },
  { id: 'size', label: 'Size', values: [{ value: 'S', isSelected: true, count: 3 }, { value: 'M' }] },
];

test.each<SelectedRefinements>([{}, { color: ['red'] }, { brand: ['x'] }, { size: [] }, { size: ['XL'] }])(
  'selecting the unknown value %j returns the same list',
  (input) => expect(toggleRefinement(refinements, input, true)).toBe(refinements),
);

test('only the first of the given values is selected, or deselected by default', () => {
  const selected = toggleRefinement(refinements, { size: ['M', 'S'], brand: ['x'] }, true);
  expect(createSelectedRefinements(selected)).toEqual({ size: ['S', 'M'] });
  const none = toggleRefinement(refinements, { size: ['S'] });
  expect(none[1]).toMatchObject({ label: 'Size', values: [{ isSelected: false, count: 3 }, { value: 'M' }] });
  expect(createSelectedRefinements(none)).toEqual({});
});
