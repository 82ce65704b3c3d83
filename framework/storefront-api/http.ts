import { pickRetryHeaders } from '@framework/http/readRetryAfter';
import type { AxiosError, AxiosInstance } from 'axios';

/** The client for all requests to the storefront. Its owner configures headers, interceptors, and timeouts. */
export type HttpClient = AxiosInstance;

export const STOREFRONT_TOKEN_HEADER = 'X-Shopify-Storefront-Access-Token';

/**
 * Removes the request from an error before it is reported, because requests contain tokens, passwords, and card
 * numbers. The response's text is removed as well, because it may quote them.
 */
export function withoutRequest(error: AxiosError): AxiosError {
  const { config, response } = error;
  Object.assign(error, {
    config: { method: config?.method, url: config?.url },
    request: undefined,
    response: response && { headers: pickRetryHeaders(response.headers), status: response.status },
  });
  return error;
}

export const isSuccess = (status: number): boolean => status >= 200 && status < 300;
