import type { UseInfiniteQueryResult } from '@tanstack/react-query';
import { useEffect } from 'react';
import { logError } from '@/core/logging/console';

/** As much of a list's state as it takes. Each page that comes in changes the data, and perhaps nothing else. */
type List = Pick<UseInfiniteQueryResult, 'data' | 'fetchNextPage' | 'hasNextPage' | 'isError' | 'isFetching'>;

/** Loads a list's pages one after another until none is left, or one fails. It goes on once the list loads again. */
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
