import type { RegionCode } from '@framework/env/config';
import { env } from '@framework/env/env';
import { getShopifyAPIConfig } from './config';
import { DrawingsShopifyDataSource } from './DrawingsShopifyDataSource';
import { MenuShopifyDataSource } from './MenuShopifyDataSource';
import { MetaobjectsShopifyDataSource } from './MetaobjectsShopifyDataSource';
import { withClient, withClientAndScopes } from './storeSettings';

/*
 * Each function creates a new data source, since these store no data. They are separate from the two in
 * `dataSources.ts`, which request the shop's filters on load: the first screen must not wait for that.
 */

/** Creates the data source of a region's drawings store; by default, the current region's. */
export const drawingsShopifyDataSourcePromise = async (region?: RegionCode) =>
  new DrawingsShopifyDataSource(
    withClient(await getShopifyAPIConfig(env.dataSource.shopify.drawing, region)),
  );

export const menuShopifyDataSourcePromise = async () =>
  new MenuShopifyDataSource(withClientAndScopes(await getShopifyAPIConfig()));

export const metaobjectsShopifyDataSourcePromise = async () =>
  new MetaobjectsShopifyDataSource(withClientAndScopes(await getShopifyAPIConfig()));

/** Content for all regions is in the shop of the United States. */
export const wwMetaobjectsShopifyDataSourcePromise = async () =>
  new MetaobjectsShopifyDataSource(withClientAndScopes(await getShopifyAPIConfig(undefined, 'US')));
