import type {
  InfiniteData,
  InfiniteQueryExecuteOptions,
  QueryFunctionContext,
  QueryKey,
} from '@tanstack/react-query';
import { queryClient } from '@/core/query/queryClient';
import type { Result } from './answer';
import { createLoginGate, type RefetchMode } from './fetchQuery';
import { logQueryFn } from './logQueryFn';

/** Adds the page size to a key: the same list in pages of another size is another entry. */
export const getPagedKey = (key: QueryKey, pageSize: number | undefined): QueryKey =>
  pageSize === undefined ? key : [...key, `pagesize-${pageSize}`];

type Options<T, P> = Omit<
  InfiniteQueryExecuteOptions<T | null, Error, InfiniteData<T | null, P>, QueryKey, P>,
  'queryKey' | 'queryFn' | 'initialPageParam'
> & {
  allowUnauthenticated?: boolean;
  pageSizeKey?: number;
  refetch?: Exclude<RefetchMode, 'anew'>;
};

const gate = createLoginGate();

export const injectStoreToFetchInfiniteQuery = gate.injectStore;

/** Reads a paged query outside of screens: gives the pages in the cache, or fetches the first. */
export async function fetchInfiniteQuery<T, P>(
  key: QueryKey,
  queryFn: (context: QueryFunctionContext<QueryKey, P>) => Result<T> | Promise<Result<T>>,
  initialPageParam: P,
  { allowUnauthenticated, pageSizeKey, refetch, ...options }: Options<T, P>,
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
