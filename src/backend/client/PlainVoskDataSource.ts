import type { VoskConfig } from '@framework/env/config';
import { appVersion } from '@framework/env/env';
import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { createGraphQLClient, type GraphQLClient } from '@framework/storefront-api/graphQLClient';
import type { HttpClient } from '@framework/storefront-api/http';
import { allowHeaders } from '@platform/network/requestHeaders';
import { createNetworkClient } from '@/core/network/createNetworkClient';
import { getDeviceId } from '@/core/utilities/device';
import { accessTokenCreateMutation, accessTokenRefreshMutation } from './accessToken.documents';
import type { AccessTokenCreateV2Mutation, AccessTokenRefreshMutation } from './accessToken.generated';
import { promptUpgrade } from './promptUpgrade';

/** Asks the shopper to update the app when the back-end refuses this version. */
export function checkVersion(error: unknown): void {
  if (error instanceof GraphQLClientError && error.response.error === 'Unsupported Version') promptUpgrade();
}

/** Headers that identify the app and the device, sent with every request. */
export const getAppHeaders = async () => ({
  'Build-Version': appVersion,
  'Device-Id': await getDeviceId(),
});

/** The requests to a region's loyalty back-end that need no signed-in member. */
export class PlainVoskDataSource {
  readonly network: HttpClient;
  readonly client: GraphQLClient;

  constructor({ domain, headers }: VoskConfig) {
    this.network = createNetworkClient({ baseURL: domain, headers: allowHeaders(headers) });
    this.client = createGraphQLClient(domain, this.network);
  }

  async graphQLRequest<Answer>(document: string, variables?: object): Promise<Answer> {
    const headers = await getAppHeaders();
    try {
      return await this.client.request<Answer>(document, variables, headers);
    } catch (error) {
      checkVersion(error);
      throw error;
    }
  }

  graphQLMutationRequest<Answer>(document: string, variables?: object): Promise<Answer> {
    return this.graphQLRequest(document, variables);
  }

  /** Gets tokens for a customer who has signed in at the shop. */
  createAccessTokenV2(shopifyCustomerId: string, shopifyCustomerAccessToken: string) {
    return this.graphQLMutationRequest<AccessTokenCreateV2Mutation>(accessTokenCreateMutation, {
      shopifyCustomerId,
      shopifyCustomerAccessToken,
    });
  }

  /** Unlike `createAccessTokenV2`, takes the customer's id in encoded form. */
  refreshAccessToken(shopifyCustomerId: string, refreshToken: string) {
    return this.graphQLMutationRequest<AccessTokenRefreshMutation>(accessTokenRefreshMutation, {
      shopifyCustomerId,
      refreshToken,
    });
  }
}
