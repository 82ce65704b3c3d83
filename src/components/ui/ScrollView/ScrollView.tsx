import type { ComponentProps, Ref } from 'react';
import { ScrollView as PlatformScrollView } from 'react-native';
import { ThemedRefreshControl } from './ThemedRefreshControl';
import { useRefresh } from './useRefresh';

type Props = ComponentProps<typeof PlatformScrollView> & {
  /** Reloads the content, for pull-to-refresh. */
  onRefresh?: () => unknown;
  /** The minimum interval between two reloads, in milliseconds. */
  refreshInterval?: number;
  ref?: Ref<PlatformScrollView>;
};

/** A scroll view with the app's pull-to-refresh. */
export function ScrollView({ onRefresh, refreshInterval, ...props }: Props) {
  const { isRefreshing, refresh } = useRefresh(onRefresh, refreshInterval);
  return (
    <PlatformScrollView
      refreshControl={onRefresh && <ThemedRefreshControl onRefresh={refresh} refreshing={isRefreshing} />}
      {...props}
    />
  );
}
