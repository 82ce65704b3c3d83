import { isObject } from '@framework/guards/isObject';
import { defaultFieldResolver, GraphQLError, type GraphQLFieldResolver, isNonNullType } from 'graphql';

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

/** Creates a resolver that throws for required fields that a service doesn't implement yet. */
export const createFieldResolver =
  (service: string): GraphQLFieldResolver<unknown, unknown> =>
  (source, args, context, info) => {
    const value = defaultFieldResolver(source, args, context, info);
    if (value === undefined && isNonNullType(info.returnType)) {
      throw new GraphQLError(`The local ${service} has no ${info.parentType.name}.${info.fieldName} yet.`);
    }
    return value;
  };
