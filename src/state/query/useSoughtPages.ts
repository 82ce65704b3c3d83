import { useFetchAllPages } from './useFetchAllPages';

type List = Parameters<typeof useFetchAllPages>[0] & { isHydrating: boolean; isLoading: boolean };

/**
 * Reads a list on while something is sought in it, such as an entry that can be shown. Gives whether that may still
 * come. If a page can't be read, it ends, and `hasNextPage` stays true.
 */
export function useSoughtPages(list: List, isSought: boolean): boolean {
  useFetchAllPages(list, isSought);
  return list.isLoading || (isSought && list.isHydrating);
}
