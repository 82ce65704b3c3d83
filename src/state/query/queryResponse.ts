import { isObject } from '@framework/guards/isObject';

/** A response with the variables of its request, for breadcrumbs. Only the data is cached. */
export type QueryResponse<T> = { data: T | null | undefined; variables: unknown };

export type Result<T> = T | QueryResponse<T> | null | undefined;

export const isQueryResponse = <T>(result: Result<T>): result is QueryResponse<T> =>
  isObject(result) && 'data' in result && 'variables' in result;

/** Thrown for a response without the requested data. */
export class MissingDataError extends Error {
  constructor() {
    super('The response lacks the requested data.');
  }
}
