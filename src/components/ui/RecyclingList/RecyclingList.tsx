import { onUserScroll } from '@platform/controls/userScroll';
import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import {
  type ReactElement,
  type Ref,
  use,
  useDeferredValue,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedScrollHandler } from 'react-native-reanimated';
import { FarBelow } from '@/components/ui/PageContent/PageContent';
import type { ScrollWorklet } from '@/components/ui/ScrollView/ScrollWorklet';
import { ThemedRefreshControl } from '@/components/ui/ScrollView/ThemedRefreshControl';
import { attempt } from '@/core/utilities/attempt';

/** The functions that scroll a list from outside, for rows of any type, and give the view that scrolls. */
export type ListHandle = Pick<
  FlashListRef<unknown>,
  'getLayout' | 'getScrollableNode' | 'scrollToIndex' | 'scrollToOffset'
>;

type Props<T> = {
  items: readonly T[];
  getKey: (item: T) => string;
  /** The kind of a row. Views are reused only for rows of the same kind. */
  getType?: (item: T) => string;
  renderItem: (item: T, index: number) => ReactElement | null;
  header?: ReactElement | null;
  footer?: ReactElement | null;
  /**
   * Loads the next page. Called once near the end, and again only after the shopper has scrolled. Otherwise a first
   * page that does not fill the screen would load all the others.
   */
  onNearEnd?: () => unknown;
  /** The distance from the end at which the next page is loaded, in heights of the list. */
  nearEnd?: number;
  onRefresh?: () => void;
  isRefreshing?: boolean;
  /** The distance from the list's top to the spinner. */
  spinnerOffset?: number;
  scrollWorklet?: ScrollWorklet;
  /** Called with the visible items, from the top. */
  onVisibleItems?: (items: T[]) => void;
  listRef?: Ref<ListHandle>;
  contentContainerStyle?: FlashListProps<T>['contentContainerStyle'];
  scrollEnabled?: boolean;
};

// The animated form loses the type of the items, so it is given back here.
const AnimatedList = Animated.createAnimatedComponent(FlashList) as unknown as <T>(
  props: FlashListProps<T> & { ref?: Ref<ListHandle> },
) => ReactElement;

/** How far beyond the list rows are drawn, in points. */
const AHEAD = 250;
/** The part of an item that must be visible for it to count, in percent. */
const VISIBLE = { itemVisiblePercentThreshold: 1 };
/** The rows that are drawn and measured together at first. Three rows of products fill a phone. */
const FIRST_ROWS = { initialDrawBatchSize: 3 };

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

/** A long list, which reuses the views of rows that leave the screen. */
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
  const list = useRef<ListHandle>(null);
  useImperativeHandle<ListHandle | null, ListHandle | null>(listRef, () => list.current);
  const isFarBelow = use(FarBelow);
  // The rows in sight come first, then those beyond them and the footer.
  const reach = useDeferredValue(AHEAD, 0);
  const isFooterDue = reach > 0 || items.length === 0;
  const handleScroll = useAnimatedScrollHandler<Record<string, unknown>>((event, context) => {
    // In a browser, a list that another screen hides has no height and reports a scroll to its top.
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
      ListFooterComponent={isFooterDue ? footer : null}
      ListHeaderComponent={header}
      onEndReached={() => void paging.readNext(onNearEnd)}
      onEndReachedThreshold={nearEnd}
      onScroll={scrollWorklet && handleScroll}
      overrideProps={FIRST_ROWS}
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
        isFarBelow ? (
          <View style={{ height: list.current?.getLayout(index)?.height }} />
        ) : (
          renderItem(item, index)
        )
      }
      scrollEnabled={scrollEnabled}
      scrollEventThrottle={16}
      viewabilityConfig={VISIBLE}
    />
  );
}
