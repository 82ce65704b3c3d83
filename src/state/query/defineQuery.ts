import type { QueryFunctionContext, QueryKey } from '@tanstack/react-query';
import { queryClient } from '@/core/query/queryClient';
import type { Result } from './answer';
import { fetchQuery, type RefetchMode } from './fetchQuery';
import { invalidateQueries } from './invalidateQueries';
import type { TypedKey } from './setQueryData';
import { setQueryData } from './setQueryData';
import type { ScreenOptions } from './useCustomQuery';

/** The shoppers who may read a query. */
export type Access = 'customer' | 'everybody';

type Definition<T> = Omit<ScreenOptions<T>, 'allowUnauthenticated' | 'enabled' | 'select'> & {
  key: QueryKey;
  fetch: (context: QueryFunctionContext) => Result<T> | Promise<Result<T>>;
  access?: Access;
  /** How long an answer counts as fresh, in milliseconds; an hour unless said. */
  staleTime?: number;
};

/**
 * Defines a resource of a service or of the device: its key, its fetch, its freshness and who may read it.
 *
 *     export const momentQuery = defineQuery((id: string) => ({
 *       key: ['vosk', 'moments', id],
 *       fetch: async () => (await openProgram()).getMoment(id),
 *     }));
 *
 *     const { data } = useDefinedQuery(momentQuery(id));  // in a screen
 *     const moment = await momentQuery(id).fetch();       // anywhere else
 *
 * Further options, such as retries, count for screens only: other code hears of a failure at once.
 */
export const defineQuery =
  <A extends readonly unknown[], T>(define: (...args: A) => Definition<T>) =>
  (...args: A) => {
    const { access = 'customer', fetch, key, ...options } = define(...args);
    // Only this definition writes under the key, so the cache holds its type.
    const queryKey = key as TypedKey<T | null>;
    const allowUnauthenticated = access === 'everybody';
    return {
      queryKey,
      /** Used by `useDefinedQuery`. */
      screen: { fetch, options: { allowUnauthenticated, ...options } },
      /** For code outside of screens: gives the cached data, or fetches it. */
      fetch: ({ refetch }: { refetch?: RefetchMode } = {}) =>
        fetchQuery<T>(queryKey, fetch, {
          allowUnauthenticated,
          hideLog: options.hideLog,
          refetch,
          // An explicit `undefined` would replace the usual hour.
          ...(options.staleTime !== undefined && { staleTime: options.staleTime }),
        }),
      /** The data in the cache; fetches nothing. */
      read: (): T | null | undefined => queryClient.getQueryData(queryKey),
      write: (data: T | null) => setQueryData(queryKey, data),
      /** Marks the data as out of date; visible screens fetch it again. */
      invalidate: () => invalidateQueries(queryKey),
    };
  };
