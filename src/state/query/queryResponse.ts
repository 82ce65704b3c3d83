import { objectGuard } from '@/core/guards/flat';
import { g } from '@/core/guards/g';

/** A response of a GraphQL source: data with the query that fetched it. The cache holds the data alone. */
export type QueryResponse<T> = { data: T | null | undefined; query?: unknown; variables?: unknown };

export type Result<T> = T | QueryResponse<T> | null | undefined;

const hasData = g.object({ data: g.nonNullable() });
/** Recognises a response by its members, since its `data` may be null. */
const hasQuery = objectGuard('data', 'query');

export const isQueryResponse = <T>(result: Result<T>): result is QueryResponse<T> =>
  hasData(result) || hasQuery(result);

/** The failure of a response that lacks what was asked for. */
export class MissingData extends Error {
  constructor() {
    super('The answer lacks what was asked for.');
  }
}

/** The part of a response that the cache holds. An absent value becomes null, since the cache refuses `undefined`. */
export const toCacheData = <T>(result: Result<T>): T | null =>
  (isQueryResponse(result) ? result.data : result) ?? null;
