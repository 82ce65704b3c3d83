import {
  ProductCollectionSorts,
  type SortingOption,
} from '@framework/commerce-datasource/tables/ProductCollectionSorts';

/**
 * The sort orders of a collection, in the order of the menu. Their titles on the screen come from the texts
 * (`pip.sorting`); those here are for the data source.
 */
const offered: readonly [id: string, title?: string][] = [
  ['COLLECTION_DEFAULT', 'Featured'],
  ['PRICE ASC'],
  ['PRICE DESC'],
  ['TITLE ASC', 'A-Z'],
  ['TITLE DESC', 'Z-A'],
];

/** Changes the data source's own rows, so that its answers have the same titles. */
export const SortingOptions: readonly SortingOption[] = offered.flatMap(([id, title]) => {
  const option = ProductCollectionSorts.find((row) => row.id === id);
  if (option && title) option.title = title;
  return option ?? [];
});
