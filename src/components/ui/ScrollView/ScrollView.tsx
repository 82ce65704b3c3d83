import { type ComponentProps, useEffect, useState } from 'react';
import { ScrollView as PlatformScrollView } from 'react-native';
import { attempt } from '@/core/utilities/attempt';
import { ThemedRefreshControl } from './ThemedRefreshControl';

type Props = ComponentProps<typeof PlatformScrollView> & {
  /** Reloads the content. The spinner turns until its promise has settled and `refreshLoading` is off. */
  onRefresh?: () => unknown;
  refreshLoading?: boolean;
};

/** A scroll view with the app's pull-to-refresh, for scrolling areas inside a screen. */
export function ScrollView({ onRefresh, refreshLoading = false, ...scrollViewProps }: Props) {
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

  return (
    <PlatformScrollView
      refreshControl={onRefresh && <ThemedRefreshControl onRefresh={refresh} refreshing={isRefreshing} />}
      {...scrollViewProps}
    />
  );
}
