import type { ProductIndexQuery, ProductResultsQuery } from '@framework/commerce-integration';
import { extractNumericId } from '@framework/storefront-api/ids';
import { fetchShopifyProducts } from '@/commerce/products/queries/fetchShopifyProducts';
import * as shop from '@/commerce/storefront/shop';
import { fillPage } from './fillPage';
import { filterShown } from './filterShown';

/** Lists, search results and suggestions for published pages. They hold only products that this customer may see. */

export const fetchProductIndex = (query: ProductIndexQuery) =>
  fillPage(query.pageData, (pageData) => shop.fetchProductIndex({ ...query, pageData }));

export const fetchProductResults = (query: ProductResultsQuery) =>
  fillPage(query.pageData, (pageData) => shop.fetchProductResults({ ...query, pageData }));

/** The suggestions come from the shop's web site, which doesn't know the customer, and are filtered here. */
export async function fetchProductSuggestions(searchTerm: string) {
  const suggestions = await shop.fetchProductSuggestions(searchTerm);
  const productIds = suggestions.map(({ id }) => `gid://shopify/Product/${id}`);
  const products = (await fetchShopifyProducts({ productIds })) ?? [];
  const shown = new Set((await filterShown(products)).map(({ id }) => extractNumericId(id)));
  return suggestions.filter(({ id }) => shown.has(id));
}

/** The shop has suggestions of no other kind. */
const nothing = async () => [];

export {
  nothing as fetchBrandSuggestions,
  nothing as fetchCategorySuggestions,
  nothing as fetchQuerySuggestions,
};
