import { useMemo, useState } from 'react';
import { attempt } from '@/core/utilities/attempt';
import { throttle } from '@/core/utilities/timing';

/** The minimum interval between two reloads of a `ScreenWrapper`. */
export const SCREEN_INTERVAL_MS = 5000;

/** A pull-to-refresh, at most once per interval. The spinner stops when the promise of `onRefresh` has settled. */
export function useRefresh(onRefresh?: () => unknown, interval = 0) {
  const [isRefreshing, setRefreshing] = useState(false);
  // Memoized, since the throttled function stores the time of its last run.
  const refresh = useMemo(
    () =>
      throttle(async () => {
        setRefreshing(true);
        await attempt(onRefresh);
        setRefreshing(false);
      }, interval),
    [interval, onRefresh],
  );
  return { isRefreshing, refresh };
}
