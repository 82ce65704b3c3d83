import type { QueryFunctionContext, QueryKey } from '@tanstack/react-query';
import { queryClient } from '@/core/query/queryClient';
import type { Result } from './answer';
import { fetchQuery, type RefetchMode } from './fetchQuery';
import { invalidateQueries } from './invalidateQueries';
import { setQueryData } from './setQueryData';
import type { TypedKey } from './typedKey';
import type { ScreenOptions } from './useCustomQuery';

/** Who may read it: a signed-in customer alone, or everybody. */
export type Access = 'customer' | 'everybody';

type Definition<T> = Omit<ScreenOptions<T>, 'allowUnauthenticated' | 'enabled' | 'select'> & {
  key: QueryKey;
  fetch: (context: QueryFunctionContext) => Result<T> | Promise<Result<T>>;
  access?: Access;
  /** How long an answer counts as fresh, in milliseconds; an hour unless said. */
  staleTime?: number;
};

/**
 * One resource of a service or of the device: its key, its fetch, its freshness and who may read it, in one place.
 *
 *     export const momentQuery = defineQuery((id: string) => ({
 *       key: ['vosk', 'moments', id],
 *       fetch: async () => (await openProgram()).getMoment(id),
 *     }));
 *
 *     const { data } = useDefinedQuery(momentQuery(id));  // in a screen
 *     const moment = await momentQuery(id).fetch();       // anywhere else
 *
 * Options beyond these (retries, say) hold for screens: code that fetches hears of a failure at once.
 */
export const defineQuery =
  <A extends readonly unknown[], T>(define: (...args: A) => Definition<T>) =>
  (...args: A) => {
    const { access = 'customer', fetch, key, ...options } = define(...args);
    // Nothing else writes under the key, so this is what the cache holds there.
    const queryKey = key as TypedKey<T | null>;
    const allowUnauthenticated = access === 'everybody';
    return {
      queryKey,
      /** What `useDefinedQuery` reads it by. */
      screen: { fetch, options: { allowUnauthenticated, ...options } },
      /** For code outside the screens: what the cache holds, or else what the service answers; "always" that. */
      fetch: ({ refetch }: { refetch?: RefetchMode } = {}) =>
        fetchQuery<T>(queryKey, fetch, {
          allowUnauthenticated,
          hideLog: options.hideLog,
          refetch,
          // Whoever asks "always" knows that it has changed, however fresh it seems.
          staleTime: 0,
        }),
      /** What the cache holds. */
      read: (): T | null | undefined => queryClient.getQueryData(queryKey),
      write: (data: T | null) => setQueryData(queryKey, data),
      /** Out of date: what is on screen is fetched again. */
      invalidate: () => invalidateQueries(queryKey),
    };
  };
