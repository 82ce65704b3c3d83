import { TarvikService } from '@framework/engagement/service/TarvikService';
import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { useThrottledRefresh } from '@/components/ui/useMinimumInterval/useThrottledRefresh';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { delay, getAge } from '@/core/utilities/timing';
import { refetchPortals } from './refetchPortals';

const STALE_AFTER_MS = 300 * ONE_SECOND_IN_MS;

/** Creates the two ways to reload the feeds, which share the time of the last reload. */
function createRefreshActions() {
  let refreshedAt = Date.now();
  return {
    refreshIfStale(): void {
      if (getAge(refreshedAt) <= STALE_AFTER_MS) return;
      TarvikService.reload({ isUserInitiated: false });
      refetchPortals().catch(logError);
      refreshedAt = Date.now();
    },
    async reload(): Promise<void> {
      await delay(2 * ONE_SECOND_IN_MS);
      TarvikService.reload({ isUserInitiated: true });
      await delay(ONE_SECOND_IN_MS / 2);
      refreshedAt = Date.now();
    },
  };
}

/** Reloads the feeds when the shopper returns to them after a while. Returns the pull-to-refresh action. */
export function useFeedRefresh(isMagazineVisible: boolean): () => Promise<void> {
  const [{ reload, refreshIfStale }] = useState(createRefreshActions);
  useEffect(() => {
    if (isMagazineVisible) refreshIfStale();
  }, [isMagazineVisible, refreshIfStale]);
  useEffect(() => {
    // Not `watchResume`, which is also triggered by navigation, "Retry" and a new connection. This is only for an app
    // that returns from the background.
    let wasAway = false;
    const subscription = AppState.addEventListener('change', (state) => {
      if (wasAway && state === 'active') refreshIfStale();
      wasAway = state === 'background';
    });
    return () => subscription.remove();
  }, [refreshIfStale]);
  return useThrottledRefresh(reload);
}
