import type { UseInfiniteQueryResult } from '@tanstack/react-query';
import { useFetchAllPages } from './useFetchAllPages';

type List = Parameters<typeof useFetchAllPages>[0] & { isHydrating: boolean; isLoading: boolean };

/**
 * Reads a list on while something is sought in it, such as an entry that can be shown. Gives whether that may still
 * come. If a page can't be read, it ends, and `hasNextPage` stays true.
 */
export function useFetchUntilFound(list: List, isSought: boolean): boolean {
  useFetchAllPages(list, isSought);
  return list.isLoading || (isSought && list.isHydrating);
}

type Sought<T> = Pick<
  UseInfiniteQueryResult<T>,
  'data' | 'failureCount' | 'hasNextPage' | 'isError' | 'refetch'
>;

/** The state of a list for `QueryContent`: without data until something is found in it, or the list has ended. */
export const getStateUntilFound = <T>(
  { data, failureCount, hasNextPage, isError, refetch }: Sought<T>,
  isFound: boolean,
) => ({ data: isFound || !hasNextPage ? data : undefined, failureCount, isError, refetch });
