import { env } from '@framework/env/env';
import { getShopifyAPIConfig } from './config';
import { DrawingsShopifyDataSource } from './DrawingsShopifyDataSource';
import { MenuShopifyDataSource } from './MenuShopifyDataSource';
import { MetaobjectsShopifyDataSource } from './MetaobjectsShopifyDataSource';
import { withClient, withScopes } from './storeSettings';

/**
 * One source for each use: these hold nothing worth keeping. They stand apart from the two that are kept, which ask the
 * shop for its filters as soon as they are made: the first screen needs only its slides.
 */

export const drawingsShopifyDataSourcePromise = async () =>
  new DrawingsShopifyDataSource(withClient(await getShopifyAPIConfig(env.dataSource.shopify.drawing)));

export const menuShopifyDataSourcePromise = async () =>
  new MenuShopifyDataSource(withScopes(await getShopifyAPIConfig()));

export const metaobjectsShopifyDataSourcePromise = async () =>
  new MetaobjectsShopifyDataSource(withScopes(await getShopifyAPIConfig()));

/** What is kept once for all regions lies in the United States' shop. */
export const wwMetaobjectsShopifyDataSourcePromise = async () =>
  new MetaobjectsShopifyDataSource(withScopes(await getShopifyAPIConfig(undefined, 'US')));
