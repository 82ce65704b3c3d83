import type { LegacyProduct } from '@framework/commerce-datasource/records/LegacyProduct';
import type { ProductQuery } from '@framework/commerce-datasource/records/ProductQuery';
import type { ProductIndexQuery, ProductResultsQuery } from '@framework/commerce-integration';
import type { CategoryArgs } from '@framework/commerce-integration/product/fetchCategory';
import type { GraphQLClient } from '@framework/storefront-api/graphQLClient';
import { corlaProductIndexLegacyToCorlaProductIndex } from '@/commerce/products/legacy/productIndex';
import { fetchAndUpdateCache } from '@/commerce/products/queries/updateProductCache';
import { splitTitle } from '@/commerce/products/titles';
import { PRODUCT_TYPE } from '@/core/enums/products';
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
export const fetchProduct = (id: string) =>
  fetchAndUpdateCache(
    () => askCatalogue((client) => client.fetchProduct({ id })),
    (product) => [product],
  );

/** Products for a list, by their ids. Those that are missing, or hidden from this customer, are left out. */
export const fetchProducts = (ids: string[]) =>
  fetchAndUpdateCache(
    () => askCatalogue((client) => client.fetchAllProducts({ ids })),
    (products) => products,
  );

/** Products with all details, by their handles. */
export const fetchProductsByHandle = (handles: readonly string[]) =>
  fetchAndUpdateCache(
    () => askCommerce((client) => client.fetchProductsByHandle(handles)),
    (products) => products,
  );

/** A page of a collection. */
export const fetchProductIndex = (query: ProductIndexQuery) =>
  fetchAndUpdateCache(
    () => askCatalogue((client) => client.fetchProductIndex(query)),
    ({ products }) => products,
  );

/** One collection, or all of them under the id of their root. */
export const fetchCategory = (query: CategoryArgs) => askCatalogue((client) => client.fetchCategory(query));

/** A page of what the shop's own search finds. */
export const fetchProductResults = (query: ProductResultsQuery) =>
  fetchAndUpdateCache(
    () => askCatalogue((client) => client.fetchProductResults(query)),
    ({ products }) => products,
  );

/** Products that the shop's web site suggests for the beginning of a word. */
export const fetchProductSuggestions = (searchTerm: string) =>
  askCatalogue((client) => client.fetchProductSuggestions(searchTerm));

/** A page of what the search service finds; where the region has none, the shop's own search answers. */
export const search = (keyword: string, query: ProductQuery) =>
  fetchAndUpdateCache(
    async () =>
      corlaProductIndexLegacyToCorlaProductIndex(
        await askCommerce((client) => client.search(keyword, query)),
      ),
    ({ products }) => products,
  );

/** Words, products and collections that the search service suggests for the beginning of a word. */
export const searchSuggestion = (keyword: string) =>
  askCommerce((client) => client.searchSuggestion(keyword));

/** The customer's orders, the newest first. */
export const fetchOrders = () => askCommerce((client) => client.fetchOrders());

/** Lets a legacy record be updated, and update others, as the app's own do: these have a type, and titles in two parts. */
const toUpdatable = <T extends PRODUCT_TYPE>(product: LegacyProduct, type: T) => ({
  ...product,
  ...splitTitle(product.title),
  options: product.options ?? [],
  type,
});

/** The same as above in legacy records, for published pages of the first version. */
export const legacyShop = {
  fetchCategory: (id?: string) => askCommerce((client) => client.fetchCategory(id)),
  fetchProduct: (id: string) =>
    fetchAndUpdateCache(
      async () => toUpdatable(await askCommerce((client) => client.fetchProduct(id)), PRODUCT_TYPE.FULL),
      (product) => [product],
    ),
  fetchProductIndex: (query: ProductQuery) =>
    fetchAndUpdateCache(
      async () => {
        const index = await askCommerce((client) => client.fetchProductIndex(query));
        return {
          ...index,
          products: index.products.map((product) => toUpdatable(product, PRODUCT_TYPE.REDUCED)),
        };
      },
      ({ products }) => products,
    ),
};

/** Sends a document that only its caller needs. */
export const request: GraphQLClient['request'] = async (...given) =>
  (await commerceDataSourcePromise).client.request(...given);
