import type { ProductResultsQuery } from '@framework/shop-records/CommerceProductIndex';
import type { SearchQuery } from '../operations/responses.generated';
import { type FullCommerceProduct, normalizeProduct } from '../product/normalizeProduct';
import { normalizeResultList } from './normalizeResultList';

export type CommerceProductResults = ReturnType<typeof normalizeResultList> & {
  products: FullCommerceProduct[];
};

/** Converts a page of search results. */
export const normalizeProductResults = (
  results: SearchQuery['products'],
  query: ProductResultsQuery,
): CommerceProductResults => ({
  ...normalizeResultList(results, query),
  products: results.edges.map(({ node }) => normalizeProduct(node)),
});
