import { type HttpClient, STOREFRONT_TOKEN_HEADER } from '@framework/storefront-api/http';
import { syncServiceTime } from '@/core/dates/serviceTime';
import { createNetworkClient } from '@/core/network/createNetworkClient';
import type { ShopifyAPIConfig } from './config';
import { storefrontResponseCount } from './storefrontResponseCount';
import { responseIntercept } from './throttling';

export const createStorefrontClient = ({ domain, storefrontAccessToken }: ShopifyAPIConfig): HttpClient =>
  createNetworkClient({
    baseURL: domain,
    headers: { 'Accept-Language': 'en-US', [STOREFRONT_TOKEN_HEADER]: storefrontAccessToken },
    async responseIntercept(response) {
      const final = await responseIntercept(syncServiceTime(response));
      storefrontResponseCount.setState(storefrontResponseCount.getState() + 1);
      return final;
    },
  });
