import { env } from '@framework/env/env';
import { AccessScopeMap } from '@framework/storefront-api/accessScopes';
import { getShopifyAPIConfig, type ShopifyAPIConfig } from './config';
import { corlaShopifyContainer } from './corlaShopifyContainer';
import { type CommerceDataSource, createCommerceDataSource } from './createCommerceDataSource';
import { createStorefrontClient } from './createStorefrontClient';
import { DrawingsShopifyDataSource } from './DrawingsShopifyDataSource';
import { MenuShopifyDataSource } from './MenuShopifyDataSource';
import { MetaobjectsShopifyDataSource } from './MetaobjectsShopifyDataSource';
import { metafieldsIdentifiers } from './metafields';
import { getRequestContext } from './requestContext';
import { watchFailure } from './watchFailure';

const extraAccessScopes = [AccessScopeMap.ProductTags, AccessScopeMap.CustomerTags];

const withClient = (entry: ShopifyAPIConfig) => ({ ...entry, networkClient: createStorefrontClient(entry) });

const withScopes = (entry: ShopifyAPIConfig) => ({ ...withClient(entry), extraAccessScopes });

/** One source for each use: these hold nothing worth keeping. */
export const drawingsShopifyDataSourcePromise = async () =>
  new DrawingsShopifyDataSource(withClient(await getShopifyAPIConfig(env.dataSource.shopify.drawing)));

export const menuShopifyDataSourcePromise = async () =>
  new MenuShopifyDataSource(withScopes(await getShopifyAPIConfig()));

export const metaobjectsShopifyDataSourcePromise = async () =>
  new MetaobjectsShopifyDataSource(withScopes(await getShopifyAPIConfig()));

/** What is kept once for all regions lies in the United States' shop. */
export const wwMetaobjectsShopifyDataSourcePromise = async () =>
  new MetaobjectsShopifyDataSource(withScopes(await getShopifyAPIConfig(undefined, 'US')));

export async function generateShopifyDataSourcePromise() {
  const { country, language } = await getRequestContext();
  return corlaShopifyContainer(country, language).create(await getShopifyAPIConfig());
}

export async function generateCommerceDataSourcePromise(): Promise<CommerceDataSource> {
  const context = await getRequestContext();
  return createCommerceDataSource(
    {
      ...withScopes(await getShopifyAPIConfig()),
      ...context,
      productIndexExpansion: ['tags'],
      orderListExpansion: ['products'],
      metafieldsIdentifiers,
    },
    async (input) => (await shopifyDataSourcePromise).fetchAllProducts(input),
  );
}

/**
 * The two sources that are made once for a market. A change of the market replaces them, so they are to be read anew
 * at each call.
 */
export let commerceDataSourcePromise = watchFailure(generateCommerceDataSourcePromise());
export let shopifyDataSourcePromise = watchFailure(generateShopifyDataSourcePromise());

export async function updateCommerceDataSource(): Promise<void> {
  commerceDataSourcePromise = watchFailure(generateCommerceDataSourcePromise());
  await commerceDataSourcePromise;
}

export async function updateShopifyDataSource(): Promise<void> {
  shopifyDataSourcePromise = watchFailure(generateShopifyDataSourcePromise());
  await shopifyDataSourcePromise;
}
