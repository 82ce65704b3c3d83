import { objectGuard } from '@/core/guards/flat';
import { g } from '@/core/guards/g';

/** GraphQL sources answer with the query beside the data; the cache holds the data alone. */
export type Answer<T> = { data: T | null | undefined; query?: unknown; variables?: unknown };

export type Result<T> = T | Answer<T> | null | undefined;

const hasData = g.object({ data: g.nonNullable() });
/** The service may have had nothing to give. */
const hasQuery = objectGuard('data', 'query');

export const isAnswer = <T>(result: Result<T>): result is Answer<T> => hasData(result) || hasQuery(result);

/** The cache refuses an absent value. */
export const getStored = <T>(result: Result<T>): T | null =>
  (isAnswer(result) ? result.data : result) ?? null;
