import type { ProductQuery } from '@framework/commerce-datasource/records/ProductQuery';
import type { ProductIndexQuery, ProductResultsQuery } from '@framework/commerce-integration';
import type { CategoryArgs } from '@framework/commerce-integration/product/fetchCategory';
import type { GraphQLClient } from '@framework/storefront-api/graphQLClient';
import { outdateProducts } from '@/commerce/products/queries/productCache';
import { commerceDataSourcePromise, shopifyDataSourcePromise } from './dataSources';

/**
 * The app's questions to the region's shop, with prices in the shopper's currency. Only this file knows which of the two
 * clients answers. The bag has its own functions (`cart/openBag.ts`).
 */

type Catalogue = Awaited<typeof shopifyDataSourcePromise>;
type Commerce = Awaited<typeof commerceDataSourcePromise>;

/** Reads again if the shopper has changed the currency meanwhile, so that no old price stays. */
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

/** One product with all details, by its id or handle. */
export const fetchProduct = (id: string) => askCatalogue((client) => client.fetchProduct({ id }));

/** Products for a list, by their ids. Those that are missing, or hidden from this customer, are left out. */
export async function fetchProducts(ids: string[]) {
  const products = await askCatalogue((client) => client.fetchAllProducts({ ids }));
  outdateProducts(products);
  return products;
}

/** Products with all details, by their handles. */
export const fetchProductsByHandle = (handles: readonly string[]) =>
  askCommerce((client) => client.fetchProductsByHandle(handles));

/** A page of a collection. */
export async function fetchProductIndex(query: ProductIndexQuery) {
  const page = await askCatalogue((client) => client.fetchProductIndex(query));
  outdateProducts(page.products);
  return page;
}

/** One collection, or all of them under the id of their root. */
export const fetchCategory = (query: CategoryArgs) => askCatalogue((client) => client.fetchCategory(query));

/** A page of what the shop's own search finds. */
export const fetchProductResults = (query: ProductResultsQuery) =>
  askCatalogue((client) => client.fetchProductResults(query));

/** Products that the shop's web site suggests for the beginning of a word. */
export const fetchProductSuggestions = (searchTerm: string) =>
  askCatalogue((client) => client.fetchProductSuggestions(searchTerm));

/** A page of what the search service finds; where the region has none, the shop's own search answers. */
export async function search(keyword: string, query: ProductQuery) {
  const page = await askCommerce((client) => client.search(keyword, query));
  outdateProducts(page.products);
  return page;
}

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
