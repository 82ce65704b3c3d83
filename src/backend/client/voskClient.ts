import type { VoskConfig } from '@framework/env/config';
import { appVersion, env } from '@framework/env/env';
import { createHttpClient } from '@framework/http/createHttpClient';
import { createGraphQLClient, type GraphQLClient } from '@framework/storefront-api/graphQLClient';
import { removeForbiddenHeaders } from '@platform/network/requestHeaders';
import { syncServiceTime } from '@/core/dates/serviceTime';
import { getLocale } from '@/core/locale/getLocale';
import { getDeviceId } from '@/core/utilities/device';

function createClient({ domain, headers }: VoskConfig): GraphQLClient {
  const httpClient = createHttpClient({ baseURL: domain, headers: removeForbiddenHeaders(headers) });
  httpClient.interceptors.response.use(syncServiceTime);
  return createGraphQLClient(domain, httpClient);
}

let client: GraphQLClient | undefined;

/** Returns the client of the region's loyalty back-end. Created once, since a change of the region restarts the app. */
export async function getVoskClient(): Promise<GraphQLClient> {
  const { region } = await getLocale();
  client ??= createClient(env.dataSource.vosk[region]);
  return client;
}

/** Returns headers for every request: they identify the app and the device, and set the language of the response. */
export const getAppHeaders = async () => ({
  'Accept-Language': (await getLocale()).language,
  'Build-Version': appVersion,
  'Device-Id': await getDeviceId(),
});
