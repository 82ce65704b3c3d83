import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import type { RequestArguments, TypedDocument } from '@framework/storefront-api/TypedDocument';
import { removeForbiddenHeaders } from '@platform/network/requestHeaders';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { logError } from '@/core/logging/console';
import { logSentryError } from '@/core/logging/crashReports';
import { duringSession, SessionOverError } from '@/core/session/session';
import { getAccessToken } from './accessToken';
import { BaseVoskDataSource, getAppHeaders, promptUpgradeIfUnsupported } from './BaseVoskDataSource';
import { getCoordinates } from './getCoordinates';

const isEmpty = (data: object): boolean => Object.values(data).every((value) => value === null);

/** A device that fails to return its location does not stop the request. */
async function getHeaders(updateLocation: boolean) {
  const coordinates = await getCoordinates(updateLocation).catch(logError);
  return {
    ...(await getAppHeaders()),
    Latitude: coordinates?.latitude ?? '',
    Longitude: coordinates?.longitude ?? '',
  };
}

/** Sends requests to a region's loyalty back-end for the signed-in member. */
export class VoskDataSource extends BaseVoskDataSource {
  /**
   * Sends a request with the member's token. The variable `updateLocation` is not sent: with it, the request contains
   * the device's current location instead of the last known one.
   */
  authGraphQLSpecificRequest = async <Response, Variables, Name extends PropertyKey>(
    document: TypedDocument<Response, Variables>,
    ...[input]: RequestArguments<Variables & { updateLocation?: boolean }, Name>
  ): Promise<Response> => {
    const allVariables: { token?: unknown; updateLocation?: boolean } = input ?? {};
    const { updateLocation, ...variables } = allVariables;
    // The device may need seconds to find its location.
    const headers = await duringSession(getHeaders(updateLocation === true));
    const send = (token: string) => {
      const allHeaders = removeForbiddenHeaders({ 'Access-Token': token, ...headers });
      return duringSession(this.client.request<Response, object>(document as string, variables, allHeaders));
    };

    const accessToken = await getAccessToken();
    try {
      return await send(accessToken);
    } catch (error) {
      if (error instanceof SessionOverError) throw error;
      // The token needed to enter a drawing in a store is a secret, so it isn't logged.
      const { token: _token, ...loggedVariables } = allVariables;
      const request = { headers, query: document, variables: loggedVariables };
      logSentryBreadcrumb('GraphQL Error', {
        category: 'graphql.error',
        type: 'error',
        data: { error, ...request },
      });
      if (!(error instanceof GraphQLClientError)) throw error;
      const { data, status } = error.response;
      const isMutation = document.trimStart().startsWith('mutation');
      // An empty response means that the mutation was refused.
      if (data && !(isMutation && isEmpty(data))) {
        logSentryError(error, 'graphql', { data: { errorData: data, ...request } });
        // A partial response counts as a success, since the schema allows null everywhere.
        return data as Response;
      }
      if (status !== 401) {
        promptUpgradeIfUnsupported(error);
        throw error;
      }
    }
    return send(await getAccessToken(accessToken));
  };

  /** Loads one record. */
  authGraphQLRequest = this.authGraphQLSpecificRequest;

  /** Loads a list. */
  authGraphQLArrayRequest = this.authGraphQLSpecificRequest;

  /** Loads several records or lists in one request. */
  authGraphQLMultiRequest = this.authGraphQLSpecificRequest;

  authGraphQLMutationRequest = this.authGraphQLSpecificRequest;

  /** Loads one page of a list. */
  authGraphQLPaginatedRequest = this.authGraphQLSpecificRequest;
}
