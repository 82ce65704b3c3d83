import type { ComponentProps, Ref } from 'react';
import { ScrollView as PlatformScrollView } from 'react-native';
import { ThemedRefreshControl } from './ThemedRefreshControl';
import { useRefresh } from './useRefresh';

type Props = ComponentProps<typeof PlatformScrollView> & {
  /** Reloads the content, for pull-to-refresh. */
  onRefresh?: () => unknown;
  ref?: Ref<PlatformScrollView>;
};

/** A scroll view with the app's pull-to-refresh. */
export function ScrollView({ onRefresh, ...props }: Props) {
  const { isRefreshing, refresh } = useRefresh(onRefresh);
  return (
    <PlatformScrollView
      refreshControl={onRefresh && <ThemedRefreshControl onRefresh={refresh} refreshing={isRefreshing} />}
      {...props}
    />
  );
}
