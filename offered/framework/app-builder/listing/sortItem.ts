import type { Selection } from '@offered/framework/ui-kit/FilterList/selection';

/** The id of the filter group that contains the sort options if both are in one list. */
export const SORT_ITEM_KEY = '__quillet_sort';

/** Separates the selected sort option from the selected filters. */
export function splitSelection({ [SORT_ITEM_KEY]: sort, ...refinements }: Selection): {
  refinements: Selection;
  sortBy?: string;
} {
  return { refinements, sortBy: sort?.[0] };
}
