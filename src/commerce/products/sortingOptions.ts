import {
  ProductCollectionSorts,
  type SortingOption,
} from '@framework/commerce-datasource/tables/ProductCollectionSorts';

/**
 * The sort orders of a collection, in the order of the menu. Ids that `framework/storefront-api/defaultSortOptions.ts`
 * doesn't have are ignored. The titles are only for the data source's responses: the app displays its translations
 * (`pip.sorting`). "COLLECTION_DEFAULT" applies until the shopper selects another.
 */
const sortOrders: readonly [id: string, title?: string][] = [
  ['COLLECTION_DEFAULT', 'Featured'],
  ['PRICE ASC'],
  ['PRICE DESC'],
  ['TITLE ASC', 'A-Z'],
  ['TITLE DESC', 'Z-A'],
];

/** Changes the data source's own options, so that its responses have the same titles. */
export const SortingOptions: readonly SortingOption[] = sortOrders.flatMap(([id, title]) => {
  const option = ProductCollectionSorts.find((candidate) => candidate.id === id);
  if (option && title) option.title = title;
  return option ?? [];
});
