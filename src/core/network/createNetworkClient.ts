import axios, { type AxiosInstance, type AxiosResponse, type CreateAxiosDefaults } from 'axios';

type NetworkClientOptions = CreateAxiosDefaults & {
  /** Receives every successful response and gives the one handed on. */
  responseIntercept?: (response: AxiosResponse) => AxiosResponse | Promise<AxiosResponse>;
  /** Receives every failure, a failed status included, and gives a result in its place or fails again. */
  responseError?: (error: unknown) => unknown;
};

export function createNetworkClient(options: NetworkClientOptions = {}): AxiosInstance {
  const { responseIntercept, responseError, ...settings } = options;
  const client = axios.create(settings);
  if (responseIntercept || responseError) {
    client.interceptors.response.use(responseIntercept, responseError);
  }
  return client;
}
