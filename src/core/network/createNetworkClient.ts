import { createHttpClient } from '@framework/http/createHttpClient';
import type { AxiosInstance, AxiosResponse, CreateAxiosDefaults } from 'axios';

type NetworkClientOptions = CreateAxiosDefaults & {
  /** Receives every successful response, and returns the one for the caller. */
  responseIntercept?: (response: AxiosResponse) => AxiosResponse | Promise<AxiosResponse>;
  /** Receives every failure, including HTTP errors. Returns a result instead, or throws. */
  responseError?: (error: unknown) => unknown;
};

/** Creates an HTTP client with handlers for its responses and failures. */
export function createNetworkClient(options: NetworkClientOptions = {}): AxiosInstance {
  const { responseIntercept, responseError, ...settings } = options;
  const client = createHttpClient(settings);
  if (responseIntercept || responseError) {
    client.interceptors.response.use(responseIntercept, responseError);
  }
  return client;
}
