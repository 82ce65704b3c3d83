import { type AxiosInstance, type AxiosRequestConfig, isAxiosError } from 'axios';
import { createNetworkClient } from '@/core/network/createNetworkClient';
import { during } from '@/core/session/session';

let client: AxiosInstance | undefined;

/**
 * Every status is an answer. What is sent here signs somebody in, so the failure of a request that gets no answer keeps
 * nothing of it: whoever catches it may log it.
 */
export async function request(config: AxiosRequestConfig): Promise<{ status: number; data: unknown }> {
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
