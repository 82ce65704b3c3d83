import {
  type GetNextPageParamFunction,
  type InfiniteData,
  type InfiniteQueryExecuteOptions,
  type QueryFunctionContext,
  type QueryKey,
  type UseInfiniteQueryOptions,
  type UseInfiniteQueryResult,
  useInfiniteQuery,
} from '@tanstack/react-query';
import type { HasChanged } from '@/core/changes/createChangeDetector';
import { queryClient, type Retries, unlessServiceBusy } from '@/core/query/queryClient';
import { attempt } from '@/core/utilities/attempt';
import type { Access, RefetchMode } from './defineQuery';
import { invalidateQueries } from './invalidateQueries';
import { createLoginGate } from './loginGate';
import { logQueryFn } from './logQueryFn';
import type { Result } from './queryResponse';
import { extendState, useQueryOptions, useScreenQueryState } from './screenQuery';
import { setQueryData, type TypedKey, writeUnlessChanged } from './setQueryData';

type Definition<T, P> = Omit<
  PagedScreenOptions<T, P | undefined>,
  'allowUnauthenticated' | 'enabled' | 'pageSizeKey' | 'retry' | 'select'
> & {
  key: QueryKey;
  fetch: (from?: P) => Result<T> | Promise<Result<T>>;
  /** Returns the next page's parameter, or undefined after the last page. */
  getNext: (last: NoInfer<T> | null) => P | null | undefined;
  /** Part of the key: a list is cached separately for each page size. */
  pageSize?: number;
  access?: Access;
  retry?: Retries;
  staleTime?: number;
};

/**
 * Defines a list that loads page by page; see `defineQuery`.
 *
 *     export const ordersQuery = definePagedQuery((pageSize = 10) => ({
 *       key: ['vosk', 'orders'],
 *       fetch: async (cursor?: string) => (await getLoyaltyDataSource()).getOrders(pageSize, cursor),
 *       getNext: getNextCursor,
 *       pageSize,
 *     }));
 *
 *     const orders = useDefinedPagedQuery(ordersQuery());
 *     const items = infiniteDataToData(orders.data, getNodes);
 *
 * Use `orders.reload` for pull-to-refresh: it starts again with the first page, while `refetch` loads all cached pages.
 */
export const definePagedQuery =
  <A extends readonly unknown[], T extends object, P>(define: (...args: A) => Definition<T, P>) =>
  (...args: A) => {
    const { access = 'customer', fetch, getNext, key, pageSize, retry, ...screenOptions } = define(...args);
    type Pages = InfiniteData<T | null, P | undefined>;
    const queryKey = getPagedKey(key, pageSize) as TypedKey<Pages>;
    const allowUnauthenticated = access === 'everybody';
    const options = { ...screenOptions, retry: unlessServiceBusy(retry) };
    const fetchPage = ({ pageParam }: QueryFunctionContext<QueryKey, P | undefined>) =>
      // The library types the page parameter as unknown here.
      fetch(pageParam as P | undefined);
    const load = (extraOptions: Partial<typeof options>) =>
      fetchInfiniteQuery<T, P | undefined>(queryKey, fetchPage, undefined, {
        ...extraOptions,
        allowUnauthenticated,
        getNextPageParam: getNext,
      });
    return {
      queryKey,
      /** Used by `useDefinedPagedQuery`. */
      screen: { fetchPage, getNext, options: { allowUnauthenticated, ...options } },
      /** Returns the cached pages, or fetches the first one. */
      fetch: (): Promise<Pages | undefined> =>
        // An explicit `undefined` would override the default stale time.
        load(options.staleTime === undefined ? {} : { staleTime: options.staleTime }),
      /** Fetches the first page for a screen that is about to open, as the screen itself would. */
      prefetch: (): Promise<void> => attempt(() => load(options)),
      read: (): Pages | undefined => queryClient.getQueryData(queryKey),
      write: (pages: Pages) => setQueryData(queryKey, pages),
      fill: (pages: Pages, hasChanged: HasChanged) => writeUnlessChanged(queryKey, pages, hasChanged),
      invalidate: () => invalidateQueries(queryKey),
    };
  };

/** Adds the page size to a key, since a list is cached separately for each page size. */
const getPagedKey = (key: QueryKey, pageSize: number | undefined): QueryKey =>
  pageSize === undefined ? key : [...key, `pagesize-${pageSize}`];

type Defined<T extends object, P> = Pick<
  ReturnType<ReturnType<typeof definePagedQuery<[], T, P>>>,
  'queryKey' | 'screen'
>;

/** Reads a list of `definePagedQuery` in a screen; see `useDefinedQuery`. */
export const useDefinedPagedQuery = <T extends object, P>(
  { queryKey, screen }: Defined<T, P>,
  options?: Omit<PagedScreenOptions<T, P | undefined>, 'allowUnauthenticated' | 'pageSizeKey'>,
) =>
  useCustomInfiniteQuery<T, P | undefined>(queryKey, screen.fetchPage, screen.getNext, undefined, {
    ...screen.options,
    ...options,
  });

type PagedScreenOptions<T, P> = Omit<
  UseInfiniteQueryOptions<T | null, Error, InfiniteData<T | null, P>, QueryKey, P>,
  'queryKey' | 'queryFn' | 'enabled' | 'getNextPageParam' | 'initialPageParam'
> & {
  allowUnauthenticated?: boolean;
  enabled?: boolean;
  hideLog?: boolean;
  pageSizeKey?: number;
};

/** Reads a list page by page in a screen. */
export function useCustomInfiniteQuery<T, P>(
  key: QueryKey,
  queryFn: (context: QueryFunctionContext<QueryKey, P>) => Result<T> | Promise<Result<T>>,
  getNextPageParam: GetNextPageParamFunction<P, T | null>,
  initialPageParam: P,
  { allowUnauthenticated, enabled, hideLog, pageSizeKey, ...options }: PagedScreenOptions<T, P> = {},
) {
  const queryKey = getPagedKey(key, pageSizeKey);
  const queryOptions = useQueryOptions({ allowUnauthenticated, enabled, hideLog, queryFn, queryKey });
  const query = useInfiniteQuery<T | null, Error, InfiniteData<T | null, P>, QueryKey, P>({
    ...options,
    ...queryOptions,
    // A refetch loads all pages. A failed further page is retried by scrolling, "Show More" or `useFetchAllPages`.
    refetchInterval: (query) => !query.state.fetchMeta?.fetchMore && queryOptions.refetchInterval(query),
    // Otherwise, a list whose next cursor is the last one again would be requested without end.
    getNextPageParam: (last, pages, lastParam, params) => {
      const next = getNextPageParam(last, pages, lastParam, params);
      return next === lastParam ? undefined : next;
    },
    initialPageParam,
  });
  const list = useScreenQueryState(query);
  return extendState(list, createListState(list, queryKey, queryOptions.enabled));
}

type List = Pick<
  UseInfiniteQueryResult<InfiniteData<unknown, unknown>>,
  'data' | 'hasNextPage' | 'isError' | 'isFetchingNextPage' | 'isLoading' | 'refetch'
>;

const createListState = (list: List, queryKey: QueryKey, isEnabled: boolean) => ({
  queryKey,
  /** Starts again with the first page, for pull-to-refresh. */
  reload: ({ throwOnError }: { throwOnError?: boolean } = {}): Promise<void> =>
    refetchInfiniteQuery({
      data: queryClient.getQueryData<InfiniteData<unknown, unknown>>(queryKey),
      queryKey,
      refetchFn: () => list.refetch({ throwOnError }),
    }),
  /** True until all pages are loaded. Use it with `useFetchAllPages`, or it stays true. */
  get isHydrating(): boolean {
    if (!isEnabled || list.isError) return false;
    return list.data === undefined || list.isLoading || list.isFetchingNextPage || list.hasNextPage;
  },
});

type RefetchOptions = {
  data: InfiniteData<unknown, unknown> | undefined;
  queryKey: QueryKey;
  refetchFn: () => unknown;
};

/** Fetches a list again from its first page. The cache's own refetch would load every cached page. */
export async function refetchInfiniteQuery({ data, queryKey, refetchFn }: RefetchOptions): Promise<void> {
  if (data?.pages) {
    setQueryData(queryKey, { pages: data.pages.slice(0, 1), pageParams: data.pageParams.slice(0, 1) });
  }
  await refetchFn();
}

type FetchOptions<T, P> = Omit<
  InfiniteQueryExecuteOptions<T | null, Error, InfiniteData<T | null, P>, QueryKey, P>,
  'queryKey' | 'queryFn' | 'initialPageParam'
> & {
  allowUnauthenticated?: boolean;
  pageSizeKey?: number;
  refetch?: Exclude<RefetchMode, 'force'>;
};

const gate = createLoginGate();

export const injectStoreToFetchInfiniteQuery = gate.injectStore;

/** Reads a paged query outside of screens: returns the cached pages, or fetches the first. */
export async function fetchInfiniteQuery<T, P>(
  key: QueryKey,
  queryFn: (context: QueryFunctionContext<QueryKey, P>) => Result<T> | Promise<Result<T>>,
  initialPageParam: P,
  { allowUnauthenticated, pageSizeKey, refetch, ...options }: FetchOptions<T, P>,
): Promise<InfiniteData<T | null, P> | undefined> {
  if (!allowUnauthenticated && !gate.isOpen()) return undefined;
  const queryKey = getPagedKey(key, pageSizeKey);
  if (refetch === 'never') return queryClient.getQueryData<InfiniteData<T | null, P>>(queryKey);
  return queryClient.infiniteQuery<T | null, Error, InfiniteData<T | null, P>, QueryKey, P>({
    ...options,
    initialPageParam,
    queryKey,
    queryFn: logQueryFn({ queryFn, queryKey, isFetch: true }),
  });
}
