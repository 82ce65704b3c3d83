import { onUserScroll } from '@platform/controls/userScroll';
import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import {
  type ReactElement,
  type Ref,
  use,
  useDeferredValue,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedScrollHandler } from 'react-native-reanimated';
import { FarBelow } from '@/components/ui/PageContent/PageContent';
import type { ScrollWorklet } from '@/components/ui/ScrollView/ScrollWorklet';
import { ThemedRefreshControl } from '@/components/ui/ScrollView/ThemedRefreshControl';
import { logError } from '@/core/logging/console';

/** The functions that scroll a list from outside, for rows of any type, and give the view that scrolls. */
export type ListHandle = Pick<
  FlashListRef<unknown>,
  'getLayout' | 'getScrollableNode' | 'scrollToIndex' | 'scrollToOffset'
>;

type Keys = string | readonly string[];

type Props<T> = {
  items: readonly T[];
  /** A row of several things has the keys of all of them. */
  getKey: (item: T) => Keys;
  /** The kind of a row. Views are reused only for rows of the same kind. */
  getType?: (item: T) => string;
  renderItem: (item: T, index: number) => ReactElement | null;
  /** The number of items side by side, of which each is as high as the highest. */
  columns?: number;
  header?: ReactElement | null;
  footer?: ReactElement | null;
  /** Stands between the rows and the footer, from the start. */
  afterRows?: ReactElement;
  /**
   * Loads the next page, and throws if it can't. Called at once while the rows don't fill the list, and otherwise when
   * the shopper moves it near its end, or comes to its last row: for each page anew, or the first would load all the
   * others. After a failure it waits for the next time.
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
  /** Whether the rows in sight stay where they are when others come above them, which are out of sight then. */
  keepsPlace?: boolean;
  contentContainerStyle?: FlashListProps<T>['contentContainerStyle'];
  scrollEnabled?: boolean;
  showsVerticalScrollIndicator?: boolean;
};

// The animated form loses the type of the items, so it is given back here.
const AnimatedList = Animated.createAnimatedComponent(FlashList) as unknown as <T>(
  props: FlashListProps<T> & { ref?: Ref<FlashListRef<unknown>> },
) => ReactElement;

/** How far beyond the list rows are drawn, in points. */
const AHEAD = 250;
/** The part of an item that must be visible for it to count, in percent. */
const VISIBLE = { itemVisiblePercentThreshold: 1 };
/** The rows that are drawn and measured together at first. Three rows of products fill a phone. */
const FIRST_ROWS = { initialDrawBatchSize: 3 };
const WITHOUT_PLACE = { disabled: true };

/** Whether the rows reach the list's lower edge. */
const isFilled = (list: FlashListRef<unknown> | null): boolean =>
  !list ||
  list.getFirstItemOffset() + list.getChildContainerDimensions().height >= list.getWindowSize().height;

type Rows = readonly unknown[];

/** The longest time from a page's arrival until its rows are drawn. */
const DRAWN_AFTER_MS = 3000;

/** Decides when the next page is read. The list reports its end once for every change of its rows. */
function createPaging() {
  /** The numbers of rows when the shopper last read on, and when the list last reported its end. */
  let movedAt = -1;
  let endedAt = -1;
  /** The number of rows behind which a page is being read. */
  let readingAt = -1;
  /** The rows behind which a page has come, until the list has drawn it. */
  let replaced: Rows | undefined;
  let hasFailed = false;

  async function read(rows: Rows, readNext: () => unknown): Promise<void> {
    if (readingAt === rows.length || replaced === rows) return;
    readingAt = rows.length;
    try {
      await readNext();
      replaced = rows;
      setTimeout(() => {
        if (replaced === rows) replaced = undefined;
      }, DRAWN_AFTER_MS);
    } catch (error) {
      logError(error);
      hasFailed = true;
    }
    if (readingAt === rows.length) readingAt = -1;
  }
  return {
    noteEnd(rows: Rows, list: FlashListRef<unknown> | null, readNext?: () => unknown): void {
      endedAt = rows.length;
      // A page may add no rows. Then the same drag reads the one after it.
      if (readNext && !hasFailed && (movedAt === rows.length || !isFilled(list))) void read(rows, readNext);
    },
    noteMove(rows: Rows, isNewGesture: boolean, readNext?: () => unknown): void {
      movedAt = rows.length;
      if (isNewGesture) hasFailed = false;
      if (readNext && !hasFailed && endedAt === rows.length) void read(rows, readNext);
    },
  };
}

/**
 * Finds the keys of rows, by which the list keeps its place. When the same things come to stand in other rows, since the
 * window has another width, the row with the first thing in sight takes over the key of the one in which it stood.
 */
function createRowKeys<T>() {
  let list: FlashListRef<unknown> | null = null;
  let rows: readonly T[] = [];
  let place: { first: string; key: string } | undefined;
  const toKey = (keys: Keys): string => {
    if (typeof keys === 'string') return keys;
    return place && keys.includes(place.first) ? place.key : keys.join('-');
  };
  return {
    toKey,
    follow(drawn: typeof list): void {
      list = drawn;
    },
    /** Notes the place just before the list gets other rows. In another order, things have no place to keep. */
    noteRows(next: readonly T[], getKey: Props<T>['getKey']): void {
      const before = rows;
      if (next === before) return;
      rows = next;
      const at = before.length > 0 ? (list?.getFirstVisibleIndex() ?? 0) : 0;
      const row = before[at];
      const keys = row ? getKey(row) : '';
      if (typeof keys === 'string') return;
      const key = toKey(keys);
      const [first] = keys;
      const countAbove = before.slice(0, at).flatMap(getKey).length;
      if (!first || next.flatMap(getKey)[countAbove] !== first) place = undefined;
      else if (key !== place?.key) place = { first, key };
    },
  };
}

/** A long list, which reuses the views of rows that leave the screen. */
export function RecyclingList<T>({
  items,
  getKey,
  getType,
  renderItem,
  columns,
  header,
  footer,
  afterRows,
  onNearEnd,
  nearEnd = 1,
  onRefresh,
  isRefreshing = false,
  spinnerOffset,
  scrollWorklet,
  onVisibleItems,
  listRef,
  keepsPlace = true,
  contentContainerStyle,
  scrollEnabled,
  showsVerticalScrollIndicator,
}: Props<T>) {
  const [paging] = useState(createPaging);
  const list = useRef<FlashListRef<unknown>>(null);
  useImperativeHandle<ListHandle | null, ListHandle | null>(listRef, () => list.current);
  const [rowKeys] = useState(createRowKeys<T>);
  useLayoutEffect(() => rowKeys.follow(list.current), [rowKeys]);
  rowKeys.noteRows(items, getKey);
  const isFarBelow = use(FarBelow);
  // The rows in sight come first, then those beyond them and the footer.
  const reach = useDeferredValue(AHEAD, 0);
  const isFooterDue = reach > 0 || items.length === 0;
  const handleScroll = useAnimatedScrollHandler<Record<string, unknown>>((event, context) => {
    scrollWorklet?.(event, context);
  });
  return (
    <AnimatedList
      {...onUserScroll((isNewGesture) => paging.noteMove(items, isNewGesture, onNearEnd))}
      contentContainerStyle={contentContainerStyle}
      data={items}
      drawDistance={reach}
      getItemType={getType}
      keyExtractor={(item) => rowKeys.toKey(getKey(item))}
      numColumns={columns}
      ListFooterComponent={
        <>
          {afterRows}
          {isFooterDue && footer}
        </>
      }
      ListHeaderComponent={header}
      maintainVisibleContentPosition={keepsPlace ? undefined : WITHOUT_PLACE}
      onEndReached={() => paging.noteEnd(items, list.current, onNearEnd)}
      onEndReachedThreshold={nearEnd}
      onScroll={scrollWorklet && handleScroll}
      overrideProps={FIRST_ROWS}
      onViewableItemsChanged={
        (onVisibleItems || onNearEnd) &&
        (({ changed, viewableItems }) => {
          // A keyboard or a screen reader leads to the last row without a drag.
          const isAtEnd = changed.some(({ index, isViewable }) => isViewable && index === items.length - 1);
          if (isAtEnd) paging.noteMove(items, true, onNearEnd);
          onVisibleItems?.(viewableItems.flatMap(({ item }) => item ?? []));
        })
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
      showsVerticalScrollIndicator={showsVerticalScrollIndicator}
      viewabilityConfig={VISIBLE}
    />
  );
}
