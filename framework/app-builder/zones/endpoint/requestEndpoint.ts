import { outputToString } from '@framework/app-builder/dql/pipes/outputToString';
import { createHttpClient } from '@framework/http/createHttpClient';
import { fail, ok, type Result } from '@framework/results/results';
import { encodeForm } from '@framework/text/encodeForm';
import { isAxiosError } from 'axios';
import { findCachedResponse, prepareCaching } from './responseCache';

type Body = Readonly<Record<string, unknown>>;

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

/** Prepares a body for sending: an object for JSON, which the client serializes, and encoded text for a form. */
export function stringifyBody(body: Body | undefined, contentType: string): Body | string | undefined {
  if (contentType === 'json') return body;
  return body && contentType === 'formData' ? encodeForm(body, outputToString) : undefined;
}

async function fetchResponse({ body, contentType, headers, method, url }: EndpointRequest): Promise<unknown> {
  const data = stringifyBody(body, contentType);
  // Any other request must reach the server each time.
  const isCacheable = !data && method.toUpperCase() === 'GET';
  const cached = isCacheable && (await findCachedResponse(url));
  if (cached) return cached.data;
  const cache = isCacheable ? prepareCaching(url) : undefined;
  const response = await createHttpClient().request<unknown>({
    data,
    headers: { 'Content-Type': contentTypes.get(contentType), ...headers },
    method,
    url,
  });
  // A text may be the error page of a gateway.
  if (typeof response.data !== 'string') cache?.(response.data);
  return response.data;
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
export async function requestEndpoint(request: EndpointRequest): Promise<Result<unknown>> {
  try {
    return ok(await fetchResponse(request));
  } catch (error) {
    return fail(toPageError(error));
  }
}
