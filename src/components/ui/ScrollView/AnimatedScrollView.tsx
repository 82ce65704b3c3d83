import type { ComponentProps } from 'react';
import Animated, { useAnimatedScrollHandler } from 'react-native-reanimated';
import type { ScrollWorklet } from './ScrollWorklet';
import { ThemedRefreshControl } from './ThemedRefreshControl';
import { useRefresh } from './useRefresh';

type Props = Omit<ComponentProps<typeof Animated.ScrollView>, 'onScroll'> & {
  onRefresh: () => unknown;
  scrollWorklet: ScrollWorklet;
};

/** A `ScrollView` whose `scrollWorklet` can move other views in sync, even while the app is busy. */
export function AnimatedScrollView({ onRefresh, scrollWorklet, ...props }: Props) {
  const { isRefreshing, refresh } = useRefresh(onRefresh);
  const handleScroll = useAnimatedScrollHandler<Record<string, unknown>>((event, context) => {
    scrollWorklet(event, context);
  });
  return (
    <Animated.ScrollView
      refreshControl={<ThemedRefreshControl onRefresh={refresh} refreshing={isRefreshing} />}
      {...props}
      onScroll={handleScroll}
      scrollEventThrottle={4}
    />
  );
}
