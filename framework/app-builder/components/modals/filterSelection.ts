import { isEqual } from '@framework/app-builder/dql/pipes/isEqual';
import { isObject } from '@framework/guards/isObject';
import type { FilterItem } from '@framework/shop-records/legacy/LegacyProductIndex';
import type { Selection } from '@framework/ui-kit/FilterList/selection';

const isFilterItem = (value: unknown): value is FilterItem =>
  isObject(value) &&
  typeof value.id === 'string' &&
  typeof value.title === 'string' &&
  (value.values === undefined || Array.isArray(value.values));

const isSelection = (value: unknown): value is Selection =>
  isObject(value) && Object.values(value).every(Array.isArray);

export const readSelection = (value: unknown): Selection | undefined =>
  isSelection(value) ? value : undefined;

const listValues = (selection: Selection = {}) =>
  Object.entries(selection)
    .flatMap(([id, values]) => values.map((value) => JSON.stringify([id, value])))
    .sort();

/** Returns whether the same values are selected, in any order. */
export const isSameSelection = (first?: Selection, second?: Selection): boolean =>
  isEqual(listValues(first), listValues(second));

/** Reads the filters from the data that a listing publishes. A listing that failed to load has no filters. */
export function readFilters(productIndex: unknown) {
  const { refinements, selectedRefinements } = isObject(productIndex) ? productIndex : {};
  return {
    refinements: Array.isArray(refinements) ? refinements.filter(isFilterItem) : [],
    selectedRefinements: readSelection(selectedRefinements),
  };
}
