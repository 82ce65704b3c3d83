import { SnapToPageContext } from '@platform/controls/nestedList';
import { RefreshControl } from '@platform/controls/refreshControl';
import { type ReactNode, startTransition, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
  type ViewToken,
} from 'react-native';
import { type FeedItem, type RenderFeedArgs, VisiblePageContext } from './FeedContext';
import type { Scrollable } from './useScrollToTop';

type Props<T> = RenderFeedArgs<T> & {
  /** The height of a page. Defaults to the height of the list. */
  height?: number;
  /** Called with the index of the visible page. */
  onPageScroll?: (index: number) => void;
  onRefresh?: () => void;
  refreshing?: boolean;
  /** The offset of the refresh spinner from the top. */
  progressViewInset?: number;
  /** Rendered as the only page if there are none. */
  empty?: ReactNode;
};

/** A list of pages as high as the list, one visible at a time. */
export function PagedList<T extends FeedItem>({
  empty,
  flatListRef,
  height: fixedHeight,
  onPageScroll,
  onRefresh,
  onScroll,
  progressViewInset,
  refreshing = false,
  renderItem,
  ...list
}: Props<T>) {
  const [measuredHeight, setMeasuredHeight] = useState(0);
  const [visiblePage, handleViewableItems] = useVisiblePage(onPageScroll);
  const windowSize = useWindowSize();
  const height = fixedHeight ?? measuredHeight;
  const page = { height };
  const { settle, ...scrollProps } = useSettling(height, { flatListRef, onScroll });
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => setMeasuredHeight(layout.height)}
      testID="pages"
      style={[styles.list, fixedHeight !== undefined && { maxHeight: fixedHeight }]}
    >
      <VisiblePageContext value={visiblePage}>
        {height > 0 && (
          <SnapToPageContext value={settle}>
            <FlatList
              {...list}
              {...scrollProps}
              getItemLayout={(_data, index) => ({ index, length: height, offset: index * height })}
              initialNumToRender={1}
              keyboardShouldPersistTaps="handled"
              ListEmptyComponent={<View style={page}>{empty}</View>}
              maxToRenderPerBatch={5}
              onViewableItemsChanged={handleViewableItems}
              pagingEnabled
              refreshControl={
                onRefresh && (
                  <RefreshControl
                    colors={SPINNER_COLORS}
                    onRefresh={onRefresh}
                    progressViewOffset={progressViewInset}
                    refreshing={refreshing}
                  />
                )
              }
              removeClippedSubviews
              renderItem={({ index, item }) => <View style={page}>{renderItem({ index, item })}</View>}
              showsVerticalScrollIndicator={false}
              viewabilityConfig={HALF_VISIBLE}
              windowSize={windowSize}
            />
          </SnapToPageContext>
        )}
      </VisiblePageContext>
    </View>
  );
}

/** Calls `onIdle` as soon as a list has stopped moving. After a flick, paging finishes first. */
function whenIdle(scrollY: { current: number }, onIdle: () => void): void {
  const lastScrollY = scrollY.current;
  setTimeout(() => (scrollY.current === lastScrollY ? onIdle() : whenIdle(scrollY, onIdle)), IDLE_MS);
}

/**
 * Tracks the scrolling of a paged list through the returned props. `settle` snaps the list to the nearest page as soon
 * as it stops moving.
 */
function useSettling(
  height: number,
  { flatListRef, onScroll }: Pick<RenderFeedArgs<unknown>, 'flatListRef' | 'onScroll'>,
) {
  const list = useRef<Scrollable>(null);
  const scrollY = useRef(0);
  const snapToPage = () => {
    const offset = Math.round(scrollY.current / height) * height;
    if (Math.abs(offset - scrollY.current) > 1) list.current?.scrollToOffset({ animated: true, offset });
  };
  return {
    onScroll(event: NativeSyntheticEvent<NativeScrollEvent>) {
      scrollY.current = event.nativeEvent.contentOffset.y;
      onScroll?.(event);
    },
    ref(flatList: Scrollable | null) {
      list.current = flatList;
      flatListRef(flatList);
    },
    settle: () => whenIdle(scrollY, snapToPage),
  };
}

type ViewableItems = { viewableItems: ViewToken[] };

/**
 * Returns the visible page, and calls `onPageScroll` with it, including the first one. The list's listener never
 * changes, because lists ignore a new one.
 */
function useVisiblePage(
  onPageScroll?: (index: number) => void,
): [visiblePage: number, onViewableItemsChanged: (items: ViewableItems) => void] {
  const [visiblePage, setVisiblePage] = useState(0);
  const [handleViewableItems] = useState(() => ({ viewableItems: [first] }: ViewableItems) => {
    if (typeof first?.index === 'number') setVisiblePage(first.index);
  });
  const report = useEffectEvent((page: number) => onPageScroll?.(page));
  useEffect(() => report(visiblePage), [visiblePage]);
  return [visiblePage, handleViewableItems];
}

/**
 * Returns the number of pages to render at once, half of them below the visible one. The first render has only the
 * visible page, so that the others don't delay it.
 */
function useWindowSize(): number {
  const [size, setSize] = useState(1);
  useEffect(() => {
    const timer = setTimeout(() => startTransition(() => setSize(5)), FIRST_PAGE_MS);
    return () => clearTimeout(timer);
  }, []);
  return size;
}

const FIRST_PAGE_MS = 500;
/** A list that hasn't moved for this long counts as idle. */
const IDLE_MS = 100;
const HALF_VISIBLE = { itemVisiblePercentThreshold: 50 };
const SPINNER_COLORS = ['#000000'];

const styles = StyleSheet.create({ list: { flex: 1 } });
