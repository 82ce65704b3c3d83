import type { FilterItem } from '@framework/commerce-datasource/records/LegacyProductIndex';
import type { SortingOption } from '@framework/commerce-datasource/tables/ProductCollectionSorts';
import type { SortOption } from '@framework/commerce-integration/search/CommerceProductIndex';
import type { Refinement, RefinementValue } from '@/records/shop/CorlaProductIndex';

type FilterValue = NonNullable<FilterItem['values']>[number];

export const refinementValueLegacyToRefinementValue = ({
  count,
  title,
  value,
}: FilterValue): RefinementValue => ({
  count,
  isSelected: false,
  label: title,
  value,
});

export const refinementLegacyToRefinement = ({ id, title, values }: FilterItem): Refinement => ({
  id,
  label: title,
  values: values?.map(refinementValueLegacyToRefinementValue),
});

export const refinementValueToFilterItemValue = ({ count, label, value }: RefinementValue): FilterValue => ({
  count,
  title: label,
  value,
});

export const refinementToFilterItem = ({ id, label, values }: Refinement): FilterItem => ({
  id,
  title: label,
  values: values?.map(refinementValueToFilterItemValue),
});

export const sortingOptionToSortOption = ({ id, title }: SortingOption): SortOption => ({
  id,
  isSelected: false,
  label: title,
});

export const sortOptionToSortingOption = ({ id, label }: SortOption): SortingOption => ({
  id,
  title: label,
});
