import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, type Ref, use, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedScrollHandler } from 'react-native-reanimated';
import { ContentUnmountedContext } from '@/components/ui/PageContent';
import type { ScrollWorklet } from '@/components/ui/ScrollView/ScrollWorklet';
import { ThemedRefreshControl } from '@/components/ui/ScrollView/ThemedRefreshControl';

/** The imperative handle of a list, which scrolls it. */
export type ListHandle = Pick<FlashListRef<unknown>, 'scrollToIndex' | 'scrollToOffset'>;

type Props<T> = {
  items: readonly T[];
  getKey: (item: T) => string;
  /** Returns the kind of a row. Views are reused only for rows of the same kind. */
  getType?: (item: T) => string;
  renderItem: (item: T, index: number) => ReactElement | null;
  /** The number of items in a row, which all have the height of the highest. */
  columns?: number;
  header?: ReactElement | null;
  footer?: ReactElement | null;
  /** Called near the end of the list, to load the next page. Called again for each new `items` array. */
  onNearEnd?: () => void;
  onRefresh?: () => void;
  isRefreshing?: boolean;
  /** The distance from the list's top to the spinner. */
  spinnerOffset?: number;
  scrollWorklet?: ScrollWorklet;
  /** Called with the visible items, from the top. */
  onVisibleItems?: (items: T[]) => void;
  listRef?: Ref<ListHandle>;
  /** Whether the scroll position is preserved when items are added above the visible ones. */
  keepsScrollPosition?: boolean;
  contentContainerStyle?: FlashListProps<T>['contentContainerStyle'];
  showsVerticalScrollIndicator?: boolean;
};

// The animated component loses the type of the items, so it is restored here.
const AnimatedList = Animated.createAnimatedComponent(FlashList) as unknown as <T>(
  props: FlashListProps<T> & { ref?: Ref<FlashListRef<unknown>> },
) => ReactElement;

/**
 * The distance from the end at which the next page is loaded, in heights of the list. On a slow line, fast scrolling
 * would reach the end if it were shorter.
 */
const END_THRESHOLD = 4;
/** The part of an item that must be visible for it to count, in percent. */
const VIEWABILITY_CONFIG = { itemVisiblePercentThreshold: 1 };
const POSITION_NOT_MAINTAINED = { disabled: true };

/** A long list, which reuses the views of rows that leave the screen. */
export function RecyclingList<T>({
  items,
  getKey,
  getType,
  renderItem,
  columns,
  header,
  footer,
  onNearEnd,
  onRefresh,
  isRefreshing = false,
  spinnerOffset,
  scrollWorklet,
  onVisibleItems,
  listRef,
  keepsScrollPosition = true,
  ...listProps
}: Props<T>) {
  const list = useRef<FlashListRef<unknown>>(null);
  useImperativeHandle<ListHandle | null, ListHandle | null>(listRef, () => list.current);
  const isContentUnmounted = use(ContentUnmountedContext);
  const handleScroll = useAnimatedScrollHandler<Record<string, unknown>>((event, context) => {
    scrollWorklet?.(event, context);
  });
  return (
    <AnimatedList
      {...listProps}
      data={items}
      getItemType={getType}
      keyExtractor={getKey}
      ListFooterComponent={footer}
      ListHeaderComponent={header}
      maintainVisibleContentPosition={keepsScrollPosition ? undefined : POSITION_NOT_MAINTAINED}
      numColumns={columns}
      onEndReached={onNearEnd}
      onEndReachedThreshold={END_THRESHOLD}
      onScroll={scrollWorklet && handleScroll}
      onViewableItemsChanged={
        onVisibleItems &&
        (({ viewableItems }) => onVisibleItems(viewableItems.flatMap(({ item }) => item ?? [])))
      }
      ref={list}
      refreshControl={
        onRefresh && (
          <ThemedRefreshControl
            onRefresh={onRefresh}
            progressViewOffset={spinnerOffset}
            refreshing={isRefreshing}
          />
        )
      }
      renderItem={({ index, item }) =>
        isContentUnmounted ? (
          <View style={{ height: list.current?.getLayout(index)?.height }} />
        ) : (
          renderItem(item, index)
        )
      }
      scrollEventThrottle={16}
      viewabilityConfig={VIEWABILITY_CONFIG}
    />
  );
}
