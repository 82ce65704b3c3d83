import { createHttpClient } from '@framework/http/createHttpClient';
import { pickRetryHeaders } from '@framework/http/readRetryAfter';
import type { AxiosError, AxiosInstance } from 'axios';

/** The client for all requests to the storefront. Its owner configures headers, interceptors, and timeouts. */
export type HttpClient = AxiosInstance;

export const STOREFRONT_TOKEN_HEADER = 'X-Shopify-Storefront-Access-Token';

export type NetworkConfig = {
  /** Ignored if there is a `networkClient`, which has its own headers. */
  storefrontAccessToken?: string;
  networkClient?: HttpClient;
};

/** Returns the configured client, or creates one that sends the shop's token. */
export const getNetwork = (
  endpoint: string,
  { networkClient, storefrontAccessToken }: NetworkConfig,
): HttpClient =>
  networkClient ??
  createHttpClient({ baseURL: endpoint, headers: { [STOREFRONT_TOKEN_HEADER]: storefrontAccessToken } });

/**
 * Removes the request from an error before it is reported, because requests contain tokens, passwords, and card
 * numbers. The response's text is removed as well, because it may quote them.
 */
export function withoutRequest(error: AxiosError): AxiosError {
  const { config, response } = error;
  Object.assign(error, {
    config: { method: config?.method, url: config?.url },
    request: undefined,
    response: response && { headers: pickRetryHeaders(response.headers), status: response.status },
  });
  return error;
}
