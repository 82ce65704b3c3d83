import type { ProductQuery } from '@framework/shop-records/legacyRecords';
import type { Connection } from '@framework/storefront-api/pagination';
import { ProductCollectionSorts } from '../tables/ProductCollectionSorts';

/** Returns the fields of a product list for paging and sorting. */
export const productListPaging = (
  { pageInfo, edges }: Connection,
  { page, limit, sortBy }: ProductQuery,
) => ({
  page: page ?? 0,
  limit,
  selectedSortingOption: sortBy,
  sortingOptions: ProductCollectionSorts,
  hasPrevPage: pageInfo.hasPreviousPage,
  hasNextPage: pageInfo.hasNextPage,
  prevCursor: edges[0]?.cursor,
  nextCursor: edges.at(-1)?.cursor,
});
