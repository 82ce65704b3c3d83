import { type AxiosInstance, type AxiosRequestConfig, type AxiosResponse, isAxiosError } from 'axios';
import { createNetworkClient } from '@/core/network/createNetworkClient';
import { during } from '@/core/session/session';

type Answer = Pick<AxiosResponse<unknown>, 'data' | 'headers' | 'status'>;

let client: AxiosInstance | undefined;

/**
 * Sends a request to the identity service; answers of any status count as answers. Requests contain secrets, so these
 * are removed from the error when there is no answer.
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
