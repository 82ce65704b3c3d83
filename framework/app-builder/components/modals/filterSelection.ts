import type { FilterItem } from '@framework/commerce-datasource/records/LegacyProductIndex';
import { isObject } from '@framework/guards/isObject';
import type { Selection } from '@framework/ui-kit/FilterList/selection';

/** A group of this id among the filters holds the ways to sort. */
export const SORT_ITEM_KEY = '__quillet_sort';

/** What was chosen, with the sort apart from the filters. */
export function splitSelection({ [SORT_ITEM_KEY]: sort, ...refinements }: Selection): {
  refinements: Selection;
  sortBy?: string;
} {
  return { refinements, sortBy: sort?.[0] };
}

const isFilterItem = (value: unknown): value is FilterItem =>
  isObject(value) &&
  typeof value.id === 'string' &&
  typeof value.title === 'string' &&
  (value.values === undefined || Array.isArray(value.values));

const isSelection = (value: unknown): value is Selection =>
  isObject(value) && Object.values(value).every(Array.isArray);

export const readSelection = (value: unknown): Selection | undefined =>
  isSelection(value) ? value : undefined;

/** What a listing on the page says of its filters. One that could not be loaded has none. */
export function readFilters(index: unknown) {
  const { refinements, selectedRefinements } = isObject(index) ? index : {};
  return {
    refinements: Array.isArray(refinements) ? refinements.filter(isFilterItem) : [],
    selectedRefinements: readSelection(selectedRefinements),
  };
}
