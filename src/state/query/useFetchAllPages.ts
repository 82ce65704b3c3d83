import { getRetryDelay } from '@framework/http/createRetry';
import type { UseInfiniteQueryResult } from '@tanstack/react-query';
import { useEffect } from 'react';
import { logError } from '@/core/logging/console';
import { isServiceUnavailable } from './screenQuery';

/** `data` is included because it may be the only value that a new page changes. */
type List = Pick<
  UseInfiniteQueryResult,
  | 'data'
  | 'error'
  | 'errorUpdateCount'
  | 'fetchNextPage'
  | 'hasNextPage'
  | 'isError'
  | 'isFetching'
  | 'isFetchNextPageError'
>;

/** Loads a list's pages one after another, until the last one. A page that failed is retried with a backoff. */
export function useFetchAllPages(list: List, enabled = true): void {
  const { data, error, errorUpdateCount, fetchNextPage, hasNextPage, isError, isFetching } = list;
  const isRetry = list.isFetchNextPageError && isServiceUnavailable(error);
  useEffect(() => {
    if (!data || !enabled || !hasNextPage || isFetching || (isError && !isRetry)) return;
    const wait = isRetry ? getRetryDelay(errorUpdateCount, error) : 0;
    const timer = setTimeout(() => fetchNextPage({ cancelRefetch: false }).catch(logError), wait);
    return () => clearTimeout(timer);
  }, [data, enabled, error, errorUpdateCount, fetchNextPage, hasNextPage, isError, isFetching, isRetry]);
}
