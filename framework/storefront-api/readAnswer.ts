import { isObject } from '@framework/guards/isObject';
import type { FailedResponse, GraphQLFault } from './GraphQLClientError';

const isFault = (value: unknown): value is GraphQLFault =>
  isObject(value) && typeof value.message === 'string';

/** The body is asked for as bytes, but an interceptor may have read them. */
function readText(body: unknown): string {
  if (typeof body === 'string') return body;
  return body instanceof ArrayBuffer || ArrayBuffer.isView(body) ? new TextDecoder().decode(body) : '';
}

/** What a response's body says: data, errors or both, or its text when it is no GraphQL answer. */
export function readAnswer(body: unknown): Omit<FailedResponse, 'status'> {
  const text = readText(body);
  try {
    const answer: unknown = JSON.parse(text);
    if (!isObject(answer)) return { error: text };
    const { data, errors } = answer;
    const faults = Array.isArray(errors) ? errors.filter(isFault) : [];
    if (faults.length > 0) return { data, errors: faults };
    if (isObject(data)) return { data };
  } catch {
    // A gateway's page, say.
  }
  return { error: text };
}
