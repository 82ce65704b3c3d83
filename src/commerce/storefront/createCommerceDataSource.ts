import { CartApiMixin, type DataSourceConfig } from '@framework/commerce-datasource';
import type { CorlaProduct } from '@/commerce/records/CorlaProduct';
import { SearchaniseMixin } from '@/commerce/search/SearchaniseMixin';
import { CustomCartApiMixin } from './cart/CustomCartApiMixin';
import type { ShopifyAPIConfig } from './config';
import { ShopifyDataSource } from './ShopifyDataSource';

type Settings = DataSourceConfig & Pick<ShopifyAPIConfig, 'searchanise'>;

/** Reads products by id, in the app's own form. */
type FetchAllProducts = (input: { ids: string[] }) => Promise<CorlaProduct[]>;

/** The shop with its bag, and with the hosted search where the region has it. */
export function createCommerceDataSource(config: Settings, fetchAllProducts: FetchAllProducts) {
  const Shop: typeof ShopifyDataSource = config.searchanise
    ? SearchaniseMixin(ShopifyDataSource, {
        searchaniseConfig: config.searchanise,
        productIdToRequestId: (id) => `gid://shopify/Product/${id}`,
        categoryIdToRequestId: (id) => `gid://shopify/Collection/${id}`,
        fetchAllProducts,
      })
    : ShopifyDataSource;
  const CommerceDataSource = CustomCartApiMixin(CartApiMixin(Shop));
  return new CommerceDataSource(config);
}

export type CommerceDataSource = ReturnType<typeof createCommerceDataSource>;
