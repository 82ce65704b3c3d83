import type { FullCommerceProduct } from '@framework/commerce-integration/product/CommerceProduct';
import { normalizeProduct } from '@framework/commerce-integration/product/normalizeProduct';
import type { ProductResultsQuery } from '@framework/commerce-integration/search/CommerceProductIndex';
import { normalizeResultList } from '@framework/commerce-integration/search/normalizeResultList';
import type { SearchQuery } from '../operations/responses.generated';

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
