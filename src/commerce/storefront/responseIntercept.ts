import type { AxiosResponse } from 'axios';
import { MAX_RETRIES, ONE_SECOND_IN_MS } from '@/core/constants';
import { g } from '@/core/guards/g';
import { logInfo } from '@/core/logging/console';
import { createNetworkClient } from '@/core/network/createNetworkClient';
import { decodeArrayBufferResponse } from '@/core/utilities/decodeArrayBufferResponse';
import { delay } from '@/core/utilities/timing';

const THROTTLE_WAIT_MS = 5 * ONE_SECOND_IN_MS;

const hasErrors = g.object({ errors: g.array(g.object({ message: g.string() })) });

const isThrottled = (body: unknown) =>
  hasErrors(body) && body.errors.some(({ message }) => message.includes('Throttled'));

/** Decodes an answer. If the store has throttled the request, it is sent again after a pause. */
export async function responseIntercept(
  response: AxiosResponse<ArrayBuffer>,
): Promise<AxiosResponse<string>> {
  let answer = decodeArrayBufferResponse(response);
  for (let resends = 0; resends < MAX_RETRIES && isThrottled(answer.decodedData); resends += 1) {
    logInfo('Throttled, retrying again in 5s...');
    await delay(THROTTLE_WAIT_MS);
    answer = decodeArrayBufferResponse(await createNetworkClient().request<ArrayBuffer>(response.config));
  }
  return answer.updatedResponse;
}
