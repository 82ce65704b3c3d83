import type { SortingOption } from '@framework/commerce-datasource/tables/ProductCollectionSorts';

/** The sort orders of a keyword search: the service's key and the direction. */
export const searchSortingOptions: SortingOption[] = [
  { id: 'relevance desc', title: 'Relevance' },
  { id: 'title asc', title: 'Title: A-Z' },
  { id: 'title desc', title: 'Title: Z-A' },
  { id: 'created desc', title: 'Date: New to Old' },
  { id: 'created asc', title: 'Date: Old to New' },
  { id: 'price asc', title: 'Price: Low to High' },
  { id: 'price desc', title: 'Price: High to Low' },
  { id: 'discount desc', title: 'Discount: High to Low' },
  { id: 'sales_amount desc', title: 'Bestselling' },
];
