export { AccessScopeMap } from '@framework/storefront-api/accessScopes';
export type { DataSourceConfig } from './base/DataSourceConfig';
export { runMiddleware } from './base/runMiddleware';
export type { Constructor } from './mixin';
export * as ShopifyTypes from './operations/operations';
export { ShopifyAPIError } from './records/ShopifyAPIError';
export { ShopifyDataSource } from './ShopifyDataSource';
export { ProductCollectionSorts } from './tables/ProductCollectionSorts';
