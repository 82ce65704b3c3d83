import { createHttpClient } from '@framework/http/createHttpClient';
import type { AxiosError, AxiosInstance } from 'axios';

/** What carries every request of the storefront; its owner gives it headers, interceptors and time limits. */
export type HttpClient = AxiosInstance;

export const STOREFRONT_TOKEN_HEADER = 'X-Shopify-Storefront-Access-Token';

export type NetworkConfig = {
  /** Not sent through a "networkClient": that brings its own headers. */
  storefrontAccessToken?: string;
  networkClient?: HttpClient;
};

/** The client that the configuration brings, else one that sends the shop's token. */
export const getNetwork = (
  endpoint: string,
  { networkClient, storefrontAccessToken }: NetworkConfig,
): HttpClient =>
  networkClient ??
  createHttpClient({ baseURL: endpoint, headers: { [STOREFRONT_TOKEN_HEADER]: storefrontAccessToken } });

/** What was sent holds tokens, passwords or a card; whoever reports the failure needs none of it. */
export function withoutRequest(error: AxiosError): AxiosError {
  const { config, response } = error;
  Object.assign(error, {
    config: { method: config?.method, url: config?.url },
    request: undefined,
    response: response && { status: response.status, data: response.data },
  });
  return error;
}
