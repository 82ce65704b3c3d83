import { onUserScroll } from '@platform/userScroll';
import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, type Ref, useDeferredValue, useState } from 'react';
import Animated, { useAnimatedScrollHandler } from 'react-native-reanimated';
import type { ScrollWorklet } from '@/components/ui/ScrollView/ScrollWorklet';
import { ThemedRefreshControl } from '@/components/ui/ScrollView/ThemedRefreshControl';
import { attempt } from '@/core/utilities/attempt';

/** What a list can be told by whoever holds it, whatever its rows are. */
export type ListHandle = Pick<FlashListRef<unknown>, 'scrollToIndex' | 'scrollToOffset'>;

type Props<T> = {
  items: readonly T[];
  getKey: (item: T) => string;
  /** Rows of different kinds are not made into one another. */
  getType?: (item: T) => string;
  renderItem: (item: T, index: number) => ReactElement | null;
  header?: ReactElement | null;
  footer?: ReactElement | null;
  /**
   * Reads the next page. Called once near the end, and again only after the shopper has moved the list: a first page
   * that does not fill the screen must not pull in all the others.
   */
  onNearEnd?: () => unknown;
  /** How many heights of the list before its end. */
  nearEnd?: number;
  onRefresh?: () => void;
  isRefreshing?: boolean;
  /** From the list's top to where the spinner comes out. */
  spinnerOffset?: number;
  scrollWorklet?: ScrollWorklet;
  /** Hears of the items on show, from the top. */
  onVisibleItems?: (items: T[]) => void;
  listRef?: Ref<ListHandle>;
  contentContainerStyle?: FlashListProps<T>['contentContainerStyle'];
  scrollEnabled?: boolean;
};

// It keeps the type of its items, which the animated form has lost.
const AnimatedList = Animated.createAnimatedComponent(FlashList) as unknown as <T>(
  props: FlashListProps<T> & { ref?: Ref<ListHandle> },
) => ReactElement;

/** How far beyond the list rows are drawn, in points. */
const AHEAD = 250;
/** Of an item that counts as on show, in percent. */
const VISIBLE = { itemVisiblePercentThreshold: 1 };

/** Remembers whether the shopper has moved the list since it last grew. */
function createPaging() {
  let wasMoved = false;
  return {
    scrollProps: onUserScroll(() => {
      wasMoved = true;
    }),
    async readNext(read?: () => unknown): Promise<void> {
      if (!wasMoved) return;
      await attempt(read);
      wasMoved = false;
    },
  };
}

/** A list of any length: rows that leave the screen are used again for those that come. */
export function RecyclingList<T>({
  items,
  getKey,
  getType,
  renderItem,
  header,
  footer,
  onNearEnd,
  nearEnd = 1,
  onRefresh,
  isRefreshing = false,
  spinnerOffset,
  scrollWorklet,
  onVisibleItems,
  listRef,
  contentContainerStyle,
  scrollEnabled,
}: Props<T>) {
  const [paging] = useState(createPaging);
  // The rows in sight come first.
  const reach = useDeferredValue(AHEAD, 0);
  const handleScroll = useAnimatedScrollHandler<Record<string, unknown>>((event, context) => {
    // A list that another screen has hidden meanwhile has no height in a browser, and seems to be at its top.
    if (event.layoutMeasurement.height > 0) scrollWorklet?.(event, context);
  });
  return (
    <AnimatedList
      {...paging.scrollProps}
      contentContainerStyle={contentContainerStyle}
      data={items}
      drawDistance={reach}
      getItemType={getType}
      keyExtractor={getKey}
      ListFooterComponent={footer}
      ListHeaderComponent={header}
      onEndReached={() => void paging.readNext(onNearEnd)}
      onEndReachedThreshold={nearEnd}
      onScroll={scrollWorklet && handleScroll}
      onViewableItemsChanged={
        onVisibleItems &&
        (({ viewableItems }) => onVisibleItems(viewableItems.flatMap(({ item }) => item ?? [])))
      }
      ref={listRef}
      refreshControl={
        onRefresh && (
          <ThemedRefreshControl
            onRefresh={onRefresh}
            progressViewOffset={spinnerOffset}
            refreshing={isRefreshing}
          />
        )
      }
      renderItem={({ item, index }) => renderItem(item, index)}
      scrollEnabled={scrollEnabled}
      scrollEventThrottle={16}
      viewabilityConfig={VISIBLE}
    />
  );
}
