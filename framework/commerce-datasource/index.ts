export { type DataSourceConfig, ShopifyDataSource } from './ShopifyDataSource';
