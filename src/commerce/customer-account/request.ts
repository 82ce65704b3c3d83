import {
  type AxiosInstance,
  type AxiosRequestConfig,
  type AxiosResponse,
  type CreateAxiosDefaults,
  isAxiosError,
} from 'axios';
import { createNetworkClient } from '@/core/network/createNetworkClient';
import { during } from '@/core/session/session';

type Answer = Pick<AxiosResponse<unknown>, 'data' | 'headers' | 'status'>;

const makeClient = (settings?: CreateAxiosDefaults) =>
  createNetworkClient({ validateStatus: () => true, ...settings });

let client: AxiosInstance | undefined;

/**
 * Sends a request to the identity service; answers of any status count as answers. Requests contain secrets, so these
 * are removed from the error when there is no answer.
 */
export async function request(config: AxiosRequestConfig): Promise<Answer> {
  client ??= makeClient();
  return send(client, config);
}

/** Sends a request as the login page would, with the web views' cookies on a phone: they hold the page's session. */
export const requestAsPage = (config: AxiosRequestConfig): Promise<Answer> =>
  send(makeClient({ withCredentials: undefined }), config);

async function send(sender: AxiosInstance, config: AxiosRequestConfig): Promise<Answer> {
  try {
    return await during(sender.request<unknown>(config));
  } catch (error) {
    if (isAxiosError(error)) {
      const [url] = config.url?.split('?') ?? [];
      Object.assign(error, { config: { method: config.method, url }, request: undefined });
    }
    throw error;
  }
}
