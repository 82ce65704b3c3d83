import type { InfiniteData, QueryFunctionContext, QueryKey } from '@tanstack/react-query';
import { queryClient } from '@/core/query/queryClient';
import type { Result } from './answer';
import type { Access } from './defineQuery';
import { fetchInfiniteQuery } from './fetchInfiniteQuery';
import { invalidateQueries } from './invalidateQueries';
import { getPagedKey } from './pagedKey';
import { setQueryData } from './setQueryData';
import type { TypedKey } from './typedKey';
import type { PagedScreenOptions } from './useCustomInfiniteQuery';

type Definition<T, P> = Omit<
  PagedScreenOptions<T, P | undefined>,
  'allowUnauthenticated' | 'enabled' | 'pageSizeKey' | 'select'
> & {
  key: QueryKey;
  fetch: (from: P | undefined) => Result<T> | Promise<Result<T>>;
  /** Where the next page begins; nothing after the last one. */
  getNext: (last: NoInfer<T> | null) => P | null | undefined;
  /** Lists read in pages of different sizes are kept apart. */
  pageSize?: number;
  access?: Access;
  staleTime?: number;
};

/**
 * A list that a service gives page by page; see `defineQuery`.
 *
 *     export const ordersQuery = definePagedQuery((pageSize = 10) => ({
 *       key: ['vosk', 'orders'],
 *       fetch: async (cursor?: string) => (await openProgram()).getOrders(pageSize, cursor),
 *       getNext: getNextCursor,
 *       pageSize,
 *     }));
 *
 *     const orders = useDefinedPages(ordersQuery());
 *     const items = infiniteDataToData(orders.data, (page) => page?.edges?.map(({ node }) => node));
 *
 * `orders.reload` is for a pull: it begins anew with the first page, where `refetch` reads all that were loaded.
 */
export const definePagedQuery =
  <A extends readonly unknown[], T, P>(define: (...args: A) => Definition<T, P>) =>
  (...args: A) => {
    const { access = 'customer', fetch, getNext, key, pageSize, ...options } = define(...args);
    type Pages = InfiniteData<T | null, P | undefined>;
    const queryKey = getPagedKey(key, pageSize) as TypedKey<Pages>;
    const allowUnauthenticated = access === 'everybody';
    // The library's type of a page's parameter can't follow a generic one.
    const fetchPage = ({ pageParam }: QueryFunctionContext<QueryKey, P | undefined>) =>
      fetch(pageParam as P | undefined);
    return {
      queryKey,
      /** What `useDefinedPages` reads it by. */
      screen: { fetchPage, getNext, options: { allowUnauthenticated, ...options } },
      /** The pages that the cache holds, or else the first. */
      fetch: () =>
        fetchInfiniteQuery<T, P | undefined>(queryKey, fetchPage, undefined, {
          allowUnauthenticated,
          getNextPageParam: getNext,
          // Given, but without a value, it would take the place of the usual hour.
          ...(options.staleTime !== undefined && { staleTime: options.staleTime }),
        }),
      read: (): Pages | undefined => queryClient.getQueryData(queryKey),
      write: (pages: Pages) => setQueryData(queryKey, pages),
      invalidate: () => invalidateQueries(queryKey),
    };
  };
