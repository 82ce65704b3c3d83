import type { SelectedRefinements } from '@framework/shop-records/CommerceProductIndex';
import type { Refinement, SortOption } from './SearchImplementation';

const replaceAt = <T>(list: readonly T[], index: number, item: T): readonly T[] =>
  list.map((each, position) => (position === index ? item : each));

/**
 * Sets whether the first value of the first refinement in `input` is selected. Returns the same list if it lacks the
 * value.
 */
export function toggleRefinement(
  refinements: readonly Refinement[],
  input: SelectedRefinements,
  isSelected = false,
): readonly Refinement[] {
  const [[id, [value]] = [undefined, []]] = Object.entries(input);
  const index = refinements.findIndex((refinement) => refinement.id === id);
  const refinement = refinements[index];
  const { values = [] } = refinement ?? {};
  const valueIndex = values.findIndex((each) => each.value === value);
  const currentValue = values[valueIndex];
  if (!refinement || !currentValue) return refinements;
  const changed = { ...refinement, values: replaceAt(values, valueIndex, { ...currentValue, isSelected }) };
  return replaceAt(refinements, index, changed);
}

/** Adds the first value of the first refinement in `input` to the selected ones, or removes it. */
export function toggleSelected(
  selected: SelectedRefinements = {},
  input: SelectedRefinements,
  isSelected = false,
): SelectedRefinements {
  const [[id, [value]] = ['', []]] = Object.entries(input);
  if (value === undefined) return selected;
  const { [id]: before = [], ...rest } = selected;
  const values = before.filter((each) => each !== value);
  if (isSelected) values.push(value);
  return values.length ? { ...rest, [id]: values } : rest;
}

/** Returns the selected values of each refinement that has any, in the form that sources accept. */
export const createSelectedRefinements = (refinements: readonly Refinement[] = []): SelectedRefinements =>
  Object.fromEntries(
    refinements.flatMap(({ id, values = [] }) => {
      const selected = values.filter(({ isSelected }) => isSelected).map(({ value }) => value);
      return selected.length > 0 ? [[id, selected]] : [];
    }),
  );

export const setSort = (selectedSort: string, sortingOptions: readonly SortOption[]): SortOption[] =>
  sortingOptions.map((option) => ({ ...option, isSelected: option.id === selectedSort }));

export const findSelectedSort = (sortingOptions: readonly SortOption[] = []): SortOption | undefined =>
  sortingOptions.find(({ isSelected }) => isSelected);
