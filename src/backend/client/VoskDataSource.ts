import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { allowHeaders } from '@platform/requestHeaders';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { logError } from '@/core/logging/console';
import { logSentryError } from '@/core/logging/crashReports';
import { during, SessionOver } from '@/core/session/session';
import { getUserAgent } from '@/core/utilities/device';
import { getAccessToken } from './accessToken';
import { getCoordinates } from './getCoordinates';
import { checkVersion, getAppHeaders, PlainVoskDataSource } from './PlainVoskDataSource';

const isEmpty = (data: object): boolean => Object.values(data).every((value) => value === null);

/** A device that won't say where it is holds no request up. */
async function getHeaders(updateLocation: boolean) {
  const coordinates = await getCoordinates(updateLocation).catch(logError);
  return {
    ...(await getAppHeaders()),
    Latitude: coordinates?.latitude ?? '',
    Longitude: coordinates?.longitude ?? '',
    'User-Agent': await getUserAgent(),
  };
}

/** One region's back-end, as it answers the signed-in customer. */
export class VoskDataSource extends PlainVoskDataSource {
  /**
   * With "updateLocation" among the variables, which is not sent, the request says where the device is now, not where
   * it was last.
   */
  async authGraphQLSpecificRequest<Answer>(document: string, given: object = {}): Promise<Answer> {
    const { updateLocation, ...variables }: { updateLocation?: unknown } = given;
    // The device may take seconds to say where it is.
    const headers = await during(getHeaders(updateLocation === true));
    const send = (token: string): Promise<Answer> =>
      during(this.client.request(document, variables, allowHeaders({ 'Access-Token': token, ...headers })));

    const accessToken = await getAccessToken();
    try {
      return await send(accessToken);
    } catch (error) {
      if (error instanceof SessionOver) throw error;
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
      const isChanging = document.trimStart().startsWith('mutation');
      // A change of which nothing came back was refused.
      if (data && !(isChanging && isEmpty(data))) {
        logSentryError(error, 'graphql', { data: { errorData: data, ...request } });
        // An answer with gaps: the schema allows them anywhere.
        return data as Answer;
      }
      if (status !== 401) {
        checkVersion(error);
        throw error;
      }
    }
    return send(await getAccessToken(accessToken));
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
