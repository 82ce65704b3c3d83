import { normalizePageData, type ProductResultsQuery } from '@framework/shop-records/CommerceProductIndex';
import type { Connection } from '@framework/storefront-api/pagination';
import { ProductCollectionSorts } from './ProductCollectionSorts';

/** Converts a page of search results without its products. */
export const normalizeResultList = (results: Connection, { searchTerm, pageData }: ProductResultsQuery) => ({
  searchTerm,
  sortingOptions: ProductCollectionSorts.map((option) => ({ ...option })),
  pageData: normalizePageData(results, pageData),
});
