import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { allowHeaders } from '@platform/requestHeaders';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { logError } from '@/core/logging/console';
import { logSentryError } from '@/core/logging/crashReports';
import { getUserAgent } from '@/core/utilities/device';
import { watchSignOut } from '@/state/session/signOut/signOuts';
import { replaceVoskAccessToken } from './accessToken';
import { isVoskTokenExpired } from './expiry';
import { getCoordinates } from './getCoordinates';
import { checkVersion, getAppHeaders, PlainVoskDataSource } from './PlainVoskDataSource';
import { getVoskAccessToken } from './secureItems';

async function getAccessToken(assertSignedIn: () => void): Promise<string> {
  const pair = await getVoskAccessToken();
  if (!pair || !isVoskTokenExpired(pair.expiresAt)) return pair?.accessToken ?? '';
  return (await replaceVoskAccessToken(pair.accessToken, assertSignedIn)).accessToken;
}

/** A device that won't say where it is holds no request up. */
async function getLocationHeaders(updateLocation: boolean) {
  const coordinates = await getCoordinates(updateLocation).catch(logError);
  return { Latitude: coordinates?.latitude ?? '', Longitude: coordinates?.longitude ?? '' };
}

/** One region's back-end, as it answers the signed-in customer. */
export class VoskDataSource extends PlainVoskDataSource {
  /**
   * With "updateLocation" among the variables, which is not sent, the request says where the device is now, not where
   * it was last.
   */
  async authGraphQLSpecificRequest<Answer>(document: string, given: object = {}): Promise<Answer> {
    const assertSignedIn = watchSignOut();
    const { updateLocation, ...variables }: { updateLocation?: unknown } = given;
    const location = await getLocationHeaders(updateLocation === true);
    const accessToken = await getAccessToken(assertSignedIn);
    const headers = { ...(await getAppHeaders()), ...location, 'User-Agent': await getUserAgent() };

    /** What comes back after the customer has signed out reaches nobody. */
    const send = async (token: string): Promise<Answer> => {
      assertSignedIn();
      const sent = allowHeaders({ 'Access-Token': token, ...headers });
      return this.client.request<Answer>(document, variables, sent).finally(assertSignedIn);
    };

    try {
      return await send(accessToken);
    } catch (error) {
      assertSignedIn();
      // The token of an entry in a store is a proof, like the customer's own.
      const { token: _token, ...told }: { token?: unknown } = given;
      const request = { headers, query: document, variables: told };
      logSentryBreadcrumb('GraphQL Error', {
        category: 'graphql.error',
        type: 'error',
        data: { error, ...request },
      });
      if (!(error instanceof GraphQLClientError)) throw error;
      const { data, status } = error.response;
      if (data) {
        logSentryError(error, 'graphql', { data: { errorData: data, ...request } });
        // An answer with gaps: the schema allows them anywhere.
        return data as Answer;
      }
      if (status !== 401) {
        checkVersion(error);
        throw error;
      }
    }
    return send((await replaceVoskAccessToken(accessToken, assertSignedIn)).accessToken);
  }

  /** A query of one record. */
  authGraphQLRequest<Answer>(document: string, variables?: object): Promise<Answer> {
    return this.authGraphQLSpecificRequest(document, variables);
  }

  /** A query of a list. */
  authGraphQLArrayRequest<Answer>(document: string, variables?: object): Promise<Answer> {
    return this.authGraphQLSpecificRequest(document, variables);
  }

  /** A query of several things at once. */
  authGraphQLMultiRequest<Answer>(document: string, variables?: object): Promise<Answer> {
    return this.authGraphQLSpecificRequest(document, variables);
  }

  authGraphQLMutationRequest<Answer>(document: string, variables?: object): Promise<Answer> {
    return this.authGraphQLSpecificRequest(document, variables);
  }

  /** A query of one page of a list. */
  authGraphQLPaginatedRequest<Answer>(document: string, variables?: object): Promise<Answer> {
    return this.authGraphQLSpecificRequest(document, variables);
  }
}
