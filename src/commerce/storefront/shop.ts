import type { ProductQuery } from '@framework/commerce-datasource/records/ProductQuery';
import type { ProductIndexQuery, ProductResultsQuery } from '@framework/commerce-integration';
import type { CategoryArgs } from '@framework/commerce-integration/product/fetchCategory';
import type { GraphQLClient } from '@framework/storefront-api/graphQLClient';
import { corlaProductIndexLegacyToCorlaProductIndex } from '@/commerce/products/legacy/productIndex';
import { commerceDataSourcePromise, shopifyDataSourcePromise } from './dataSources';

/**
 * The app's requests to the region's shop, with prices in the shopper's currency. Only this file knows which of the two
 * clients answers. The bag has its own functions (`cart/openBag.ts`).
 */

type Catalogue = Awaited<typeof shopifyDataSourcePromise>;
type Commerce = Awaited<typeof commerceDataSourcePromise>;

/** Refetches if the shopper has changed the currency meanwhile, so that no old price stays. */
async function inCurrency<T>(read: () => Promise<T>): Promise<T> {
  const market = shopifyDataSourcePromise;
  const answer = await read();
  return market === shopifyDataSourcePromise ? answer : inCurrency(read);
}

const askCatalogue = <T>(read: (client: Catalogue) => Promise<T>): Promise<T> =>
  inCurrency(async () => read(await shopifyDataSourcePromise));

const askCommerce = <T>(read: (client: Commerce) => Promise<T>): Promise<T> =>
  inCurrency(async () => read(await commerceDataSourcePromise));

/** Ends once the shop can be asked. */
export const openShop = (): Promise<unknown> => shopifyDataSourcePromise;

/** The country whose prices the shop gives: it comes with the first answer, and costs no request. */
export const fetchPricedCountry = () => askCommerce(async (client) => (await client.readFacts()).country);

/** One product with all details, by its id or handle. */
export const fetchProduct = (id: string) => askCatalogue((client) => client.fetchProduct({ id }));

/** Products for a list, by their ids. Those that are missing, or hidden from this customer, are left out. */
export const fetchProducts = (ids: string[]) => askCatalogue((client) => client.fetchAllProducts({ ids }));

/** Products with all details, by their handles. */
export const fetchProductsByHandle = (handles: readonly string[]) =>
  askCommerce((client) => client.fetchProductsByHandle(handles));

/** A page of a collection. */
export const fetchProductIndex = (query: ProductIndexQuery) =>
  askCatalogue((client) => client.fetchProductIndex(query));

/** One collection, or all of them under the id of their root. */
export const fetchCategory = (query: CategoryArgs) => askCatalogue((client) => client.fetchCategory(query));

/** A page of what the shop's own search finds. */
export const fetchProductResults = (query: ProductResultsQuery) =>
  askCatalogue((client) => client.fetchProductResults(query));

/** Products that the shop's web site suggests for the beginning of a word. */
export const fetchProductSuggestions = (searchTerm: string) =>
  askCatalogue((client) => client.fetchProductSuggestions(searchTerm));

/** A page of what the search service finds; where the region has none, the shop's own search answers. */
export const search = async (keyword: string, query: ProductQuery) =>
  corlaProductIndexLegacyToCorlaProductIndex(await askCommerce((client) => client.search(keyword, query)));

/** Words, products and collections that the search service suggests for the beginning of a word. */
export const searchSuggestion = (keyword: string) =>
  askCommerce((client) => client.searchSuggestion(keyword));

/** The customer's orders, the newest first. */
export const fetchOrders = () => askCommerce((client) => client.fetchOrders());

/** The same as above in legacy records, for published pages of the first version. */
export const legacyShop = {
  fetchCategory: (id?: string) => askCommerce((client) => client.fetchCategory(id)),
  fetchProduct: (id: string) => askCommerce((client) => client.fetchProduct(id)),
  fetchProductIndex: (query: ProductQuery) => askCommerce((client) => client.fetchProductIndex(query)),
};

/** Sends a document that only its caller needs. */
export const request: GraphQLClient['request'] = async (...given) =>
  (await commerceDataSourcePromise).client.request(...given);
