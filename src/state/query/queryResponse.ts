import { g } from '@/core/guards/g';
import { objectGuard } from '@/core/guards/guards';

/** A GraphQL response with the query that fetched it. Only the data is cached. */
export type QueryResponse<T> = { data: T | null | undefined; query?: unknown; variables?: unknown };

export type Result<T> = T | QueryResponse<T> | null | undefined;

const hasData = g.object({ data: g.nonNullable() });
/** Identifies a response by its properties, since its `data` may be null. */
const hasQuery = objectGuard('data', 'query');

export const isQueryResponse = <T>(result: Result<T>): result is QueryResponse<T> =>
  hasData(result) || hasQuery(result);

/** Thrown for a response without the requested data. */
export class MissingDataError extends Error {
  constructor() {
    super('The response lacks the requested data.');
  }
}

/** Returns the part of a response to cache. A missing value becomes null, since the cache rejects `undefined`. */
export const toCacheData = <T>(result: Result<T>): T | null =>
  (isQueryResponse(result) ? result.data : result) ?? null;
