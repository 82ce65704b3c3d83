import type {
  ProductIndexQuery,
  ProductResultsQuery,
} from '@framework/shop-records/search/CommerceProductIndex';
import { toGlobalId } from '@framework/storefront-api/ids';
import { fetchShopifyProducts } from '@/commerce/products/queries/fetchShopifyProducts';
import { loadCollectionPage } from '@/commerce/products/queries/loadWithRedirects';
import * as shop from '@/commerce/storefront/shop';
import { fillResultPage } from './fillResultPage';

/* Lists, search results and suggestions for published pages. They contain only products that this customer may see. */

export const fetchProductIndex = (query: ProductIndexQuery) =>
  fillResultPage(query.pageData, (pageData) => loadCollectionPage({ ...query, pageData }));

export const fetchProductResults = (query: ProductResultsQuery) =>
  fillResultPage(query.pageData, (pageData) => shop.fetchProductResults({ ...query, pageData }));

/**
 * Returns product suggestions. They come from the shop's web site, which doesn't recognize the customer, has its own
 * IDs, and returns a description instead of the name. So the products are loaded again, which also filters out
 * products that this customer may not see.
 */
export async function fetchProductSuggestions(searchTerm: string) {
  const suggestions = await shop.fetchProductSuggestions(searchTerm);
  const productIds = suggestions.map(({ id }) => toGlobalId('Product', id));
  const products = (await fetchShopifyProducts({ productIds })) ?? [];
  return products.map(({ id, title }) => ({ id, value: title }));
}

/** The shop has no other kind of suggestions. */
const noSuggestions = async () => [];

export {
  noSuggestions as fetchBrandSuggestions,
  noSuggestions as fetchCategorySuggestions,
  noSuggestions as fetchQuerySuggestions,
};
