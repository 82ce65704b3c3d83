import type { QueryKey } from '@tanstack/react-query';
import { augmentError } from '@/core/logging/augmentError';
import { logTransaction } from '@/core/logging/breadcrumbs';
import { isQueryResponse, type Result } from './queryResponse';

/** Returns a query's key without empty parts, as its name in breadcrumbs and errors. */
export const getKeyParts = (key: QueryKey = []): unknown[] => key.filter(Boolean);

type Options<C, T> = {
  queryFn: (context: C) => Result<T> | Promise<Result<T>>;
  queryKey: QueryKey;
  hideLog?: boolean;
  /** Set for a call from code outside of screens. */
  isFetch?: boolean;
};

/** Adds breadcrumbs around a query's function and names the query in its failures. */
export const logQueryFn =
  <C, T>({ queryFn, queryKey, hideLog, isFetch }: Options<C, T>) =>
  async (context: C): Promise<T | null> => {
    const parts = getKeyParts(queryKey);
    const name = [isFetch ? 'Fetch' : 'Query', ...parts].join(' | ');
    const log = (event: 'start' | 'done', data?: object) => {
      if (hideLog) return;
      logTransaction(`${name} | ${event}`, `query.${event}`, { ...data, queryKey: parts });
    };
    try {
      log('start');
      const result = await queryFn(context);
      const { data, ...request } = isQueryResponse(result) ? result : { data: result };
      log('done', { queryData: data, ...request });
      // The cache rejects `undefined`.
      return data ?? null;
    } catch (error) {
      throw augmentError(`${name}: Error fetching data.`, error, { prepend: true });
    }
  };
