import type {
  ProductIndexQuery,
  ProductResultsQuery,
} from '@framework/shop-records/search/CommerceProductIndex';
import { denormalizeFilters } from '@framework/shop-records/search/refinements';
import { ProductCollectionSortKeys, ProductSortKeys } from '@framework/storefront-api/enumerations';
import { fetchNodes } from '@framework/storefront-api/fetchNodes';
import type { GraphQLClient } from '@framework/storefront-api/graphQLClient';
import { decodeId, isResourceId, readResourceId } from '@framework/storefront-api/ids';
import { pagination } from '@framework/storefront-api/pagination';
import { parseSort } from '@framework/storefront-api/parseSort';
import { metafieldsIdentifiers } from './metafields';
import {
  allCategoriesQuery,
  categoryQuery,
  productIndexQuery,
  productQuery,
  productsByIdsQuery,
  productsQuery,
  productVariantsQuery,
  searchQuery,
} from './products.documents';
import type { RequestContext } from './requestContext';

const HANDLES_UNSUPPORTED = {
  errors: [{ message: 'Fetching multiple products by handle is not supported' }],
};

/** The shop finds products and collections by their global id or their handle. */
export function byIdOrHandle(text: string): { id: string } | { handle: string } {
  const id = readResourceId(text);
  return id ? { id } : { handle: text };
}

/** The requests for a shop's products and collections. They return the shop's own records. */
export function createProductRequests(client: GraphQLClient, context?: RequestContext) {
  const shared = { ...context, metafieldsIdentifiers };
  return {
    /** Loads a product with all its details and variants. */
    async product(idOrHandle: string) {
      const { product } = await client.request(productQuery, { ...byIdOrHandle(idOrHandle), ...shared });
      if (!product) return null;
      let { variants } = product;
      // A response has at most 250 of them. Most products have fewer.
      while (variants.pageInfo.hasNextPage) {
        const start = { id: product.id, after: variants.edges.at(-1)?.cursor };
        const next = (await client.request(productVariantsQuery, { ...start, ...shared })).product?.variants;
        if (!next) break;
        variants = { ...next, edges: [...variants.edges, ...next.edges] };
      }
      return { ...product, variants };
    },

    /** Loads products with the fields for lists. Leaves out ids that match none. */
    async productsByIds(ids: readonly string[]) {
      if (!ids.every(isResourceId)) throw HANDLES_UNSUPPORTED;
      const nodes = await fetchNodes(ids.map(decodeId), (batch) =>
        client.request(productsByIdsQuery, { ids: batch, ...shared }),
      );
      return nodes.flatMap((node) => (node?.__typename === 'Product' ? [node] : []));
    },

    /**
     * Loads a collection with one page of its products, filtered and sorted. Metafields are half of the response, so
     * pass an empty list if you don't need them.
     */
    async productIndex(
      { id, pageData = {}, refinements, sortBy }: ProductIndexQuery,
      identifiers = metafieldsIdentifiers,
    ) {
      const { collection } = await client.request(productIndexQuery, {
        ...byIdOrHandle(id),
        ...pagination(pageData),
        ...parseSort(sortBy, ProductCollectionSortKeys),
        ...denormalizeFilters(refinements),
        ...context,
        metafieldsIdentifiers: identifiers,
      });
      return collection;
    },

    /** Loads one page of all products in the shop, without metafields. */
    async products({ pageData = {}, sortBy }: Omit<ProductResultsQuery, 'searchTerm'>) {
      const { products } = await client.request(productsQuery, {
        ...parseSort(sortBy, ProductSortKeys),
        ...pagination(pageData),
        ...context,
        metafieldsIdentifiers: [],
      });
      return products;
    },

    /** Loads one page of the products in the whole shop that match a search term. */
    async search({ searchTerm, pageData = {}, sortBy }: ProductResultsQuery) {
      const { products } = await client.request(searchQuery, {
        query: searchTerm,
        ...parseSort(sortBy, ProductSortKeys),
        ...pagination(pageData),
        ...shared,
      });
      return products;
    },

    /** Loads a collection without its products. */
    category: async (idOrHandle: string) =>
      (await client.request(categoryQuery, { ...byIdOrHandle(idOrHandle), ...shared })).collection,

    /** Loads a page of the shop's collections without their products. */
    categories: async (first: number, after?: string) =>
      (await client.request(allCategoriesQuery, { first, after, ...shared })).collections,
  };
}
