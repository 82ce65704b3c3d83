import {
  ProductCollectionSorts,
  type SortingOption,
} from '@framework/commerce-datasource/tables/ProductCollectionSorts';

/** How a collection can be sorted, in this order; a title of the app's own takes the place of the table's. */
const offered = new Map([
  ['COLLECTION_DEFAULT', 'Featured'],
  ['PRICE ASC', undefined],
  ['PRICE DESC', undefined],
  ['TITLE ASC', 'A-Z'],
  ['TITLE DESC', 'Z-A'],
]);

/** The data source's own rows, so that the lists it answers with show the same titles. */
export const SortingOptions: readonly SortingOption[] = ProductCollectionSorts.filter(({ id }) =>
  offered.has(id),
);

for (const option of SortingOptions) option.title = offered.get(option.id) ?? option.title;
