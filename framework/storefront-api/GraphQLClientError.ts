import { isSuccess } from './isSuccess';

export type GraphQLFault = { message: string; [detail: string]: unknown };

/** What came back in place of a clean answer. */
export type FailedResponse = {
  /** What the answer held all the same. */
  data?: unknown;
  errors?: readonly GraphQLFault[];
  /** The body's text, when it was no GraphQL answer. */
  error?: string;
  status: number;
};

/** Gateways answer with whole pages. */
const LONGEST_BODY = 500;

/** The answer's data may be a customer's: a message names only what came back empty. */
function emptyParts(data: unknown): unknown {
  if (typeof data !== 'object' || data === null) return data;
  return Object.fromEntries(Object.entries(data).filter(([, value]) => value === null));
}

function describe({ data, errors, error, status }: FailedResponse): string {
  const first = isSuccess(status) ? errors?.[0]?.message : undefined;
  const response = { data: emptyParts(data), errors, error: error?.slice(0, LONGEST_BODY), status };
  return `${first ?? `GraphQL Error (Code: ${status})`}: ${JSON.stringify({ response })}`;
}

/** An answer that is no clean success. It is made to be reported: nothing in it tells what was sent. */
export class GraphQLClientError extends Error {
  override name = 'GraphQLClientError';

  constructor(readonly response: FailedResponse) {
    super(describe(response));
    // Callers may read the data, but logs and reports, which list members, leave it out.
    Object.defineProperty(response, 'data', { enumerable: false });
  }
}
