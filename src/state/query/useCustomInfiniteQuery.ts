import { useWait } from '@platform/waits';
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
import { extendState } from './extendState';
import { getPagedKey } from './pagedKey';
import { refetchInfiniteQuery } from './refetchInfiniteQuery';
import { steadyFailure } from './steadyFailure';
import { useIsLoggedIn } from './useIsLoggedIn';
import { useQueryFn } from './useQueryFn';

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
