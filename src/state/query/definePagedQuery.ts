import type { InfiniteData, QueryFunctionContext, QueryKey } from '@tanstack/react-query';
import { queryClient } from '@/core/query/queryClient';
import type { Result } from './answer';
import type { Access } from './defineQuery';
import { fetchInfiniteQuery, getPagedKey } from './fetchInfiniteQuery';
import { invalidateQueries } from './invalidateQueries';
import type { TypedKey } from './setQueryData';
import { setQueryData } from './setQueryData';
import type { PagedScreenOptions } from './useCustomInfiniteQuery';

type Definition<T, P> = Omit<
  PagedScreenOptions<T, P | undefined>,
  'allowUnauthenticated' | 'enabled' | 'pageSizeKey' | 'select'
> & {
  key: QueryKey;
  fetch: (from: P | undefined) => Result<T> | Promise<Result<T>>;
  /** The start of the next page; nothing after the last page. */
  getNext: (last: NoInfer<T> | null) => P | null | undefined;
  /** Part of the key: the same list in pages of another size is stored separately. */
  pageSize?: number;
  access?: Access;
  staleTime?: number;
};

/**
 * Defines a list that a service gives page by page; see `defineQuery`.
 *
 *     export const ordersQuery = definePagedQuery((pageSize = 10) => ({
 *       key: ['vosk', 'orders'],
 *       fetch: async (cursor?: string) => (await openProgram()).getOrders(pageSize, cursor),
 *       getNext: getNextCursor,
 *       pageSize,
 *     }));
 *
 *     const orders = useDefinedPages(ordersQuery());
 *     const items = infiniteDataToData(orders.data, getNodes);
 *
 * Use `orders.reload` for pull-to-refresh: it starts again with the first page, where `refetch` reads all loaded pages.
 */
export const definePagedQuery =
  <A extends readonly unknown[], T, P>(define: (...args: A) => Definition<T, P>) =>
  (...args: A) => {
    const { access = 'customer', fetch, getNext, key, pageSize, ...options } = define(...args);
    type Pages = InfiniteData<T | null, P | undefined>;
    const queryKey = getPagedKey(key, pageSize) as TypedKey<Pages>;
    const allowUnauthenticated = access === 'everybody';
    // The library types the page parameter as unknown here.
    const fetchPage = ({ pageParam }: QueryFunctionContext<QueryKey, P | undefined>) =>
      fetch(pageParam as P | undefined);
    return {
      queryKey,
      /** Used by `useDefinedPages`. */
      screen: { fetchPage, getNext, options: { allowUnauthenticated, ...options } },
      /** Gives the pages in the cache, or fetches the first one. */
      fetch: () =>
        fetchInfiniteQuery<T, P | undefined>(queryKey, fetchPage, undefined, {
          allowUnauthenticated,
          getNextPageParam: getNext,
          // An explicit `undefined` would replace the usual hour.
          ...(options.staleTime !== undefined && { staleTime: options.staleTime }),
        }),
      read: (): Pages | undefined => queryClient.getQueryData(queryKey),
      write: (pages: Pages) => setQueryData(queryKey, pages),
      invalidate: () => invalidateQueries(queryKey),
    };
  };
