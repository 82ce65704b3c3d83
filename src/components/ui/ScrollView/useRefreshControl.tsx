import { useEffect, useState } from 'react';
import { attempt } from '@/core/utilities/attempt';
import { ThemedRefreshControl } from './ThemedRefreshControl';

export type RefreshProps = {
  /** Reloads the content. The spinner turns until its promise has settled and `refreshLoading` is off. */
  onRefresh?: () => unknown;
  refreshLoading?: boolean;
};

/** The app's pull-to-refresh for a scroll view; nothing without `onRefresh`. */
export function useRefreshControl({ onRefresh, refreshLoading = false }: RefreshProps) {
  const [isRefreshing, setRefreshing] = useState(false);
  const [isDone, setDone] = useState(false);

  useEffect(() => {
    if (!isDone || refreshLoading) return;
    setRefreshing(false);
    setDone(false);
  }, [isDone, refreshLoading]);

  const refresh = async () => {
    setRefreshing(true);
    await attempt(onRefresh);
    setDone(true);
  };
  return onRefresh && <ThemedRefreshControl onRefresh={refresh} refreshing={isRefreshing} />;
}
