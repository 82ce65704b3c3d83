import type { UseInfiniteQueryResult } from '@tanstack/react-query';
import { useEffect } from 'react';
import { logError } from '@/core/logging/console';

/** `data` is included because it may be the only value that a new page changes. */
type List = Pick<UseInfiniteQueryResult, 'data' | 'fetchNextPage' | 'hasNextPage' | 'isError' | 'isFetching'>;

/**
 * Loads a list's pages one after another, until the last one or until one fails. It continues when the list loads
 * again.
 */
export function useFetchAllPages(
  { data, fetchNextPage, hasNextPage, isError, isFetching }: List,
  enabled = true,
): void {
  useEffect(() => {
    if (!data || !enabled || !hasNextPage || isError || isFetching) return;
    const timer = setTimeout(() => fetchNextPage().catch(logError), 0);
    return () => clearTimeout(timer);
  }, [data, enabled, fetchNextPage, hasNextPage, isError, isFetching]);
}
