import { createShopRequests } from './createShopRequests';
import { InvalidCategoryFragment, InvalidProductFragment } from './failures';
import { normalizeBasicProduct } from './product/normalizeBasicProduct';
import { normalizeCategory, normalizeRootCategory, STATIC_CATEGORY_ID } from './product/normalizeCategory';
import { normalizeProduct } from './product/normalizeProduct';
import type { ProductIndexQuery, ProductResultsQuery } from './search/CommerceProductIndex';
import { createFetchProductSuggestions } from './search/createFetchProductSuggestions';
import { normalizeProductIndex } from './search/normalizeProductIndex';
import { normalizeProductResults } from './search/normalizeProductResults';
import type { IntegrationConfig } from './sharedVariables';

export type CategoryArgs = { id: string; query?: { limit?: number } };

/** Creates the functions that load a shop's products and lists as this package's records. */
export function createShopifyIntegration(config: IntegrationConfig, requests = createShopRequests(config)) {
  return {
    fetchProduct: async ({ id }: { id: string }) => normalizeProduct(await requests.product(id)),

    async fetchAllProducts({ ids }: { ids: string[] }) {
      const products = await requests.productsByIds(ids);
      if (!products.length) throw InvalidProductFragment;
      return products.map(normalizeBasicProduct);
    },

    fetchProductIndex: async (query: ProductIndexQuery) =>
      normalizeProductIndex(await requests.productIndex(query), query),

    fetchProductResults: async (query: ProductResultsQuery) =>
      normalizeProductResults(await requests.search(query), query),

    fetchProductSuggestions: createFetchProductSuggestions(config.baseUrl),

    async fetchCategory({ id, query }: CategoryArgs) {
      if (id === STATIC_CATEGORY_ID.root) {
        return normalizeRootCategory(await requests.allCategories(query?.limit));
      }
      const category = await requests.category(id);
      if (!category) throw InvalidCategoryFragment;
      return normalizeCategory(category);
    },
  };
}
