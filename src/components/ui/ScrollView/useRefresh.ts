import { useMemo, useState } from 'react';
import { attempt } from '@/core/utilities/attempt';
import { throttle } from '@/core/utilities/timing';

const REFRESH_WINDOW_MS = 5000;

/** The screen's pull-to-refresh. The spinner stops when the promise of `onRefresh` has settled. */
export function useRefresh(onRefresh?: () => unknown) {
  const [isRefreshing, setRefreshing] = useState(false);
  // Memoized, since the throttled function stores the time of its last run.
  const refresh = useMemo(
    () =>
      throttle(async () => {
        setRefreshing(true);
        await attempt(onRefresh);
        setRefreshing(false);
      }, REFRESH_WINDOW_MS),
    [onRefresh],
  );
  return { isRefreshing, refresh };
}
