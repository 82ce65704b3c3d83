import type { DataSourceConfig } from '@framework/commerce-datasource';
import { SearchaniseMixin, type SearchaniseOptions } from '@/commerce/search/SearchaniseMixin';
import type { ShopifyAPIConfig } from './config';
import { ProductsShopifyDataSource } from './ProductsShopifyDataSource';

type Settings = DataSourceConfig & Pick<ShopifyAPIConfig, 'searchanise'>;

/** Creates the shop's data source, with the hosted search if the region has it. */
export function createCommerceDataSource(
  config: Settings,
  fetchAllProducts: SearchaniseOptions['fetchAllProducts'],
) {
  const Shop: typeof ProductsShopifyDataSource = config.searchanise
    ? SearchaniseMixin(ProductsShopifyDataSource, {
        searchaniseConfig: config.searchanise,
        productIdToRequestId: (id) => `gid://shopify/Product/${id}`,
        categoryIdToRequestId: (id) => `gid://shopify/Collection/${id}`,
        fetchAllProducts,
      })
    : ProductsShopifyDataSource;
  return new Shop(config);
}

export type CommerceDataSource = ReturnType<typeof createCommerceDataSource>;
