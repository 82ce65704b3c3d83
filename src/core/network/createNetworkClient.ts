import { createHttpClient } from '@framework/http/createHttpClient';
import type { AxiosInstance, AxiosResponse, CreateAxiosDefaults } from 'axios';

type NetworkClientOptions = CreateAxiosDefaults & {
  /** Receives every successful response and gives the one handed on. */
  responseIntercept?: (response: AxiosResponse) => AxiosResponse | Promise<AxiosResponse>;
  /** Receives every failure, a failed status included, and gives a result in its place or fails again. */
  responseError?: (error: unknown) => unknown;
};

/** A client with the app's own steps for what is answered. */
export function createNetworkClient(options: NetworkClientOptions = {}): AxiosInstance {
  const { responseIntercept, responseError, ...settings } = options;
  const client = createHttpClient(settings);
  if (responseIntercept || responseError) {
    client.interceptors.response.use(responseIntercept, responseError);
  }
  return client;
}
