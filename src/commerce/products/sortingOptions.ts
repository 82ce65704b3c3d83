import {
  ProductCollectionSorts,
  type SortingOption,
} from '@framework/commerce-datasource/tables/ProductCollectionSorts';

/**
 * The sort orders of a collection, in the order of the menu. The ids are those of
 * `framework/storefront-api/sortRows.ts`; any other is ignored. The titles are the data source's: the visible ones are
 * in the texts (`pip.sorting`). "COLLECTION_DEFAULT" applies until the shopper selects another, whatever its position.
 */
const sortOrders: readonly [id: string, title?: string][] = [
  ['COLLECTION_DEFAULT', 'Featured'],
  ['PRICE ASC'],
  ['PRICE DESC'],
  ['TITLE ASC', 'A-Z'],
  ['TITLE DESC', 'Z-A'],
];

/** Changes the data source's own rows, so that its responses have the same titles. */
export const SortingOptions: readonly SortingOption[] = sortOrders.flatMap(([id, title]) => {
  const option = ProductCollectionSorts.find((row) => row.id === id);
  if (option && title) option.title = title;
  return option ?? [];
});
