import { createGraphQLClient } from '@framework/storefront-api/graphQLClient';
import { getNetwork, type NetworkConfig } from '@framework/storefront-api/http';
import { getSdk, type Sdk } from './operations/operations';

export function createShopifySdk({ baseUrl, ...config }: NetworkConfig & { baseUrl: string }): Sdk {
  const endpoint = `${baseUrl.replace(/\/$/, '')}/api/2026-04/graphql.json`;
  return getSdk(createGraphQLClient(endpoint, getNetwork(endpoint, config)));
}
