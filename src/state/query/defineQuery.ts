import {
  type QueryExecuteOptions,
  type QueryFunctionContext,
  type QueryKey,
  type SetDataOptions,
  type UseQueryOptions,
  useQuery,
} from '@tanstack/react-query';
import type { HasChanged } from '@/core/changes/createChangeDetector';
import { queryClient, type Retries, unlessServiceBusy } from '@/core/query/queryClient';
import { attempt } from '@/core/utilities/attempt';
import { invalidateQueries, markQueriesStale } from './invalidateQueries';
import { createLoginGate } from './loginGate';
import { logQueryFn } from './logQueryFn';
import type { Result } from './queryResponse';
import { extendState, useQueryOptions, useScreenQueryState } from './screenQuery';
import { setQueryData, type TypedKey, writeUnlessChanged } from './setQueryData';

/** The shoppers who may read a query. */
export type Access = 'customer' | 'everybody';

type Definition<T> = Omit<ScreenOptions<T>, 'allowUnauthenticated' | 'enabled' | 'retry' | 'select'> & {
  key: QueryKey;
  fetch: (context: QueryFunctionContext) => Result<T> | Promise<Result<T>>;
  access?: Access;
  retry?: Retries;
  /** How long a response is fresh, in milliseconds; by default an hour. */
  staleTime?: number;
};

/**
 * Defines a query for data of a service or of the device.
 *
 *     export const momentQuery = defineQuery((id: string) => ({
 *       key: ['vosk', 'moments', id],
 *       fetch: async () => (await getLoyaltyDataSource()).getMoment(id),
 *     }));
 *
 *     const { data } = useDefinedQuery(momentQuery(id));  // in a screen
 *     const moment = await momentQuery(id).fetch();       // anywhere else
 *
 * Retries only apply to screens: `fetch` rejects after the first failure.
 */
export const defineQuery =
  <A extends readonly unknown[], T>(define: (...args: A) => Definition<T>) =>
  (...args: A) => {
    const { access = 'customer', fetch, key, retry, ...screenOptions } = define(...args);
    const options = { ...screenOptions, retry: unlessServiceBusy(retry) };
    // Only this definition writes under the key, so the cached data has its type.
    const queryKey = key as TypedKey<T | null>;
    const allowUnauthenticated = access === 'everybody';
    return {
      queryKey,
      /** Used by `useDefinedQuery`. */
      screen: { fetch, options: { allowUnauthenticated, ...options } },
      /** For code outside of screens: returns the cached data, or fetches it. */
      fetch: ({ refetch }: { refetch?: RefetchMode } = {}) =>
        fetchQuery<T>(queryKey, fetch, {
          allowUnauthenticated,
          hideLog: options.hideLog,
          refetch,
          // An explicit `undefined` would override the default stale time.
          ...(options.staleTime !== undefined && { staleTime: options.staleTime }),
        }),
      /** Fetches the data for a screen that is about to open, as the screen itself would. */
      prefetch: (): Promise<void> =>
        attempt(() =>
          fetchQuery<T>(queryKey, fetch, { ...options, allowUnauthenticated, refetch: 'always' }),
        ),
      /** Returns the cached data, without fetching. */
      read: (): T | null | undefined => queryClient.getQueryData(queryKey),
      /** Writes the result of a change. */
      write: (data: T | null) => setQueryData(queryKey, data),
      /** Writes data from another query's response, unless it is stale; see `createChangeDetector`. */
      fill: (data: T | null, hasChanged: HasChanged, dataOptions?: SetDataOptions) =>
        writeUnlessChanged(queryKey, data, hasChanged, dataOptions),
      /** Marks the data as stale; visible screens refetch it. */
      invalidate: () => invalidateQueries(queryKey),
    };
  };

type Defined<T> = Pick<ReturnType<ReturnType<typeof defineQuery<[], T>>>, 'queryKey' | 'screen'>;

/**
 * Reads a query of `defineQuery` in a component, which renders again only for the values that it uses. `enabled: false`
 * prevents the request.
 */
export const useDefinedQuery = <T, S = T | null>(
  { queryKey, screen }: Defined<T>,
  options?: Omit<ScreenOptions<T, S>, 'allowUnauthenticated'>,
) => useCustomQuery<T, S>(queryKey, screen.fetch, { ...screen.options, ...options });

/** With `select`, a component reads a part of the data, and renders again only when that part changes. */
type ScreenOptions<T, S = T | null> = Omit<
  UseQueryOptions<T | null, Error, S>,
  'queryKey' | 'queryFn' | 'enabled'
> & {
  allowUnauthenticated?: boolean;
  enabled?: boolean;
  hideLog?: boolean;
};

/** Reads a query in a component. It waits until somebody is signed in, unless `allowUnauthenticated` is true. */
export function useCustomQuery<T, S = T | null>(
  queryKey: QueryKey,
  queryFn: (context: QueryFunctionContext) => Result<T> | Promise<Result<T>>,
  { allowUnauthenticated, enabled, hideLog, ...options }: ScreenOptions<T, S> = {},
) {
  const queryOptions = useQueryOptions({ allowUnauthenticated, enabled, hideLog, queryFn, queryKey });
  const query = useQuery<T | null, Error, S>({ ...options, ...queryOptions });
  return extendState(useScreenQueryState(query), { queryKey });
}

/**
 * When `fetchQuery` fetches:
 * - "auto": only without cached data. Returns stale data too.
 * - "always": without cached data, or if it is stale. Unlike with the library's `refetchOnMount: "always"`, fresh data
 *   is reused.
 * - "force": always, for use after a change.
 * - "never": returns the cached data or undefined.
 */
export type RefetchMode = 'auto' | 'always' | 'force' | 'never';

type FetchOptions<T> = Omit<QueryExecuteOptions<T>, 'queryKey' | 'queryFn'> & {
  allowUnauthenticated?: boolean;
  hideLog?: boolean;
  refetch?: RefetchMode;
};

const gate = createLoginGate();

export const injectStoreToFetchQuery = gate.injectStore;

/** Reads a query outside of screens. Returns undefined if nobody is signed in, unless `allowUnauthenticated`. */
export async function fetchQuery<T>(
  queryKey: QueryKey,
  queryFn: (context: QueryFunctionContext) => Result<T> | Promise<Result<T>>,
  { allowUnauthenticated, hideLog, refetch = 'auto', ...options }: FetchOptions<T | null> = {},
): Promise<T | null | undefined> {
  if (!allowUnauthenticated && !gate.isOpen()) return undefined;
  if (refetch === 'never') return queryClient.getQueryData<T>(queryKey);
  if (refetch === 'force') markQueriesStale(queryKey);
  return queryClient.query<T | null>({
    ...options,
    ...(refetch === 'auto' && { staleTime: 'static' }),
    ...(refetch === 'force' && { staleTime: 0 }),
    queryKey,
    queryFn: logQueryFn({ queryFn, queryKey, hideLog, isFetch: true }),
  });
}
