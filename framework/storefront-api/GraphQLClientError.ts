import type { TimeHeaders } from '@framework/http/readRetryAfter';
import { isSuccess } from './isSuccess';

export type GraphQLFault = { message: string; [detail: string]: unknown };

/** A failed answer of the storefront. */
export type FailedResponse = {
  /** The data that came with the errors. */
  data?: unknown;
  errors?: readonly GraphQLFault[];
  /** The body's text, when it is not a GraphQL answer. */
  error?: string;
  /** The headers by which a busy service says when to retry. */
  headers?: TimeHeaders;
  status: number;
};

/** Cuts long bodies in error messages: gateways answer with whole web pages. */
const LONGEST_BODY = 500;

/** Picks the fields that came back empty. The others may hold a customer's data, unfit for a message. */
function emptyParts(data: unknown): unknown {
  if (typeof data !== 'object' || data === null) return data;
  return Object.fromEntries(Object.entries(data).filter(([, value]) => value === null));
}

function describe({ data, errors, error, status }: FailedResponse): string {
  const first = isSuccess(status) ? errors?.[0]?.message : undefined;
  const response = { data: emptyParts(data), errors, error: error?.slice(0, LONGEST_BODY), status };
  return `${first ?? `GraphQL Error (Code: ${status})`}: ${JSON.stringify({ response })}`;
}

/** A failed request to the storefront. Reports may contain the error: it holds nothing that was sent. */
export class GraphQLClientError extends Error {
  override name = 'GraphQLClientError';

  constructor(readonly response: FailedResponse) {
    super(describe(response));
    // Callers can read the data, but logs and reports skip it, because they list only enumerable members.
    Object.defineProperty(response, 'data', { enumerable: false });
  }
}

/** Whether a service has answered a request with nothing but its reasons. */
export const isRefusal = (error: unknown): boolean =>
  error instanceof GraphQLClientError && isSuccess(error.response.status);
