import { isObject } from '@framework/guards/isObject';
import { createHttpClient } from '@framework/http/createHttpClient';
import type { AxiosResponse } from 'axios';
import { MAX_RETRIES, ONE_SECOND_IN_MS } from '@/core/constants';
import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { logInfo } from '@/core/logging/console';
import { delay } from '@/core/utilities/timing';

const THROTTLE_WAIT_MS = 5 * ONE_SECOND_IN_MS;

const hasErrors = g.object({ errors: g.array(g.object({ message: g.string() })) });

/** Parses only responses that contain the word, since lists of products are long. */
function isThrottled(response: AxiosResponse<string>): boolean {
  if (!response.data.includes('Throttled')) return false;
  const body = parseJSON(response.data, isObject);
  return hasErrors(body) && body.errors.some(({ message }) => message.includes('Throttled'));
}

/** Response interceptor of the storefront clients: after a pause, retries a request that the store has throttled. */
export async function responseIntercept(response: AxiosResponse<string>): Promise<AxiosResponse<string>> {
  let latest = response;
  for (let retries = 0; retries < MAX_RETRIES && isThrottled(latest); retries += 1) {
    logInfo('Throttled, retrying again in 5s...');
    await delay(THROTTLE_WAIT_MS);
    latest = await createHttpClient().request<string>(response.config);
  }
  return latest;
}
