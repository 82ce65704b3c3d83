import { createHttpClient } from '@framework/http/createHttpClient';
import {
  type AxiosInstance,
  type AxiosRequestConfig,
  type AxiosResponse,
  type CreateAxiosDefaults,
  isAxiosError,
} from 'axios';
import { isNetworkError } from '@/core/changes/isOutcomeUnknown';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { delayUntilResume } from '@/core/query/resume';
import { duringSession } from '@/core/session/session';
import { TOKENS_TIMEOUT_MS } from './constants';

type Response = Pick<AxiosResponse<unknown>, 'data' | 'headers' | 'status'>;

const createClient = (settings?: CreateAxiosDefaults) =>
  createHttpClient({ validateStatus: () => true, ...settings });

let client: AxiosInstance | undefined;

/**
 * Sends a request to the identity service. Resolves for every HTTP status. Requests contain secrets, so these are
 * removed from the error when there is no response.
 */
export async function request(config: AxiosRequestConfig): Promise<Response> {
  client ??= createClient();
  return send(client, config);
}

/**
 * Sends a request that may safely arrive twice, and retries it with backoff while the connection fails: the shopper may
 * be in a tunnel while they sign in.
 */
export async function requestWithRetries(config: AxiosRequestConfig): Promise<Response> {
  const deadline = performance.now() + TOKENS_TIMEOUT_MS;
  for (let wait = ONE_SECOND_IN_MS; ; wait *= 2) {
    const timeout = Math.max(deadline - performance.now(), ONE_SECOND_IN_MS);
    try {
      return await request({ ...config, isIdempotent: true, timeout });
    } catch (error) {
      if (!isNetworkError(error) || performance.now() + wait >= deadline) throw error;
      await duringSession(delayUntilResume(wait));
    }
  }
}

/**
 * Sends a request as the login page would: on a phone with the web views' cookies, which contain the page's session.
 */
export const requestWithLoginPageCookies = (config: AxiosRequestConfig): Promise<Response> =>
  send(createClient({ withCredentials: undefined }), config);

async function send(sender: AxiosInstance, config: AxiosRequestConfig): Promise<Response> {
  try {
    return await duringSession(sender.request<unknown>(config));
  } catch (error) {
    if (isAxiosError(error)) {
      const [url] = config.url?.split('?') ?? [];
      Object.assign(error, { config: { method: config.method, url }, request: undefined });
    }
    throw error;
  }
}
