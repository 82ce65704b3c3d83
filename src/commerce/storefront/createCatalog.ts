import { createHttpClient } from '@framework/http/createHttpClient';
import { InvalidCategoryFragment } from '@framework/shop-records/failures';
import {
  normalizeCategory,
  normalizeRootCategory,
  STATIC_CATEGORY_ID,
} from '@framework/shop-records/product/normalizeCategory';
import type {
  ProductIndexQuery,
  ProductResultsQuery,
} from '@framework/shop-records/search/CommerceProductIndex';
import { createFetchProductSuggestions } from '@framework/shop-records/search/createFetchProductSuggestions';
import { normalizePageData } from '@framework/shop-records/search/normalizePageData';
import { defaultSortOptions } from '@framework/storefront-api/defaultSortOptions';
import { createGraphQLClient } from '@framework/storefront-api/graphQLClient';
import { STOREFRONT_TOKEN_HEADER } from '@framework/storefront-api/http';
import { DEFAULT_LIMIT } from '@framework/storefront-api/pagination';
import { fetchCustomerTagsOrCached } from '@/commerce/customer-account/fetchCustomerTags';
import { toCollectionPage } from '@/commerce/products/collectionPage';
import { ProductNotFoundError } from '@/commerce/products/ProductNotFoundError';
import { toFullProduct, toListProduct } from '@/commerce/products/productRecords';
import { filterProductsByTags } from '@/commerce/products/visibility';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import type { ShopifyAPIConfig } from './config';
import { createProductRequests } from './productRequests';
import type { RequestContext } from './requestContext';

export type CategoryArgs = { id: string; query?: { limit?: number } };

/** Creates the functions that load a shop's products and collections as the app's own records. */
export function createCatalog(store: ShopifyAPIConfig, context?: RequestContext) {
  // Throttled requests for products fail at once. Screens and pages offer "Retry".
  const http = createHttpClient({ headers: { [STOREFRONT_TOKEN_HEADER]: store.storefrontAccessToken } });
  const requests = createProductRequests(createGraphQLClient(store.domain, http), context);
  return {
    fetchProductSuggestions: createFetchProductSuggestions(store.baseUrl),

    /** Loads one collection, or the first ones under the id of their root. */
    async fetchCategory({ id, query }: CategoryArgs) {
      if (id === STATIC_CATEGORY_ID.root) {
        const { edges } = await requests.categories(query?.limit ?? DEFAULT_LIMIT);
        return normalizeRootCategory(edges.map(({ node }) => node));
      }
      const category = await requests.category(id);
      if (!category) throw InvalidCategoryFragment;
      return normalizeCategory(category);
    },

    async fetchProduct({ id }: { id: string }) {
      const product = await requests.product(id);
      if (!product) throw new ProductNotFoundError();
      return toFullProduct(product);
    },

    async fetchAllProducts({ ids }: { ids: string[] }) {
      const products = await requests.productsByIds(ids);
      return filterProductsByTags(products.map(toListProduct), await fetchCustomerTagsOrCached());
    },

    async fetchProductIndex(query: ProductIndexQuery): Promise<CorlaProductIndex> {
      const collection = await requests.productIndex(query);
      return collection
        ? toCollectionPage(collection, query)
        : { id: query.id, metafields: {}, products: [] };
    },

    async fetchProductResults(query: ProductResultsQuery) {
      const page = await requests.search(query);
      const products = page.edges.map(({ node }) => toFullProduct(node));
      return {
        searchTerm: query.searchTerm,
        sortingOptions: defaultSortOptions.map(({ id, title }) => ({ id, label: title, isSelected: false })),
        pageData: normalizePageData(page, query.pageData),
        products: filterProductsByTags(products, await fetchCustomerTagsOrCached()),
      };
    },
  };
}
