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
import { type Access, hasAccess } from './loginGate';
import { logQueryFn } from './logQueryFn';
import type { Result } from './queryResponse';
import { useQueryOptions, useScreenQueryState } from './screenQuery';
import { setQueryData, type TypedKey, writeUnlessChanged } from './setQueryData';

/** With `select`, a component reads a part of the data, and renders again only when that part changes. */
type ScreenOptions<T, S = T | null> = Omit<
  UseQueryOptions<T | null, Error, S>,
  'queryKey' | 'queryFn' | 'enabled'
> & { enabled?: boolean };

type Definition<T> = Omit<ScreenOptions<T>, 'enabled' | 'retry' | 'select'> & {
  key: QueryKey;
  fetch: (context: QueryFunctionContext) => Result<T> | Promise<Result<T>>;
  access?: Access;
  hideLog?: boolean;
  retry?: Retries;
  /** How long a response is fresh, in milliseconds; by default an hour. */
  staleTime?: number;
};

/**
 * When `fetch` requests the data:
 * - "auto": only without cached data. Returns stale data too.
 * - "always": without cached data, or if it is stale. Unlike with the library's `refetchOnMount: "always"`, fresh data
 *   is reused.
 * - "force": always, for use after a change.
 * - "never": returns the cached data or undefined.
 */
export type RefetchMode = 'auto' | 'always' | 'force' | 'never';

/**
 * Defines a query for data of a service or of the device; docs/how-to.md has an example. Retries only apply to screens:
 * `fetch` rejects after the first failure.
 */
export const defineQuery =
  <A extends readonly unknown[], T>(define: (...args: A) => Definition<T>) =>
  (...args: A) => {
    const { access = 'customer', fetch: queryFn, hideLog, key, retry, ...definition } = define(...args);
    const options = { ...definition, retry: unlessServiceBusy(retry) };
    // Only this definition writes under the key, so the cached data has its type.
    const queryKey = key as TypedKey<T | null>;
    const load = (loadOptions: Partial<QueryExecuteOptions<T | null>>) =>
      queryClient.query<T | null>({
        ...loadOptions,
        queryKey,
        queryFn: logQueryFn({ queryFn, queryKey, hideLog, isFetch: true }),
      });
    const read = (): T | null | undefined => queryClient.getQueryData(queryKey);
    return {
      queryKey,
      /** Used by `useDefinedQuery`. */
      screen: { access, hideLog, options, queryFn },
      /** For code outside of screens: returns the cached data, or fetches it. Returns undefined without access. */
      async fetch({ refetch = 'auto' }: { refetch?: RefetchMode } = {}): Promise<T | null | undefined> {
        if (!hasAccess(access)) return undefined;
        if (refetch === 'never') return read();
        if (refetch === 'force') markQueriesStale(queryKey);
        const staleTime = { auto: 'static' as const, always: options.staleTime, force: 0 }[refetch];
        // An explicit `undefined` would override the default stale time.
        return load(staleTime === undefined ? {} : { staleTime });
      },
      /** Fetches the data for a screen that is about to open, as the screen itself would. */
      prefetch: (): Promise<void> => attempt(async () => hasAccess(access) && load(options)),
      /** Returns the cached data, without fetching. */
      read,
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
 * Reads a query in a component, which renders again only for the values that it uses. `enabled: false` prevents the
 * request. A query for customers waits until somebody is signed in.
 */
export function useDefinedQuery<T, S = T | null>(
  { queryKey, screen }: Defined<T>,
  { enabled, ...options }: ScreenOptions<T, S> = {},
) {
  const queryOptions = useQueryOptions({ ...screen, enabled, queryKey });
  return useScreenQueryState(
    useQuery<T | null, Error, S>({ ...screen.options, ...options, ...queryOptions }),
  );
}
