import { fail, ok, type Result } from '@framework/results/results';
import type { TKNetwork } from '@framework/ui-kit/network';
import { isAxiosError } from 'axios';
import { findCachedResponse, prepareCaching } from './responseCache';
import { type Body, stringifyBody } from './stringifyBody';

/** A request that a page sends to an endpoint, which may be any URL. */
export type EndpointRequest = {
  url: string;
  method: string;
  /** "json" or "formData". */
  contentType: string;
  body?: Body;
  headers?: Readonly<Record<string, string>>;
};

const contentTypes = new Map([
  ['json', 'application/json'],
  ['formData', 'application/x-www-form-urlencoded'],
]);

async function fetchResponse(network: TKNetwork, request: EndpointRequest): Promise<unknown> {
  const { body, contentType, headers, method, url } = request;
  const data = stringifyBody(body, contentType);
  const send = async () => {
    const response = await network.request({
      data,
      headers: { 'Content-Type': contentTypes.get(contentType), ...headers },
      method,
      url,
    });
    return response.data;
  };
  // Any other request must reach the server each time.
  if (data || method.toUpperCase() !== 'GET') return send();
  const cached = await findCachedResponse(url);
  if (cached) return cached.data;
  const cache = prepareCaching(url);
  const result = await send();
  // A text may be the error page of a gateway.
  if (typeof result !== 'string') cache(result);
  return result;
}

/**
 * Returns the part of an error that a page may read. The network client's own error contains the whole request, with
 * its keys and passwords.
 */
function toPageError(error: unknown) {
  const { message, name } = error instanceof Error ? error : new Error(String(error));
  const { data, status } = (isAxiosError(error) && error.response) || {};
  return { name, message, status, response: { data, status } };
}

/** Sends a request to an endpoint, and returns the body of the response. */
export async function requestEndpoint(
  network: TKNetwork,
  request: EndpointRequest,
): Promise<Result<unknown>> {
  try {
    return ok(await fetchResponse(network, request));
  } catch (error) {
    return fail(toPageError(error));
  }
}
