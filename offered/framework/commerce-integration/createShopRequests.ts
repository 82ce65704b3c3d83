import {
  denormalizeFilters,
  type ProductIndexQuery,
  type ProductResultsQuery,
} from '@framework/shop-records/CommerceProductIndex';
import { ProductCollectionSortKeys, ProductSortKeys } from '@framework/storefront-api/enumerations';
import { fetchNodes } from '@framework/storefront-api/fetchNodes';
import { decodeId, isResourceId, readResourceId } from '@framework/storefront-api/ids';
import { DEFAULT_LIMIT, pagination } from '@framework/storefront-api/pagination';
import { parseSort } from '@framework/storefront-api/sorting';
import { withAllVariants } from '@offered/framework/storefront-api/withAllVariants';
import { createShopifyClient } from './createShopifyClient';
import type { IntegrationFailure } from './failures';
import { getSdk } from './operations/operations';
import { getSharedVariables, type IntegrationConfig } from './sharedVariables';

const HANDLES_UNSUPPORTED: IntegrationFailure = {
  errors: [{ message: 'Fetching multiple products by handle is not supported' }],
};

/** The storefront finds products and collections by their global id or their handle. */
function byIdOrHandle(text: string): { id: string } | { handle: string } {
  const id = readResourceId(text);
  return id ? { id } : { handle: text };
}

/** Creates the requests for a shop's products and collections. They return the storefront's own records. */
export function createShopRequests(config: IntegrationConfig) {
  const { baseUrl, storefrontAccessToken } = config;
  const sdk = getSdk(createShopifyClient({ baseUrl, storefrontAccessToken }));
  const shared = getSharedVariables(config);
  return {
    /** Loads a product with all its details and variants. */
    async product(idOrHandle: string) {
      const variables = { ...byIdOrHandle(idOrHandle), ...shared };
      const { product } = await sdk.product(variables);
      return product && withAllVariants(product, (from) => sdk.productVariants({ ...variables, ...from }));
    },

    /** Loads products with the fields for lists. Leaves out ids that match none. */
    async productsByIds(ids: readonly string[]) {
      if (!ids.every(isResourceId)) throw HANDLES_UNSUPPORTED;
      const nodes = await fetchNodes(ids.map(decodeId), (batch) =>
        sdk.productsByIds({ ids: batch, ...shared }),
      );
      return nodes.flatMap((node) => (node?.__typename === 'Product' ? [node] : []));
    },

    /** Loads a collection with one page of its products, filtered and sorted. */
    async productIndex({ id, pageData = {}, refinements, sortBy }: ProductIndexQuery) {
      const { collection } = await sdk.productIndex({
        ...byIdOrHandle(id),
        ...pagination(pageData),
        ...parseSort(sortBy, ProductCollectionSortKeys),
        ...denormalizeFilters(refinements),
        ...shared,
      });
      return collection;
    },

    /** Loads one page of the products in the whole shop that match a search term. */
    async search({ searchTerm, pageData = {}, sortBy }: ProductResultsQuery) {
      const { products } = await sdk.search({
        query: searchTerm,
        ...parseSort(sortBy, ProductSortKeys),
        ...pagination(pageData),
        ...shared,
      });
      return products;
    },

    /** Loads a collection without its products. */
    category: async (idOrHandle: string) =>
      (await sdk.category({ ...byIdOrHandle(idOrHandle), ...shared })).collection,

    /** Loads the shop's first collections without their products. */
    async allCategories(limit = DEFAULT_LIMIT) {
      const { collections } = await sdk.allCategories({ first: limit, ...shared });
      return collections.edges.map(({ node }) => node);
    },
  };
}
