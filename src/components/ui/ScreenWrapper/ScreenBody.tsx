import { type PropsWithChildren, type Ref, useMemo } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { ThemedRefreshControl } from '@/components/ui/ScrollView/ThemedRefreshControl';
import { debounceDelay } from '@/core/utilities/timing';
import { useRefresh } from './useRefresh';

export type ScreenBodyProps = PropsWithChildren<{
  /** False for a screen that doesn't scroll; the props below then have no effect. */
  scroll?: boolean;
  /**
   * Called near the end of the content. Keep the function stable between renders, or it may be called twice in a row.
   */
  onEndReached?: () => void;
  onEndReachedThreshold?: number;
  /**
   * Reloads the screen. Keep the function stable between renders, or the limit of one refresh in five seconds has no
   * effect.
   */
  onRefresh?: () => unknown;
  /** A ref to the list or the scroll view. */
  scrollRef?: Ref<unknown>;
}>;

const END_WINDOW_MS = 500;

export function ScreenBody({ scroll = true, ...props }: ScreenBodyProps) {
  return scroll ? <ScrollingBody {...props} /> : <View style={styles.fill}>{props.children}</View>;
}

function assignRef(body: unknown, ref?: Ref<unknown>): void {
  if (typeof ref === 'function') ref(body);
  else if (ref) ref.current = body;
}

function ScrollingBody({ onRefresh, scrollRef, ...props }: ScreenBodyProps) {
  const { isRefreshing, refresh } = useRefresh(onRefresh);
  const commonProps = {
    ref: (body: unknown) => assignRef(body, scrollRef),
    refreshControl: onRefresh && <ThemedRefreshControl onRefresh={refresh} refreshing={isRefreshing} />,
    style: styles.fill,
  };
  const { children, onEndReached, onEndReachedThreshold } = props;
  const handleEndReached = useMemo(
    () => onEndReached && debounceDelay(onEndReached, END_WINDOW_MS),
    [onEndReached],
  );

  if (!handleEndReached) {
    return (
      <Animated.ScrollView contentContainerStyle={styles.content} {...commonProps}>
        {children}
      </Animated.ScrollView>
    );
  }
  return (
    <Animated.FlatList
      {...commonProps}
      data={ONE_ROW}
      // The distance is negative while the shopper pulls beyond the end.
      onEndReached={({ distanceFromEnd }) => distanceFromEnd >= 0 && handleEndReached()}
      onEndReachedThreshold={onEndReachedThreshold}
      renderItem={() => <>{children}</>}
    />
  );
}

const ONE_ROW = [{ key: '1' }];

const styles = StyleSheet.create({
  // Lets a notice that replaces the content fill the whole height.
  content: { flexGrow: 1 },
  fill: { flex: 1 },
});
