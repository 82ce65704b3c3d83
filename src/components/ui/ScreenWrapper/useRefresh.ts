import { isObject } from '@framework/guards/isObject';
import { useMemo, useState } from 'react';
import { attempt } from '@/core/utilities/attempt';
import { debounceDelay } from '@/core/utilities/timing';

const REFRESH_WINDOW_MS = 5000;

/**
 * The screen's pull-to-refresh. The spinner stops when the promise of `onRefresh` has settled, or without a promise,
 * when `refreshLoading` changes from true to false.
 */
export function useRefresh(onRefresh?: () => unknown, refreshLoading?: boolean) {
  const [isRefreshing, setRefreshing] = useState(false);
  const [wasLoading, setWasLoading] = useState(refreshLoading);
  if (refreshLoading !== wasLoading) {
    setWasLoading(refreshLoading);
    if (!refreshLoading) setRefreshing(false);
  }

  // Memoized, since the throttled function stores the time of its last run.
  const refresh = useMemo(
    () =>
      debounceDelay(async () => {
        setRefreshing(true);
        let isPromise = true;
        await attempt(() => {
          const result = onRefresh?.();
          isPromise = isObject(result) && 'then' in result;
          return result;
        });
        if (isPromise) setRefreshing(false);
      }, REFRESH_WINDOW_MS),
    [onRefresh],
  );

  return { isRefreshing, refresh };
}
