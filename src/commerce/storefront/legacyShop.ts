import {
  type AllCategories,
  type LegacyCategory,
  toLegacyCategory,
} from '@framework/shop-records/legacy/LegacyCategory';
import type { LegacyProduct } from '@framework/shop-records/legacy/LegacyProduct';
import type { FilterItem, LegacyProductIndex } from '@framework/shop-records/legacy/LegacyProductIndex';
import type { ProductQuery } from '@framework/shop-records/legacy/ProductQuery';
import { ShopifyAPIError } from '@framework/shop-records/legacy/ShopifyAPIError';
import { toLegacyListProduct } from '@framework/shop-records/legacy/toLegacyListProduct';
import { toLegacyProduct } from '@framework/shop-records/legacy/toLegacyProduct';
import type { GraphQLClient } from '@framework/storefront-api/graphQLClient';
import { isResourceId } from '@framework/storefront-api/ids';
import { summarizePrices } from '@/commerce/products/priceRange';
import { allSortingOptions } from '@/commerce/products/sortingOptions';
import { getNextCursor } from '@/state/query/getNextCursor';
import { byIdOrHandle, createProductRequests } from './productRequests';
import type { RequestContext } from './requestContext';
import { getTagsQuery } from './shop.documents';
import { createShopDetails } from './shopDetails';

const PAGE_SIZE = 75;
/** The shop's maximum number of collections per request. */
const MAX_CATEGORIES = 250;

/** Creates the functions that load legacy records, for published pages of the first version. */
export function createLegacyShop(
  client: GraphQLClient,
  context?: RequestContext,
  readDetails = createShopDetails(client, context),
) {
  const requests = createProductRequests(client, context);
  /** The tags of each loaded collection, by its id or handle. */
  const tagsCache = new Map<string, ReadonlySet<string>>();

  async function fetchProductTags(categoryIdOrHandle: string): Promise<ReadonlySet<string>> {
    const cached = tagsCache.get(categoryIdOrHandle);
    if (cached) return cached;
    const tags = new Set<string>();
    let after: string | null | undefined;
    do {
      const variables = { ...byIdOrHandle(categoryIdOrHandle), after };
      const { collection } = await client.request(getTagsQuery, variables);
      for (const tag of collection?.products.edges.flatMap(({ node }) => node.tags) ?? []) tags.add(tag);
      after = getNextCursor(collection?.products);
    } while (after);
    tagsCache.set(categoryIdOrHandle, tags);
    return tags;
  }

  /** Returns the filters for a collection: only values that its products have as tags. */
  async function fetchRefinements(categoryIdOrHandle: string): Promise<FilterItem[]> {
    const { refinements: groups } = await readDetails();
    if (!groups.length) return [];
    const tags = await fetchProductTags(categoryIdOrHandle);
    return groups
      .map((group) => ({ ...group, values: group.values?.filter(({ value }) => tags.has(value)) }))
      .filter(({ values }) => values?.length);
  }

  async function fetchPage(query: ProductQuery): Promise<LegacyProductIndex> {
    const { categoryId, handle, sortBy } = query;
    const id = isResourceId(categoryId) ? categoryId : handle || categoryId;
    const collection = id
      ? await requests.productIndex({ id, pageData: query, sortBy }, [])
      : { title: 'All Categories', products: await requests.products({ pageData: query, sortBy }) };
    if (!collection) {
      throw new ShopifyAPIError('No product index was returned', { query, productIndexResponse: collection });
    }
    const { edges, pageInfo } = collection.products;
    return {
      products: edges.map(({ node }) => toLegacyListProduct(node)),
      title: collection.title,
      page: query.page ?? 0,
      limit: query.limit,
      selectedSortingOption: sortBy,
      sortingOptions: allSortingOptions,
      hasPrevPage: pageInfo.hasPreviousPage,
      hasNextPage: pageInfo.hasNextPage,
      prevCursor: edges[0]?.cursor,
      nextCursor: edges.at(-1)?.cursor,
    };
  }

  async function fetchCategories(after?: string): Promise<LegacyCategory[]> {
    const { edges, pageInfo } = await requests.categories(MAX_CATEGORIES, after);
    const categories = edges.map(({ node }) => toLegacyCategory(node));
    if (!pageInfo.hasNextPage) return categories;
    return [...categories, ...(await fetchCategories(edges.at(-1)?.cursor))];
  }

  /** Loads a page of a collection, or of all products in the shop. */
  async function fetchProductIndex({
    limit = PAGE_SIZE,
    ...rest
  }: ProductQuery): Promise<LegacyProductIndex> {
    const query = { limit, ...rest };
    const [index, refinements] = await Promise.all([
      fetchPage(query),
      fetchRefinements(query.categoryId || query.handle || ''),
    ]);
    // A product needs one of the selected values from each group.
    const selectedGroups = Object.values(query.refinements ?? {}).filter((values) => values.length);
    const products = index.products
      .filter(({ tags }) => selectedGroups.every((values) => values.some((tag) => tags?.includes(tag))))
      .map((product) => ({ ...product, ...summarizePrices(product.variants ?? []) }));
    const page = { ...index, products, refinements, selectedRefinements: query.refinements };
    if (!selectedGroups.length || products.length) return page;
    // No product on this page matches, so the next page in the same direction replaces it.
    const { hasNextPage, hasPrevPage, nextCursor, prevCursor } = index;
    if (query.prevCursor && !query.nextCursor) {
      if (!hasPrevPage || !prevCursor) return page;
      return { ...(await fetchProductIndex({ ...query, prevCursor })), hasNextPage, nextCursor };
    }
    if (!hasNextPage || !nextCursor) return page;
    return { ...(await fetchProductIndex({ ...query, nextCursor })), hasPrevPage, prevCursor };
  }

  return {
    /** Loads a collection without its products, or all collections of the shop. */
    async fetchCategory(id?: string): Promise<LegacyCategory | AllCategories> {
      if (!id) return { id: '', title: 'All Categories', handle: '', categories: await fetchCategories() };
      const response = await requests.category(id);
      if (!response) throw new ShopifyAPIError('No category was returned', { id, response });
      return toLegacyCategory(response);
    },

    async fetchProduct(id: string): Promise<LegacyProduct> {
      const response = await requests.product(id);
      if (!response) throw new ShopifyAPIError('No product was returned', { id, productResponse: response });
      return toLegacyProduct(response);
    },

    fetchProductIndex,
  };
}
