import {
  ProductCollectionSorts,
  type SortingOption,
} from '@framework/commerce-datasource/tables/ProductCollectionSorts';

/**
 * How a collection can be sorted, in the order in which the shopper is offered it. The ids are those of
 * `framework/storefront-api/sortRows.ts`; any other is left out. The titles are the data source's: those on the screen
 * stand in the texts (`pip.sorting`). "COLLECTION_DEFAULT" is in force until the shopper chooses, wherever it stands.
 */
const offered: readonly [id: string, title?: string][] = [
  ['COLLECTION_DEFAULT', 'Featured'],
  ['PRICE ASC'],
  ['PRICE DESC'],
  ['TITLE ASC', 'A-Z'],
  ['TITLE DESC', 'Z-A'],
];

/** Changes the data source's own rows, so that its responses have the same titles. */
export const SortingOptions: readonly SortingOption[] = offered.flatMap(([id, title]) => {
  const option = ProductCollectionSorts.find((row) => row.id === id);
  if (option && title) option.title = title;
  return option ?? [];
});
