import {
  createShopifyIntegration,
  createShopRequests,
  type IntegrationConfig,
  normalizeResultList,
  type ProductIndexQuery,
  type ProductResultsQuery,
} from '@framework/commerce-integration';
import { fetchCustomerTagsOrCached } from '@/commerce/customer-account/fetchCustomerTags';
import { toCollectionPage } from '@/commerce/products/collectionPage';
import { ProductNotFoundError } from '@/commerce/products/ProductNotFoundError';
import { toFullProduct, toListProduct } from '@/commerce/products/productRecords';
import { filterProductsByTags } from '@/commerce/products/visibility';
import type { CorlaProductIndex } from '@/records/shop/CorlaProductIndex';
import { metafieldsIdentifiers } from './metafields';

/** Creates the functions that load a shop's products and collections as the app's own records. */
export function createCatalog(shop: IntegrationConfig) {
  const config = {
    ...shop,
    includeInventory: true,
    includeProductMetadata: true,
    includeProductOptions: true,
    includeProductTags: true,
    includeProductVariants: true,
    metafieldsIdentifiers,
  };
  const requests = createShopRequests(config);
  // Its other functions return products as the package's records, not as the app's.
  const { fetchCategory, fetchProductSuggestions } = createShopifyIntegration(config, requests);
  return {
    fetchCategory,
    fetchProductSuggestions,

    async fetchProduct({ id }: { id: string }) {
      const product = await requests.product(id);
      if (!product) throw new ProductNotFoundError();
      return toFullProduct(product);
    },

    async fetchAllProducts({ ids }: { ids: string[] }) {
      const products = await requests.productsByIds(ids);
      return filterProductsByTags(products.map(toListProduct), await fetchCustomerTagsOrCached());
    },

    async fetchProductIndex(query: ProductIndexQuery): Promise<CorlaProductIndex> {
      const collection = await requests.productIndex(query);
      return collection
        ? toCollectionPage(collection, query)
        : { id: query.id, metafields: {}, products: [] };
    },

    async fetchProductResults(query: ProductResultsQuery) {
      const page = await requests.search(query);
      const products = page.edges.map(({ node }) => toFullProduct(node));
      return {
        ...normalizeResultList(page, query),
        products: filterProductsByTags(products, await fetchCustomerTagsOrCached()),
      };
    },
  };
}
