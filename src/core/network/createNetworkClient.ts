import axios, { type AxiosInstance, type AxiosResponse, type CreateAxiosDefaults } from 'axios';
import { ONE_SECOND_IN_MS } from '@/core/constants';

/** Longer than a store that is asked too much makes its customers wait. After it, a change may have been made or not. */
const ANSWER_TIMEOUT_MS = 30 * ONE_SECOND_IN_MS;

type NetworkClientOptions = CreateAxiosDefaults & {
  /** Receives every successful response and gives the one handed on. */
  responseIntercept?: (response: AxiosResponse) => AxiosResponse | Promise<AxiosResponse>;
  /** Receives every failure, a failed status included, and gives a result in its place or fails again. */
  responseError?: (error: unknown) => unknown;
};

/** Every request ends: a service that never answers is a failure like any other. */
export function createNetworkClient(options: NetworkClientOptions = {}): AxiosInstance {
  const { responseIntercept, responseError, ...settings } = options;
  const client = axios.create({ timeout: ANSWER_TIMEOUT_MS, ...settings });
  if (responseIntercept || responseError) {
    client.interceptors.response.use(responseIntercept, responseError);
  }
  return client;
}
