import { isObject } from '../guards/isObject';

export const TOO_MANY_REQUESTS = 429;

/**
 * Returns whether the failure of a request may be temporary: there was no response, or the service was busy or had an
 * internal error.
 */
export function isTransient(failure: unknown): boolean {
  const response = isObject(failure) ? failure.response : undefined;
  const status = isObject(response) ? Number(response.status) : 500;
  return status >= 500 || status === TOO_MANY_REQUESTS;
}
