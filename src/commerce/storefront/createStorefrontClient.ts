import { createHttpClient } from '@framework/http/createHttpClient';
import { type HttpClient, STOREFRONT_TOKEN_HEADER } from '@framework/storefront-api/http';
import { syncServiceTime } from '@/core/dates/serviceTime';
import type { ShopifyAPIConfig } from './config';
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
