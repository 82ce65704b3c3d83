import { appVersion, env } from '@framework/env/env';
import { createHttpClient } from '@framework/http/createHttpClient';
import { createGraphQLClient, type GraphQLClient } from '@framework/storefront-api/graphQLClient';
import { removeForbiddenHeaders } from '@platform/network/requestHeaders';
import { syncServiceTime } from '@/core/dates/serviceTime';
import { getLocale } from '@/core/locale/getLocale';
import { getDeviceId } from '@/core/utilities/device';

/** Returns a client of the region's loyalty back-end. */
export async function getVoskClient(): Promise<GraphQLClient> {
  const { region } = await getLocale();
  const { domain, headers } = env.dataSource.vosk[region];
  const httpClient = createHttpClient({ baseURL: domain, headers: removeForbiddenHeaders(headers) });
  httpClient.interceptors.response.use(syncServiceTime);
  return createGraphQLClient(domain, httpClient);
}

/** Returns headers for every request: they identify the app and the device, and set the language of the response. */
export const getAppHeaders = async () => ({
  'Accept-Language': (await getLocale()).language,
  'Build-Version': appVersion,
  'Device-Id': await getDeviceId(),
});
