import type { FilterItem } from '@framework/commerce-datasource/records/LegacyProductIndex';
import type { Selection } from '@framework/ui-kit/FilterList/selection';
import { SORT_ITEM_KEY } from '../modals/filterSelection';
import type { ProductIndexRecord } from './ProductIndexRecord';

/** The filters of a listing, with the sort options as their first group. */
export const mergeRefinementsAndSort = ({
  refinements = [],
  sortingOptions = [],
}: ProductIndexRecord): FilterItem[] => [
  {
    id: SORT_ITEM_KEY,
    title: 'Sort By',
    values: sortingOptions.map(({ id, title }) => ({ title, value: id })),
  },
  ...refinements,
];

export const mergeSelectedRefinementsAndSort = (
  selected?: Selection,
  sortId?: string,
): Selection | undefined => (sortId ? { ...selected, [SORT_ITEM_KEY]: [sortId] } : selected);
