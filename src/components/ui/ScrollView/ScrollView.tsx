import { type ComponentProps, type Ref, useState } from 'react';
import { ScrollView as PlatformScrollView } from 'react-native';
import Animated, { useAnimatedScrollHandler } from 'react-native-reanimated';
import { attempt } from '@/core/utilities/attempt';
import type { ScrollWorklet } from './ScrollWorklet';
import { ThemedRefreshControl } from './ThemedRefreshControl';

type RefreshProps = {
  /** Reloads the content. The spinner turns until its promise has settled and `refreshLoading` is false. */
  onRefresh?: () => unknown;
  refreshLoading?: boolean;
};

/** Returns the app's pull-to-refresh for a scroll view, or undefined without `onRefresh`. */
function useRefreshControl({ onRefresh, refreshLoading = false }: RefreshProps) {
  const [reload, setReload] = useState<'running' | 'settled'>();
  if (reload === 'settled' && !refreshLoading) setReload(undefined);

  const refresh = async () => {
    setReload('running');
    await attempt(onRefresh);
    setReload('settled');
  };
  return onRefresh && <ThemedRefreshControl onRefresh={refresh} refreshing={reload !== undefined} />;
}

type Props = ComponentProps<typeof PlatformScrollView> & RefreshProps & { ref?: Ref<PlatformScrollView> };

/** A scroll view with the app's pull-to-refresh, for scrolling areas inside a screen. */
export function ScrollView({ onRefresh, refreshLoading, ...props }: Props) {
  const refreshControl = useRefreshControl({ onRefresh, refreshLoading });
  return <PlatformScrollView refreshControl={refreshControl} {...props} />;
}

type AnimatedProps = Omit<ComponentProps<typeof Animated.ScrollView>, 'onScroll'> &
  RefreshProps & { scrollWorklet: ScrollWorklet };

/** A `ScrollView` whose `scrollWorklet` can move other views in sync, even while the app is busy. */
export function AnimatedScrollView({ onRefresh, refreshLoading, scrollWorklet, ...props }: AnimatedProps) {
  const refreshControl = useRefreshControl({ onRefresh, refreshLoading });
  const handleScroll = useAnimatedScrollHandler<Record<string, unknown>>((event, context) => {
    scrollWorklet(event, context);
  });
  return (
    <Animated.ScrollView
      refreshControl={refreshControl}
      {...props}
      onScroll={handleScroll}
      scrollEventThrottle={4}
    />
  );
}
