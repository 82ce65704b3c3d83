import { getNetwork, type NetworkConfig } from '@framework/offered/storefront-api/getNetwork';
import { createGraphQLClient, type GraphQLClient } from '@framework/storefront-api/graphQLClient';

export function createShopifyClient({
  baseUrl,
  ...config
}: NetworkConfig & { baseUrl: string }): GraphQLClient {
  const endpoint = `${baseUrl.replace(/\/$/, '')}/api/2026-04/graphql.json`;
  return createGraphQLClient(endpoint, getNetwork(endpoint, config));
}
