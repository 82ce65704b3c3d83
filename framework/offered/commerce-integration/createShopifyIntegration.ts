import { withOptionalFields } from '@framework/offered/storefront-api/withOptionalFields';
import { InvalidCategoryFragment } from '@framework/shop-records/failures';
import { normalizeBasicProduct } from '@framework/shop-records/product/normalizeBasicProduct';
import {
  normalizeCategory,
  normalizeRootCategory,
  STATIC_CATEGORY_ID,
} from '@framework/shop-records/product/normalizeCategory';
import { normalizeProduct } from '@framework/shop-records/product/normalizeProduct';
import type {
  ProductIndexQuery,
  ProductResultsQuery,
} from '@framework/shop-records/search/CommerceProductIndex';
import { createFetchProductSuggestions } from '@framework/shop-records/search/createFetchProductSuggestions';
import { createShopRequests } from './createShopRequests';
import { InvalidProductFragment } from './failures';
import { normalizeProductIndex } from './search/normalizeProductIndex';
import { normalizeProductResults } from './search/normalizeProductResults';
import type { IntegrationConfig } from './sharedVariables';

export type CategoryArgs = { id: string; query?: { limit?: number } };

/** Creates the functions that load a shop's products and lists as this package's records. */
export function createShopifyIntegration(config: IntegrationConfig, requests = createShopRequests(config)) {
  return {
    async fetchProduct({ id }: { id: string }) {
      const product = await requests.product(id);
      if (!product) throw InvalidProductFragment;
      return normalizeProduct(product);
    },

    async fetchAllProducts({ ids }: { ids: string[] }) {
      const products = await requests.productsByIds(ids);
      if (!products.length) throw InvalidProductFragment;
      return products.map((product) => normalizeBasicProduct(withOptionalFields(product)));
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
