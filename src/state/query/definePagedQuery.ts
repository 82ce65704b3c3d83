import {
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
import { invalidateQueries } from './invalidateQueries';
import { type Access, hasAccess } from './loginGate';
import { logQueryFn } from './logQueryFn';
import type { Result } from './queryResponse';
import { extendState, useQueryOptions, useScreenQueryState } from './screenQuery';
import { setQueryData, type TypedKey, writeUnlessChanged } from './setQueryData';

/** The cached pages of a list, and the parameter of each. The first page has none. */
type Pages<T, P> = InfiniteData<T | null, P | undefined>;

type ScreenOptions<T, P> = Omit<
  UseInfiniteQueryOptions<T | null, Error, Pages<T, P>, QueryKey, P | undefined>,
  'queryKey' | 'queryFn' | 'enabled' | 'getNextPageParam' | 'initialPageParam' | 'select'
> & { enabled?: boolean };

type Definition<T, P> = Omit<ScreenOptions<T, P>, 'enabled' | 'retry'> & {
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
 *       fetch: (after?: string) =>
 *         queryVoskList(documents.ordersQuery, { first: pageSize, after }, ({ orders }) => orders),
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
    const { access = 'customer', fetch, getNext, key, pageSize, retry, ...definition } = define(...args);
    const options = { ...definition, retry: unlessServiceBusy(retry) };
    const pagedKey = pageSize === undefined ? key : [...key, `pagesize-${pageSize}`];
    const queryKey = pagedKey as TypedKey<Pages<T, P>>;
    const paging = {
      initialPageParam: undefined,
      // Otherwise, a list whose next cursor is the last one again would be requested without end.
      getNextPageParam(last: T | null, _pages: unknown, lastParam: P | undefined) {
        const next = getNext(last);
        return next === lastParam ? undefined : next;
      },
    };
    const queryFn = ({ pageParam }: QueryFunctionContext<QueryKey, P | undefined>) =>
      // The library types the page parameter as unknown here.
      fetch(pageParam as P | undefined);
    type LoadOptions = InfiniteQueryExecuteOptions<T | null, Error, Pages<T, P>, QueryKey, P | undefined>;
    const load = async (loadOptions: Partial<LoadOptions>): Promise<Pages<T, P> | undefined> =>
      hasAccess(access)
        ? queryClient.infiniteQuery<T | null, Error, Pages<T, P>, QueryKey, P | undefined>({
            ...loadOptions,
            ...paging,
            queryKey,
            queryFn: logQueryFn({ queryFn, queryKey, isFetch: true }),
          })
        : undefined;
    return {
      queryKey,
      /** Used by `useDefinedPagedQuery`. */
      screen: { access, options, paging, queryFn },
      /** Returns the cached pages, or fetches the first one. Returns undefined without access. */
      fetch: () =>
        // An explicit `undefined` would override the default stale time.
        load(options.staleTime === undefined ? {} : { staleTime: options.staleTime }),
      /** Fetches the first page for a screen that is about to open, as the screen itself would. */
      prefetch: (): Promise<void> => attempt(() => load(options)),
      read: (): Pages<T, P> | undefined => queryClient.getQueryData(queryKey),
      write: (pages: Pages<T, P>) => setQueryData(queryKey, pages),
      fill: (pages: Pages<T, P>, hasChanged: HasChanged) => writeUnlessChanged(queryKey, pages, hasChanged),
      invalidate: () => invalidateQueries(queryKey),
    };
  };

type Defined<T extends object, P> = Pick<
  ReturnType<ReturnType<typeof definePagedQuery<[], T, P>>>,
  'queryKey' | 'screen'
>;

/** Reads a list of `definePagedQuery` in a screen; see `useDefinedQuery`. */
export function useDefinedPagedQuery<T extends object, P>(
  { queryKey, screen }: Defined<T, P>,
  { enabled, ...options }: ScreenOptions<T, P> = {},
) {
  const queryOptions = useQueryOptions({ ...screen, enabled, queryKey });
  const query = useInfiniteQuery<T | null, Error, Pages<T, P>, QueryKey, P | undefined>({
    ...screen.options,
    ...options,
    ...screen.paging,
    ...queryOptions,
    // A refetch loads all pages. A failed further page is retried by scrolling, "Show More" or `useFetchAllPages`.
    refetchInterval: (query) => !query.state.fetchMeta?.fetchMore && queryOptions.refetchInterval(query),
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
  get isLoadingAllPages(): boolean {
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
