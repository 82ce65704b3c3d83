import type { RetryHeaders } from '@framework/http/readRetryAfter';
import { isSuccess } from './http';

export type GraphQLFault = { message: string; [detail: string]: unknown };

/** A failed response of the storefront. */
export type FailedResponse = {
  /** The data that came with the errors. */
  data?: unknown;
  errors?: readonly GraphQLFault[];
  /** The body's text, if it is not a GraphQL response. */
  error?: string;
  /** The headers with which a busy service sets the time of the retry. */
  headers?: RetryHeaders;
  status: number;
};

/** Truncates long bodies in error messages: gateways respond with whole web pages. */
const MAX_BODY_LENGTH = 500;

/** Returns only the fields that are null. Others may contain a customer's data, which must not appear in a message. */
function pickNullFields(data: unknown): unknown {
  if (typeof data !== 'object' || data === null) return data;
  return Object.fromEntries(Object.entries(data).filter(([, value]) => value === null));
}

function describe({ data, errors, error, status }: FailedResponse): string {
  const first = isSuccess(status) ? errors?.[0]?.message : undefined;
  const response = { data: pickNullFields(data), errors, error: error?.slice(0, MAX_BODY_LENGTH), status };
  return `${first ?? `GraphQL Error (Code: ${status})`}: ${JSON.stringify({ response })}`;
}

/** A failed request to the storefront. Safe to log, because it contains nothing that was sent. */
export class GraphQLClientError extends Error {
  override name = 'GraphQLClientError';

  constructor(readonly response: FailedResponse) {
    super(describe(response));
    // Callers can read the data, but logs and reports skip it, because they include only enumerable properties.
    Object.defineProperty(response, 'data', { enumerable: false });
  }
}

/** Returns whether a service has received a request but rejected it with GraphQL errors. */
export const isRefusal = (error: unknown): boolean =>
  error instanceof GraphQLClientError && isSuccess(error.response.status);
