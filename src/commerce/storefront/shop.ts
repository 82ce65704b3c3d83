import type { ProductQuery } from '@framework/shop-records/legacy/ProductQuery';
import type {
  ProductIndexQuery,
  ProductResultsQuery,
} from '@framework/shop-records/search/CommerceProductIndex';
import type { GraphQLClient } from '@framework/storefront-api/graphQLClient';
import type { CategoryArgs } from './createCatalog';
import { currentShop } from './currentShop';

/*
 * The app's requests to the region's shop, with prices in the shopper's currency. The bag (`cart/openBag.ts`) and the
 * keyword search (`src/commerce/search/search.ts`) have their own functions.
 */

/** Returns the country of the shop's prices. It comes with the first response, so this sends no request. */
export const fetchPricingCountry = async () => (await (await currentShop).readDetails()).country;

/** Loads a product with all details, by its id or handle. */
export const fetchProduct = async (id: string) => (await currentShop).fetchProduct({ id });

/** Loads products for a list by id, without those that are missing, or hidden from this customer. */
export const fetchProducts = async (ids: string[]) => (await currentShop).fetchAllProducts({ ids });

/** Loads a page of a collection. */
export const fetchProductIndex = async (query: ProductIndexQuery) =>
  (await currentShop).fetchProductIndex(query);

/** Loads one collection, or all of them under the id of their root. */
export const fetchCategory = async (query: CategoryArgs) => (await currentShop).fetchCategory(query);

/** Loads a page of results of the shop's own search. */
export const fetchProductResults = async (query: ProductResultsQuery) =>
  (await currentShop).fetchProductResults(query);

/** Loads products that the shop's web site suggests for the beginning of a word. */
export const fetchProductSuggestions = async (searchTerm: string) =>
  (await currentShop).fetchProductSuggestions(searchTerm);

/** Loads collections and products as legacy records, for published pages of the first version. */
export const legacyShop = {
  fetchCategory: async (id?: string) => (await currentShop).legacy.fetchCategory(id),
  fetchProduct: async (id: string) => (await currentShop).legacy.fetchProduct(id),
  fetchProductIndex: async (query: ProductQuery) => (await currentShop).legacy.fetchProductIndex(query),
};

/** Sends any other GraphQL document. */
export const request: GraphQLClient['request'] = async (...args) =>
  (await currentShop).client.request(...args);
