import type { RegionCode } from '@framework/env/config';
import { env } from '@framework/env/env';
import { isObject } from '@framework/guards/isObject';
import { createHttpClient } from '@framework/http/createHttpClient';
import { createGraphQLClient, type GraphQLClient } from '@framework/storefront-api/graphQLClient';
import { type HttpClient, STOREFRONT_TOKEN_HEADER } from '@framework/storefront-api/http';
import type { AxiosResponse } from 'axios';
import { MAX_RETRIES, ONE_SECOND_IN_MS } from '@/core/constants';
import { syncServiceTime } from '@/core/dates/serviceTime';
import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { logInfo } from '@/core/logging/console';
import { delay } from '@/core/utilities/timing';
import { getShopifyAPIConfig, type ShopifyAPIConfig } from './config';
import { storefrontResponseCount } from './storefrontResponseCount';

const THROTTLE_WAIT_MS = 5 * ONE_SECOND_IN_MS;

const hasErrors = g.object({ errors: g.array(g.object({ message: g.string() })) });

/** Parses only responses that contain the word, since lists of products are long. */
function isThrottled(response: AxiosResponse<string>): boolean {
  if (!response.data.includes('Throttled')) return false;
  const body = parseJSON(response.data, isObject);
  return hasErrors(body) && body.errors.some(({ message }) => message.includes('Throttled'));
}

/** Response interceptor of the storefront clients: after a pause, retries a request that the store has throttled. */
async function responseIntercept(response: AxiosResponse<string>): Promise<AxiosResponse<string>> {
  let latest = response;
  for (let retries = 0; retries < MAX_RETRIES && isThrottled(latest); retries += 1) {
    logInfo('Throttled, retrying again in 5s...');
    await delay(THROTTLE_WAIT_MS);
    latest = await createHttpClient().request<string>(response.config);
  }
  return latest;
}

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

/** Returns a client of a region's shop; by default, the current region's. */
export const openShopClient = async (region?: RegionCode): Promise<GraphQLClient> =>
  createStoreClient(await getShopifyAPIConfig(undefined, region));

/** Sends a document to the current region's shop. */
export const requestShop: GraphQLClient['request'] = async (...args) =>
  (await openShopClient()).request(...args);

/** Returns a client of a region's drawings store; by default, the current region's. */
export const openDrawingsClient = async (region?: RegionCode): Promise<GraphQLClient> =>
  createStoreClient(await getShopifyAPIConfig(env.dataSource.shopify.drawing, region));
