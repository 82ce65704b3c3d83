export type { DataSourceConfig } from './base/DataSourceConfig';
export { ShopifyDataSource } from './ShopifyDataSource';
