import type { RegionCode } from '@framework/env/config';
import { env } from '@framework/env/env';
import { getShopifyAPIConfig } from './config';
import { DrawingsShopifyDataSource } from './DrawingsShopifyDataSource';
import { MenuShopifyDataSource } from './MenuShopifyDataSource';
import { MetaobjectsShopifyDataSource } from './MetaobjectsShopifyDataSource';
import { withClient, withScopes } from './storeSettings';

/**
 * Data sources that are made for each use, since they keep no data. They are apart from the two in `dataSources.ts`,
 * which request the shop's filters as soon as they load: the first screen must not wait for that.
 */

/** The drawings store of the current region, unless another one is given. */
export const drawingsShopifyDataSourcePromise = async (region?: RegionCode) =>
  new DrawingsShopifyDataSource(
    withClient(await getShopifyAPIConfig(env.dataSource.shopify.drawing, region)),
  );

export const menuShopifyDataSourcePromise = async () =>
  new MenuShopifyDataSource(withScopes(await getShopifyAPIConfig()));

export const metaobjectsShopifyDataSourcePromise = async () =>
  new MetaobjectsShopifyDataSource(withScopes(await getShopifyAPIConfig()));

/** Content for all regions is in the shop of the United States. */
export const wwMetaobjectsShopifyDataSourcePromise = async () =>
  new MetaobjectsShopifyDataSource(withScopes(await getShopifyAPIConfig(undefined, 'US')));
