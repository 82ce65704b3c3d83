import { useEffect, useState } from 'react';
import { logError } from '@/core/logging/console';

type Options = {
  enabled?: boolean;
  fetchNextPage: () => Promise<{ isError: boolean }>;
  hasNextPage: boolean;
  /** Tells when a failed list has been loaded anew: without it the list stays as far as it came. */
  isError?: boolean;
  isFetchingNextPage: boolean;
  isLoading: boolean;
};

/** Loads a list's pages one after another until none is left, or one fails. */
export function useFetchAllPages({
  enabled = true,
  fetchNextPage,
  hasNextPage,
  isError = false,
  isFetchingNextPage,
  isLoading,
}: Options): void {
  // Made anew by each page that comes in: a quick one may change none of the other values.
  const [last, setLast] = useState({ hasFailed: false });

  // A list that loads anew, or has more than before, is worth another try.
  useEffect(() => {
    const isWorthTrying = !isError && (enabled || hasNextPage || isLoading);
    if (isWorthTrying) setLast((current) => (current.hasFailed ? { hasFailed: false } : current));
  }, [enabled, hasNextPage, isError, isLoading]);

  useEffect(() => {
    if (!enabled || isLoading || isFetchingNextPage || !hasNextPage || last.hasFailed) return;
    const fetchNext = async () => setLast({ hasFailed: (await fetchNextPage()).isError });
    const timer = setTimeout(() => fetchNext().catch(logError), 0);
    return () => clearTimeout(timer);
  }, [enabled, fetchNextPage, hasNextPage, isFetchingNextPage, isLoading, last]);
}
