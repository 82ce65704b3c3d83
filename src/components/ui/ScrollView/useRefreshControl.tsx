import { useState } from 'react';
import { attempt } from '@/core/utilities/attempt';
import { ThemedRefreshControl } from './ThemedRefreshControl';

export type RefreshProps = {
  /** Reloads the content. The spinner turns until its promise has settled and `refreshLoading` is false. */
  onRefresh?: () => unknown;
  refreshLoading?: boolean;
};

/** Returns the app's pull-to-refresh for a scroll view, or undefined without `onRefresh`. */
export function useRefreshControl({ onRefresh, refreshLoading = false }: RefreshProps) {
  const [reload, setReload] = useState<'running' | 'settled'>();
  if (reload === 'settled' && !refreshLoading) setReload(undefined);

  const refresh = async () => {
    setReload('running');
    await attempt(onRefresh);
    setReload('settled');
  };
  return onRefresh && <ThemedRefreshControl onRefresh={refresh} refreshing={reload !== undefined} />;
}
