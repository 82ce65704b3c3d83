import { createHttpClient } from '@framework/http/createHttpClient';
import type { AxiosInstance, AxiosResponse, CreateAxiosDefaults } from 'axios';

type NetworkClientOptions = CreateAxiosDefaults & {
  /** Receives every successful response, and returns the one that the caller gets. */
  responseIntercept?: (response: AxiosResponse) => AxiosResponse | Promise<AxiosResponse>;
  /** Receives every failure, also a failed status. Gives a result in its place, or throws. */
  responseError?: (error: unknown) => unknown;
};

/** Makes an HTTP client with handlers for its responses and failures. */
export function createNetworkClient(options: NetworkClientOptions = {}): AxiosInstance {
  const { responseIntercept, responseError, ...settings } = options;
  const client = createHttpClient(settings);
  if (responseIntercept || responseError) {
    client.interceptors.response.use(responseIntercept, responseError);
  }
  return client;
}
