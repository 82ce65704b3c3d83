import type { AxiosResponse } from 'axios';
import { MAX_RETRIES, ONE_SECOND_IN_MS } from '@/core/constants';
import { g } from '@/core/guards/g';
import { logInfo } from '@/core/logging/console';
import { createNetworkClient } from '@/core/network/createNetworkClient';
import { decodeArrayBufferResponse } from '@/core/utilities/decodeArrayBufferResponse';
import { delay } from '@/core/utilities/timing';

const THROTTLE_WAIT_MS = 5 * ONE_SECOND_IN_MS;

const hasErrors = g.object({ errors: g.array(g.object({ message: g.string() })) });

/** Only a response with the word in it is parsed for this: lists of products are long. */
function isThrottled(response: AxiosResponse<string>): boolean {
  if (!response.data.includes('Throttled')) return false;
  const { decodedData } = decodeArrayBufferResponse(response);
  return hasErrors(decodedData) && decodedData.errors.some(({ message }) => message.includes('Throttled'));
}

/** The response hook of the storefront clients: retries a request that the store has throttled, after a pause. */
export async function responseIntercept(response: AxiosResponse<string>): Promise<AxiosResponse<string>> {
  let answer = response;
  for (let retries = 0; retries < MAX_RETRIES && isThrottled(answer); retries += 1) {
    logInfo('Throttled, retrying again in 5s...');
    await delay(THROTTLE_WAIT_MS);
    answer = await createNetworkClient().request<string>(response.config);
  }
  return answer;
}
