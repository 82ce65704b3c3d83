import type { ComponentProps, Ref } from 'react';
import { ScrollView as PlatformScrollView } from 'react-native';
import { type RefreshProps, useRefreshControl } from './useRefreshControl';

type Props = ComponentProps<typeof PlatformScrollView> & RefreshProps & { ref?: Ref<PlatformScrollView> };

/** A scroll view with the app's pull-to-refresh, for scrolling areas inside a screen. */
export function ScrollView({ onRefresh, refreshLoading, ...props }: Props) {
  const refreshControl = useRefreshControl({ onRefresh, refreshLoading });
  return <PlatformScrollView refreshControl={refreshControl} {...props} />;
}
