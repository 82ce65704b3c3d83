import { createGraphQLClient, type GraphQLClient } from '@framework/storefront-api/graphQLClient';
import { getNetwork, type NetworkConfig } from '@offered/framework/storefront-api/getNetwork';

export function createShopifyClient({
  baseUrl,
  ...config
}: NetworkConfig & { baseUrl: string }): GraphQLClient {
  const endpoint = `${baseUrl.replace(/\/$/, '')}/api/2026-04/graphql.json`;
  return createGraphQLClient(endpoint, getNetwork(endpoint, config));
}
