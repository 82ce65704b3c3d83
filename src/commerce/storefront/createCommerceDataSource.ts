import { CartApiMixin, type DataSourceConfig } from '@framework/commerce-datasource';
import { SearchaniseMixin, type SearchaniseOptions } from '@/commerce/search/SearchaniseMixin';
import { CartAdditionsMixin } from './cart/CartAdditionsMixin';
import { CartChangesMixin } from './cart/CartChangesMixin';
import { CartOwnerMixin } from './cart/CartOwnerMixin';
import { CartReadingMixin } from './cart/CartReadingMixin';
import { CustomCartApiMixin } from './cart/CustomCartApiMixin';
import type { ShopifyAPIConfig } from './config';
import { ShopifyDataSource } from './ShopifyDataSource';

type Settings = DataSourceConfig & Pick<ShopifyAPIConfig, 'searchanise'>;

/** Makes the data source of the shop with the bag, and with the hosted search if the region has it. */
export function createCommerceDataSource(
  config: Settings,
  fetchAllProducts: SearchaniseOptions['fetchAllProducts'],
) {
  const Shop: typeof ShopifyDataSource = config.searchanise
    ? SearchaniseMixin(ShopifyDataSource, {
        searchaniseConfig: config.searchanise,
        productIdToRequestId: (id) => `gid://shopify/Product/${id}`,
        categoryIdToRequestId: (id) => `gid://shopify/Collection/${id}`,
        fetchAllProducts,
      })
    : ShopifyDataSource;
  const Cart = CartOwnerMixin(CartChangesMixin(CartReadingMixin(CartApiMixin(Shop))));
  const CommerceDataSource = CustomCartApiMixin(CartAdditionsMixin(Cart));
  return new CommerceDataSource(config);
}

export type CommerceDataSource = ReturnType<typeof createCommerceDataSource>;
