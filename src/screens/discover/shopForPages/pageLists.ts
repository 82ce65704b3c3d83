import {
  normalizePageData,
  type ProductIndexQuery,
  type ProductResultsQuery,
} from '@framework/shop-records/CommerceProductIndex';
import { createFetchProductSuggestions } from '@framework/shop-records/createFetchProductSuggestions';
import { ProductSortKeys } from '@framework/storefront-api/enumerations';
import { toGlobalId } from '@framework/storefront-api/ids';
import { pagination } from '@framework/storefront-api/pagination';
import { defaultSortOptions, parseSort } from '@framework/storefront-api/sorting';
import { toFullProduct } from '@/commerce/products/productRecords';
import { productsQuery } from '@/commerce/products/queries/productQuery';
import { filterVisibleProducts } from '@/commerce/products/visibility';
import { getShopifyAPIConfig } from '@/commerce/storefront/config';
import * as documents from '@/commerce/storefront/products.documents';
import * as shop from '@/commerce/storefront/shop';
import { requestShop } from '@/commerce/storefront/storeClients';
import { fillResultPage } from './fillResultPage';

/* Lists, search results and suggestions for published pages. They contain only products that this customer may see. */

export const fetchProductIndex = (query: ProductIndexQuery) =>
  fillResultPage(query.pageData, (pageData) => shop.fetchProductIndex({ ...query, pageData }));

/** Returns results of the shop's own search. */
export const fetchProductResults = ({ pageData: start, searchTerm, sortBy }: ProductResultsQuery) =>
  fillResultPage(start, async (pageData) => {
    const { products } = await requestShop(documents.searchQuery, {
      query: searchTerm,
      ...pagination(pageData),
      ...parseSort(sortBy, ProductSortKeys),
      ...(await shop.getProductVariables()),
    });
    return {
      searchTerm,
      sortingOptions: defaultSortOptions.map(({ id, title }) => ({ id, label: title, isSelected: false })),
      pageData: normalizePageData(products, pageData),
      products: await filterVisibleProducts(products.edges.map(({ node }) => toFullProduct(node))),
    };
  });

/**
 * Returns product suggestions. They come from the shop's web site, which doesn't recognize the customer, has its own
 * IDs, and returns a description instead of the name. So the products are loaded again, which also filters out
 * products that this customer may not see.
 */
export async function fetchProductSuggestions(searchTerm: string) {
  const { baseUrl } = await getShopifyAPIConfig();
  const suggestions = await createFetchProductSuggestions(baseUrl)(searchTerm);
  const productIds = suggestions.map(({ id }) => toGlobalId('Product', id));
  const products = (await productsQuery(productIds).fetch()) ?? [];
  return products.map(({ id, title }) => ({ id, value: title }));
}

/** The shop has no other kind of suggestions. */
const noSuggestions = async () => [];

export {
  noSuggestions as fetchBrandSuggestions,
  noSuggestions as fetchCategorySuggestions,
  noSuggestions as fetchQuerySuggestions,
};
