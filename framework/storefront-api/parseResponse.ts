import { isObject } from '@framework/guards/isObject';
import type { FailedResponse, GraphQLFault } from './GraphQLClientError';

const isFault = (value: unknown): value is GraphQLFault =>
  isObject(value) && typeof value.message === 'string';

/**
 * Parses the data, errors, or both from a response's body. A body that is not a GraphQL response is returned as text.
 */
export function parseResponse(text: string): Omit<FailedResponse, 'status'> {
  try {
    const response: unknown = JSON.parse(text);
    if (!isObject(response)) return { error: text };
    const { data, errors } = response;
    const faults = Array.isArray(errors) ? errors.filter(isFault) : [];
    if (faults.length > 0) return { data, errors: faults };
    if (isObject(data)) return { data };
  } catch {
    // The body is not JSON, for example a gateway's web page.
  }
  return { error: text };
}
