import { RESPONSE_TIMEOUT_MS } from '@platform/network/responseTimeout';
import axios, { type AxiosInstance, type CreateAxiosDefaults } from 'axios';
import { sendWithRetry } from './sendWithRetry';

let readiness: Promise<unknown> = Promise.resolve();

/** Delays all requests until this promise has settled, for example because they need the user agent. */
export function holdRequests(until: Promise<unknown>): void {
  readiness = until;
}

/**
 * Creates all HTTP clients of the app. Requests time out if a service doesn't respond. No cookies are sent: a phone
 * would start its web view for the first request, and include the cookies of the signed-in customer, although some URLs
 * come from posts and pages.
 */
export function createHttpClient(settings?: CreateAxiosDefaults): AxiosInstance {
  const client = axios.create({ timeout: RESPONSE_TIMEOUT_MS, withCredentials: false, ...settings });
  client.interceptors.request.use(async (request) => {
    await readiness;
    return request;
  });
  const { adapter } = client.defaults;
  client.defaults.adapter = (request) => sendWithRetry(request, axios.getAdapter(adapter, request));
  return client;
}
