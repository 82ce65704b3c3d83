import type { SearchQuery } from '../operations/responses.generated';
import { normalizeProduct } from '../product/normalizeProduct';
import type { CommerceProductResults, ProductResultsQuery } from './CommerceProductIndex';
import { normalizePageData } from './normalizePageData';
import { ProductCollectionSorts } from './ProductCollectionSorts';

type Results = SearchQuery['products'];

/** Converts a page of search results without its products. */
export const normalizeResultList = (results: Results, { searchTerm, pageData }: ProductResultsQuery) => ({
  searchTerm,
  sortingOptions: ProductCollectionSorts.map((option) => ({ ...option })),
  pageData: normalizePageData(results, pageData),
});

/** Converts a page of search results. */
export const normalizeProductResults = (
  results: Results,
  query: ProductResultsQuery,
): CommerceProductResults => ({
  ...normalizeResultList(results, query),
  products: results.edges.map(({ node }) => normalizeProduct(node)),
});
