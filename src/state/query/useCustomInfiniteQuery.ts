import { useWait } from '@platform/layout/waits';
import {
  type InfiniteData,
  type QueryFunctionContext,
  type QueryKey,
  type UseInfiniteQueryOptions,
  type UseInfiniteQueryResult,
  useInfiniteQuery,
} from '@tanstack/react-query';
import { use } from 'react';
import { queryClient } from '@/core/query/queryClient';
import { OnShowContext } from '@/core/query/returns';
import type { Result } from './answer';
import { getPagedKey } from './fetchInfiniteQuery';
import { setQueryData } from './setQueryData';
import { extendState, steadyFailure, useIsLoggedIn, useQueryFn } from './useCustomQuery';

type Options = {
  data: InfiniteData<unknown, unknown> | undefined;
  queryKey: QueryKey;
  refetchFn: () => unknown;
};

/** Fetches a list again from its first page. The cache's own refetch would load every page that it holds. */
export async function refetchInfiniteQuery({ data, queryKey, refetchFn }: Options): Promise<void> {
  if (data?.pages) setQueryData(queryKey, { ...data, pages: data.pages.slice(0, 1) });
  await refetchFn();
}

export type PagedScreenOptions<T, P> = Omit<
  UseInfiniteQueryOptions<T | null, Error, InfiniteData<T | null, P>, QueryKey, P>,
  'queryKey' | 'queryFn' | 'enabled' | 'getNextPageParam' | 'initialPageParam'
> & {
  allowUnauthenticated?: boolean;
  enabled?: boolean;
  hideLog?: boolean;
  pageSizeKey?: number;
};

type List = Pick<
  UseInfiniteQueryResult<InfiniteData<unknown, unknown>>,
  'data' | 'hasNextPage' | 'isError' | 'isFetchingNextPage' | 'isLoading' | 'refetch'
>;

const describeList = (list: List, queryKey: QueryKey, isAllowed: boolean) => ({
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
    if (!isAllowed || list.isError) return false;
    return list.data === undefined || list.isLoading || list.isFetchingNextPage || list.hasNextPage;
  },
});

/** Reads a list page by page for a screen. */
export function useCustomInfiniteQuery<T, P>(
  key: QueryKey,
  queryFn: (context: QueryFunctionContext<QueryKey, P>) => Result<T> | Promise<Result<T>>,
  getNextPageParam: (lastPage: T | null) => P | null | undefined,
  initialPageParam: P,
  {
    allowUnauthenticated = false,
    enabled = true,
    hideLog,
    pageSizeKey,
    ...options
  }: PagedScreenOptions<T, P> = {},
) {
  const queryKey = getPagedKey(key, pageSizeKey);
  const isLoggedIn = useIsLoggedIn();
  const isAllowed = (allowUnauthenticated || isLoggedIn) && enabled;
  const query = useInfiniteQuery<T | null, Error, InfiniteData<T | null, P>, QueryKey, P>({
    ...options,
    enabled: isAllowed,
    getNextPageParam,
    initialPageParam,
    queryFn: useQueryFn({ queryFn, queryKey, hideLog }),
    queryKey,
    refetchOnWindowFocus: use(OnShowContext),
  });
  const list = extendState(query, steadyFailure(query));
  useWait(list);
  return extendState(list, describeList(list, queryKey, isAllowed));
}
