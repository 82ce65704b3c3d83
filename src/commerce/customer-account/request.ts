import { type AxiosInstance, type AxiosRequestConfig, type AxiosResponse, isAxiosError } from 'axios';
import { createNetworkClient } from '@/core/network/createNetworkClient';
import { during } from '@/core/session/session';

type Answer = Pick<AxiosResponse<unknown>, 'data' | 'headers' | 'status'>;

let client: AxiosInstance | undefined;

/**
 * Every status is an answer. What is sent here signs somebody in, so the failure of a request that gets no answer keeps
 * nothing of it: whoever catches it may log it.
 */
export async function request(config: AxiosRequestConfig): Promise<Answer> {
  client ??= createNetworkClient({ validateStatus: () => true });
  try {
    return await during(client.request<unknown>(config));
  } catch (error) {
    if (isAxiosError(error)) {
      const [url] = config.url?.split('?') ?? [];
      Object.assign(error, { config: { method: config.method, url }, request: undefined });
    }
    throw error;
  }
}
