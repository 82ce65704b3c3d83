import {
  ProductCollectionSorts,
  type SortingOption,
} from '@framework/commerce-datasource/tables/ProductCollectionSorts';

/**
 * How a collection can be sorted, in the order in which the shopper is offered it. What an entry is called on the
 * screen stands in the texts (`pip.sorting`); the title here is the data source's. An id that `sortRows` doesn't have
 * is left out. "COLLECTION_DEFAULT" is in force until the shopper chooses, wherever it stands.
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
