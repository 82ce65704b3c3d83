import {
  type AnyOverrides,
  createShopifyIntegration,
  type Domain,
  type ShopifyIntegration,
} from '@framework/commerce-integration/createShopifyIntegration';
import type { IntegrationConfig } from '@framework/commerce-integration/store/initializeStore';
import { type AccountOverrides, createAccountDataSource } from './account/createAccountDataSource';
import {
  type AddressOverrides,
  createAccountAddressesDataSource,
} from './addresses/createAccountAddressesDataSource';
import { type CartOverrides, createShopifyCartDataSource } from './cart/createShopifyCartDataSource';
import { createShopifySdk } from './createShopifySdk';
import { createAccountOrdersDataSource, type OrdersOverrides } from './orders/createAccountOrdersDataSource';
import { initializeCustomerStore } from './store/customerStore';

type CustomerOverrides = {
  account?: AccountOverrides;
  address?: AddressOverrides;
  cart?: CartOverrides;
  orders?: OrdersOverrides;
};

type CatalogOverrides = NonNullable<Parameters<typeof createShopifyIntegration>[1]>;
type Overrides = AnyOverrides<CustomerOverrides> & CatalogOverrides;

export type FullIntegration<O extends Overrides = Overrides> = {
  account: Domain<typeof createAccountDataSource, O['account']>;
  addresses: Domain<typeof createAccountAddressesDataSource, O['address']>;
  orders: Domain<typeof createAccountOrdersDataSource, O['orders']>;
} & Domain<typeof createShopifyCartDataSource, O['cart']> &
  ShopifyIntegration<O>;

/** Creates all functions that read and change one shop's data, including the customer's account and cart. */
export function createFullIntegration<O extends Overrides>(
  config: IntegrationConfig,
  overrides?: O,
): FullIntegration<O>;
export function createFullIntegration(
  config: IntegrationConfig,
  overrides: CatalogOverrides & CustomerOverrides = {},
) {
  const store = initializeCustomerStore(config);
  const { baseUrl, storefrontAccessToken } = config;
  const sdk = createShopifySdk({ baseUrl, storefrontAccessToken });
  return {
    account: createAccountDataSource(sdk, store, overrides.account),
    addresses: createAccountAddressesDataSource(sdk, store, overrides.address),
    orders: createAccountOrdersDataSource(sdk, store, overrides.orders),
    ...createShopifyCartDataSource(sdk, store, overrides.cart),
    ...createShopifyIntegration(config, overrides),
  };
}
