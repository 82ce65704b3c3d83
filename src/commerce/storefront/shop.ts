import type { ProductQuery } from '@framework/commerce-datasource/records/ProductQuery';
import type { ProductIndexQuery, ProductResultsQuery } from '@framework/commerce-integration';
import type { CategoryArgs } from '@framework/commerce-integration/product/fetchCategory';
import type { GraphQLClient } from '@framework/storefront-api/graphQLClient';
import { corlaProductIndexLegacyToCorlaProductIndex } from '@/commerce/products/legacy/productIndex';
import { commerceDataSourcePromise, shopifyDataSourcePromise } from './dataSources';

/**
 * The app's requests to the region's shop, with prices in the shopper's currency. Only this file knows which of the two
 * clients responds. The bag has its own functions (`cart/openBag.ts`).
 */

/** Ends once the shop can be asked. */
export const openShop = (): Promise<unknown> => shopifyDataSourcePromise;

/** The country whose prices the shop gives: it comes with the first response, and costs no request. */
export const fetchPricedCountry = async () => (await (await commerceDataSourcePromise).readFacts()).country;

/** One product with all details, by its id or handle. */
export const fetchProduct = async (id: string) => (await shopifyDataSourcePromise).fetchProduct({ id });

/** Products for a list, by their ids. Those that are missing, or hidden from this customer, are left out. */
export const fetchProducts = async (ids: string[]) =>
  (await shopifyDataSourcePromise).fetchAllProducts({ ids });

/** Products with all details, by their handles. */
export const fetchProductsByHandle = async (handles: readonly string[]) =>
  (await commerceDataSourcePromise).fetchProductsByHandle(handles);

/** A page of a collection. */
export const fetchProductIndex = async (query: ProductIndexQuery) =>
  (await shopifyDataSourcePromise).fetchProductIndex(query);

/** One collection, or all of them under the id of their root. */
export const fetchCategory = async (query: CategoryArgs) =>
  (await shopifyDataSourcePromise).fetchCategory(query);

/** A page of what the shop's own search finds. */
export const fetchProductResults = async (query: ProductResultsQuery) =>
  (await shopifyDataSourcePromise).fetchProductResults(query);

/** Products that the shop's web site suggests for the beginning of a word. */
export const fetchProductSuggestions = async (searchTerm: string) =>
  (await shopifyDataSourcePromise).fetchProductSuggestions(searchTerm);

/** A page of what the search service finds; where the region has none, the shop's own search responds. */
export const search = async (keyword: string, query: ProductQuery) =>
  corlaProductIndexLegacyToCorlaProductIndex(await (await commerceDataSourcePromise).search(keyword, query));

/** Words, products and collections that the search service suggests for the beginning of a word. */
export const searchSuggestion = async (keyword: string) =>
  (await commerceDataSourcePromise).searchSuggestion(keyword);

/** The customer's orders, the newest first. */
export const fetchOrders = async () => (await commerceDataSourcePromise).fetchOrders();

/** The same as above in legacy records, for published pages of the first version. */
export const legacyShop = {
  fetchCategory: async (id?: string) => (await commerceDataSourcePromise).fetchCategory(id),
  fetchProduct: async (id: string) => (await commerceDataSourcePromise).fetchProduct(id),
  fetchProductIndex: async (query: ProductQuery) =>
    (await commerceDataSourcePromise).fetchProductIndex(query),
};

/** Sends a document that only its caller needs. */
export const request: GraphQLClient['request'] = async (...given) =>
  (await commerceDataSourcePromise).client.request(...given);
