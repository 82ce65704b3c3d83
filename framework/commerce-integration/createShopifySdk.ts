import { createGraphQLClient } from '@framework/storefront-api/graphQLClient';
import { createHttpClient, STOREFRONT_TOKEN_HEADER } from '@framework/storefront-api/http';
import { getSdk, type Sdk } from './operations/operations';

export function createShopifySdk(config: { baseUrl: string; storefrontAccessToken: string }): Sdk {
  const address = `${config.baseUrl.replace(/\/$/, '')}/api/2026-04/graphql.json`;
  const headers = { [STOREFRONT_TOKEN_HEADER]: config.storefrontAccessToken };
  return getSdk(createGraphQLClient(address, createHttpClient({ headers })));
}
