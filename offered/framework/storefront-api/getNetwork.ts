import { createHttpClient } from '@framework/http/createHttpClient';
import { type HttpClient, STOREFRONT_TOKEN_HEADER } from '@framework/storefront-api/http';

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
