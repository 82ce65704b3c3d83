import type { ComponentProps } from 'react';
import Animated, { useAnimatedScrollHandler } from 'react-native-reanimated';
import type { ScrollWorklet } from './ScrollWorklet';
import { type RefreshProps, useRefreshControl } from './useRefreshControl';

type Props = Omit<ComponentProps<typeof Animated.ScrollView>, 'onScroll'> &
  RefreshProps & { scrollWorklet: ScrollWorklet };

/**
 * A scroll view with the app's pull-to-refresh. Its `scrollWorklet` can move other views in sync, even while the app is
 * busy.
 */
export function AnimatedScrollView({ onRefresh, refreshLoading, scrollWorklet, ...props }: Props) {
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
