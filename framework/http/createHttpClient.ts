import { RESPONSE_TIMEOUT_MS } from '@platform/network/responseTimeout';
import axios, { type AxiosInstance, type CreateAxiosDefaults } from 'axios';
import { sendWithRetry } from './sendWithRetry';

let readiness: Promise<unknown> = Promise.resolve();

/** Makes every request wait until this has ended, for instance because it needs the app's name. */
export function holdRequests(until: Promise<unknown>): void {
  readiness = until;
}

/**
 * Makes every HTTP client of the app. The time limit turns a service's silence into a failure. No cookies are sent: a
 * phone would load its browser for the first request, and send those of its web views, where the customer is signed in.
 * Some URLs come from posts and pages.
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
