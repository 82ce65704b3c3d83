import type { UseInfiniteQueryResult } from '@tanstack/react-query';
import { useFetchAllPages } from './useFetchAllPages';

type List = Parameters<typeof useFetchAllPages>[0] & { isHydrating: boolean; isLoading: boolean };

/**
 * Fetches a list's further pages while something in it is still missing, such as an entry that can be shown. Gives whether
 * that may still come. If a page can't be read, it ends, and `hasNextPage` stays true.
 */
export function useFetchUntilFound(list: List, isMissing: boolean): boolean {
  useFetchAllPages(list, isMissing);
  return list.isLoading || (isMissing && list.isHydrating);
}

type ListState<T> = Pick<
  UseInfiniteQueryResult<T>,
  'data' | 'failureCount' | 'hasNextPage' | 'isError' | 'refetch'
>;

/** The state of a list for `QueryContent`: without data until something is found in it, or the list has ended. */
export const getStateUntilFound = <T>(
  { data, failureCount, hasNextPage, isError, refetch }: ListState<T>,
  isFound: boolean,
) => ({ data: isFound || !hasNextPage ? data : undefined, failureCount, isError, refetch });
