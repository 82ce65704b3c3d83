import type { RegionCode } from '@framework/env/config';
import { env } from '@framework/env/env';
import { createGraphQLClient, type GraphQLClient } from '@framework/storefront-api/graphQLClient';
import { getShopifyAPIConfig, type ShopifyAPIConfig } from './config';
import { createStorefrontClient } from './createStorefrontClient';

export const createStoreClient = (store: ShopifyAPIConfig): GraphQLClient =>
  createGraphQLClient(store.domain, createStorefrontClient(store));

/**
 * Returns a client of a region's shop, by default the current region's, for menus and other content. Unlike `shop.ts`,
 * this module requests nothing on load: the first screen must not wait for that.
 */
export const openShopClient = async (region?: RegionCode): Promise<GraphQLClient> =>
  createStoreClient(await getShopifyAPIConfig(undefined, region));

/** Returns a client of a region's drawings store; by default, the current region's. */
export const openDrawingsClient = async (region?: RegionCode): Promise<GraphQLClient> =>
  createStoreClient(await getShopifyAPIConfig(env.dataSource.shopify.drawing, region));
