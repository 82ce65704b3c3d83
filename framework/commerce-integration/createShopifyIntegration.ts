import { type AccountOverrides, createAccountDataSource } from './account/createAccountDataSource';
import {
  type AddressOverrides,
  createAccountAddressesDataSource,
} from './addresses/createAccountAddressesDataSource';
import { type CartOverrides, createShopifyCartDataSource } from './cart/createShopifyCartDataSource';
import type { OperationOverride } from './chain/dataSourceFn';
import type { DataSourceResult } from './chain/failures';
import { createShopifySdk } from './createShopifySdk';
import { createAccountOrdersDataSource, type OrdersOverrides } from './orders/createAccountOrdersDataSource';
import {
  createShopifyProductDataSource,
  type ProductOverrides,
} from './product/createShopifyProductDataSource';
import { createShopifySearchDataSource, type SearchOverrides } from './search/createShopifySearchDataSource';
import { type IntegrationConfig, initializeStore } from './store/initializeStore';

type Overrides = {
  account?: AccountOverrides;
  address?: AddressOverrides;
  cart?: CartOverrides;
  orders?: OrdersOverrides;
  product?: ProductOverrides;
  search?: SearchOverrides;
};

type WithAnyRecord<O> =
  O extends OperationOverride<infer A, infer R, infer _T> ? OperationOverride<A, R, unknown> : O;
type WithAnyRecords<D> = { [K in keyof D]: WithAnyRecord<D[K]> };

/** The app's overrides by domain and operation. They may return records of any type. */
type IntegrationOverrides = { [D in keyof Overrides]: WithAnyRecords<Overrides[D]> };

type Overridden<F, O> = O extends { mapOutputFn: (...args: never[]) => Promise<DataSourceResult<infer T>> }
  ? F extends (args: infer A) => unknown
    ? (args: A) => Promise<T>
    : F
  : F;

/** The functions of one domain. An overridden function returns the record type of its override. */
type Domain<F extends (...args: never[]) => unknown, O> = {
  [K in keyof ReturnType<F>]: K extends keyof O ? Overridden<ReturnType<F>[K], O[K]> : ReturnType<F>[K];
};

export type ShopifyIntegration<O extends IntegrationOverrides = IntegrationOverrides> = {
  account: Domain<typeof createAccountDataSource, O['account']>;
  addresses: Domain<typeof createAccountAddressesDataSource, O['address']>;
  orders: Domain<typeof createAccountOrdersDataSource, O['orders']>;
} & Domain<typeof createShopifyCartDataSource, O['cart']> &
  Domain<typeof createShopifyProductDataSource, O['product']> &
  Domain<typeof createShopifySearchDataSource, O['search']>;

/** Creates all functions that read and change one shop's data. */
export function createShopifyIntegration<O extends IntegrationOverrides>(
  config: IntegrationConfig,
  overrides?: O,
): ShopifyIntegration<O>;
export function createShopifyIntegration(config: IntegrationConfig, overrides: Overrides = {}) {
  const store = initializeStore(config);
  const { baseUrl, storefrontAccessToken } = config;
  const sdk = createShopifySdk({ baseUrl, storefrontAccessToken });
  return {
    account: createAccountDataSource(sdk, store, overrides.account),
    addresses: createAccountAddressesDataSource(sdk, store, overrides.address),
    orders: createAccountOrdersDataSource(sdk, store, overrides.orders),
    ...createShopifyCartDataSource(sdk, store, overrides.cart),
    ...createShopifyProductDataSource(sdk, store, overrides.product),
    ...createShopifySearchDataSource(sdk, store, baseUrl, overrides.search),
  };
}
