import { normalizeCategory, STATIC_CATEGORY_ID } from '@framework/shop-records/CommerceProduct';
import type { ProductIndexQuery, ProductResultsQuery } from '@framework/shop-records/CommerceProductIndex';
import { createFetchProductSuggestions } from '@framework/shop-records/createFetchProductSuggestions';
import { withOptionalFields } from '@offered/framework/storefront-api/withOptionalFields';
import { createShopRequests } from './createShopRequests';
import { InvalidCategoryFragment, InvalidProductFragment } from './failures';
import { normalizeBasicProduct } from './product/normalizeBasicProduct';
import { normalizeProduct } from './product/normalizeProduct';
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
        return {
          id,
          title: '',
          categories: (await requests.allCategories(query?.limit)).map(normalizeCategory),
        };
      }
      const category = await requests.category(id);
      if (!category) throw InvalidCategoryFragment;
      return normalizeCategory(category);
    },
  };
}
