import type { OperationOverride } from './chain/dataSourceFn';
import type { DataSourceResult } from './chain/failures';
import { createShopifyClient } from './createShopifyClient';
import { getSdk } from './operations/operations';
import {
  createShopifyProductDataSource,
  type ProductOverrides,
} from './product/createShopifyProductDataSource';
import { createShopifySearchDataSource, type SearchOverrides } from './search/createShopifySearchDataSource';
import { type IntegrationConfig, initializeStore } from './store/initializeStore';

type Overrides = { product?: ProductOverrides; search?: SearchOverrides };

type WithAnyRecord<O> =
  O extends OperationOverride<infer A, infer R, infer _T> ? OperationOverride<A, R, unknown> : O;
type WithAnyRecords<D> = { [K in keyof D]: WithAnyRecord<D[K]> };

/** The app's overrides by domain and operation. They may return records of any type. */
export type AnyOverrides<D> = { [K in keyof D]: WithAnyRecords<D[K]> };

type Overridden<F, O> = O extends { mapOutputFn: (...args: never[]) => Promise<DataSourceResult<infer T>> }
  ? F extends (args: infer A) => unknown
    ? (args: A) => Promise<T>
    : F
  : F;

/** The functions of one domain. An overridden function returns the record type of its override. */
export type Domain<F extends (...args: never[]) => unknown, O> = {
  [K in keyof ReturnType<F>]: K extends keyof O ? Overridden<ReturnType<F>[K], O[K]> : ReturnType<F>[K];
};

export type ShopifyIntegration<O extends AnyOverrides<Overrides> = AnyOverrides<Overrides>> = Domain<
  typeof createShopifyProductDataSource,
  O['product']
> &
  Domain<typeof createShopifySearchDataSource, O['search']>;

/** Creates the functions that load one shop's products and lists. */
export function createShopifyIntegration<O extends AnyOverrides<Overrides>>(
  config: IntegrationConfig,
  overrides?: O,
): ShopifyIntegration<O>;
export function createShopifyIntegration(config: IntegrationConfig, overrides: Overrides = {}) {
  const store = initializeStore(config);
  const { baseUrl, storefrontAccessToken } = config;
  const sdk = getSdk(createShopifyClient({ baseUrl, storefrontAccessToken }));
  return {
    ...createShopifyProductDataSource(sdk, store, overrides.product),
    ...createShopifySearchDataSource(sdk, store, baseUrl, overrides.search),
  };
}
