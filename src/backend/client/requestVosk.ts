import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import type { RequestArguments, TypedDocument } from '@framework/storefront-api/TypedDocument';
import { removeForbiddenHeaders } from '@platform/network/requestHeaders';
import { logSentryBreadcrumb } from '@/core/logging/breadcrumbs';
import { logError } from '@/core/logging/console';
import { logSentryError } from '@/core/logging/crashReports';
import { duringSession, SessionOverError } from '@/core/session/session';
import { getAccessToken } from './accessToken';
import { getCoordinates } from './getCoordinates';
import { promptUpgradeIfUnsupported } from './promptUpgrade';
import { getAppHeaders, getVoskClient } from './voskClient';

const isEmpty = (data: object): boolean => Object.values(data).every((value) => value === null);

/** A device that fails to return its location does not stop the request. */
async function getHeaders(updateLocation?: boolean) {
  const coordinates = await getCoordinates(updateLocation).catch(logError);
  return {
    ...(await getAppHeaders()),
    Latitude: coordinates?.latitude ?? '',
    Longitude: coordinates?.longitude ?? '',
  };
}

export type RequestOptions = {
  /** Sends the device's current location instead of the last known one. */
  updateLocation?: boolean;
};

/** Sends a request to the region's loyalty back-end for the signed-in member. */
export async function requestVosk<Response, Variables, Name extends PropertyKey>(
  document: TypedDocument<Response, Variables>,
  ...[input, options]: RequestArguments<Variables, Name, [options?: RequestOptions]>
): Promise<Response> {
  const variables: { token?: unknown } = input ?? {};
  const { updateLocation } = options ?? {};
  // The device may need seconds to find its location.
  const [client, headers] = await duringSession(Promise.all([getVoskClient(), getHeaders(updateLocation)]));
  const send = (token: string) => {
    const allHeaders = removeForbiddenHeaders({ 'Access-Token': token, ...headers });
    return duringSession(client.request<Response, object>(document as string, variables, allHeaders));
  };

  const accessToken = await getAccessToken();
  try {
    return await send(accessToken);
  } catch (error) {
    if (error instanceof SessionOverError) throw error;
    // The token needed to enter a drawing in a store is a secret, so it isn't logged.
    const { token: _token, ...loggedVariables } = variables;
    const request = { headers, query: document, variables: { ...loggedVariables, updateLocation } };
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
}
