import type { RegionCode } from '@framework/env/config';
import { env } from '@framework/env/env';
import { createHttpClient } from '@framework/http/createHttpClient';
import { createGraphQLClient, type GraphQLClient } from '@framework/storefront-api/graphQLClient';
import { type HttpClient, STOREFRONT_TOKEN_HEADER } from '@framework/storefront-api/http';
import { syncServiceTime } from '@/core/dates/serviceTime';
import { getShopifyAPIConfig, type ShopifyAPIConfig } from './config';
import { storefrontResponseCount } from './storefrontResponseCount';
import { responseIntercept } from './throttling';

export function createStorefrontClient({ domain, storefrontAccessToken }: ShopifyAPIConfig): HttpClient {
  const client = createHttpClient({
    baseURL: domain,
    headers: { 'Accept-Language': 'en-US', [STOREFRONT_TOKEN_HEADER]: storefrontAccessToken },
  });
  client.interceptors.response.use(async (response) => {
    const final = await responseIntercept(syncServiceTime(response));
    storefrontResponseCount.setState(storefrontResponseCount.getState() + 1);
    return final;
  });
  return client;
}

export const createStoreClient = (store: ShopifyAPIConfig): GraphQLClient =>
  createGraphQLClient(store.domain, createStorefrontClient(store));

/**
 * Returns a client of a region's shop, by default the current region's, for menus and other content. Unlike
 * `currentShop.ts`, this module requests nothing on load: the first screen must not wait for that.
 */
export const openShopClient = async (region?: RegionCode): Promise<GraphQLClient> =>
  createStoreClient(await getShopifyAPIConfig(undefined, region));

/** Returns a client of a region's drawings store; by default, the current region's. */
export const openDrawingsClient = async (region?: RegionCode): Promise<GraphQLClient> =>
  createStoreClient(await getShopifyAPIConfig(env.dataSource.shopify.drawing, region));
