import type { VoskConfig } from '@framework/env/config';
import { appVersion } from '@framework/env/env';
import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { createGraphQLClient, type GraphQLClient } from '@framework/storefront-api/graphQLClient';
import type { HttpClient } from '@framework/storefront-api/http';
import type { RequestArguments, TypedDocument } from '@framework/storefront-api/TypedDocument';
import { removeForbiddenHeaders } from '@platform/network/requestHeaders';
import { syncServiceTime } from '@/core/dates/serviceTime';
import { getLocale } from '@/core/locale/getLocale';
import { createNetworkClient } from '@/core/network/createNetworkClient';
import { getDeviceId } from '@/core/utilities/device';
import { accessTokenCreateMutation, accessTokenRefreshMutation } from './accessToken.documents';
import { promptUpgrade } from './promptUpgrade';

/** Asks the shopper to update the app if the back-end refuses this version. */
export function promptUpgradeIfUnsupported(error: unknown): void {
  if (error instanceof GraphQLClientError && error.response.error === 'Unsupported Version') promptUpgrade();
}

/** Returns headers for every request: they identify the app and the device, and set the language of the response. */
export const getAppHeaders = async () => ({
  'Accept-Language': (await getLocale()).language,
  'Build-Version': appVersion,
  'Device-Id': await getDeviceId(),
});

/** Sends the requests to a region's loyalty back-end that need no signed-in member. */
export class BaseVoskDataSource {
  readonly network: HttpClient;
  readonly client: GraphQLClient;

  constructor({ domain, headers }: VoskConfig) {
    this.network = createNetworkClient({
      baseURL: domain,
      headers: removeForbiddenHeaders(headers),
      responseIntercept: syncServiceTime,
    });
    this.client = createGraphQLClient(domain, this.network);
  }

  graphQLRequest = async <Response, Variables, Name extends PropertyKey>(
    document: TypedDocument<Response, Variables>,
    ...[variables]: RequestArguments<Variables, Name>
  ): Promise<Response> => {
    const headers = await getAppHeaders();
    try {
      return await this.client.request<Response, object>(document as string, variables, headers);
    } catch (error) {
      promptUpgradeIfUnsupported(error);
      throw error;
    }
  };

  graphQLMutationRequest = this.graphQLRequest;

  /** Requests tokens for a customer who has signed in at the shop. */
  createAccessTokenV2(shopifyCustomerId: string, shopifyCustomerAccessToken: string) {
    return this.graphQLMutationRequest(accessTokenCreateMutation, {
      shopifyCustomerId,
      shopifyCustomerAccessToken,
    });
  }

  /** Unlike `createAccessTokenV2`, expects the customer's id in Base64. */
  refreshAccessToken(shopifyCustomerId: string, refreshToken: string) {
    return this.graphQLMutationRequest(accessTokenRefreshMutation, {
      shopifyCustomerId,
      refreshToken,
    });
  }
}
