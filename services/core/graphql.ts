import { isObject } from '@framework/guards/isObject';

export type GraphQLRequest = {
  query: string;
  operationName?: string | null;
  variables?: Record<string, unknown> | null;
};

const isRequest = (value: unknown): value is GraphQLRequest =>
  isObject(value) &&
  typeof value.query === 'string' &&
  (value.operationName == null || typeof value.operationName === 'string') &&
  (value.variables == null || isObject(value.variables));

/** Parses a request body as a GraphQL request. Returns undefined for any other body. */
export function readGraphQLRequest(body: string): GraphQLRequest | undefined {
  try {
    const value: unknown = JSON.parse(body);
    return isRequest(value) ? value : undefined;
  } catch {
    return undefined;
  }
}
