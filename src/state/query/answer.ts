import { objectGuard } from '@/core/guards/flat';
import { g } from '@/core/guards/g';

/** An answer of a GraphQL source: data with the query that fetched it. The cache holds the data alone. */
export type Answer<T> = { data: T | null | undefined; query?: unknown; variables?: unknown };

export type Result<T> = T | Answer<T> | null | undefined;

const hasData = g.object({ data: g.nonNullable() });
/** Recognises an answer by its members, since its `data` may be null. */
const hasQuery = objectGuard('data', 'query');

export const isAnswer = <T>(result: Result<T>): result is Answer<T> => hasData(result) || hasQuery(result);

/** The failure of an answer that lacks what was asked for. */
export class MissingData extends Error {
  constructor() {
    super('The answer lacks what was asked for.');
  }
}

/** The part of an answer that the cache holds. An absent value becomes null, since the cache refuses `undefined`. */
export const toCacheData = <T>(result: Result<T>): T | null =>
  (isAnswer(result) ? result.data : result) ?? null;
