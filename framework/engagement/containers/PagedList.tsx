import { SettlePages } from '@platform/controls/listInList';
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
import { type FeedItem, type RenderFeedArgs, VisiblePage } from './FeedContext';
import type { Scrollable } from './useScrollToTop';

type Props<T> = RenderFeedArgs<T> & {
  /** The height of a page. Defaults to the height of the list. */
  height?: number;
  onRefresh?: () => void;
  refreshing?: boolean;
  /** The offset of the refresh spinner from the top. */
  progressViewInset?: number;
  /** Rendered as the only page if there are none. */
  empty?: ReactNode;
};

/** A list of pages of its own height, one visible at a time. */
export function PagedList<T extends FeedItem>({
  empty,
  flatListRef,
  height: givenHeight,
  onPageScroll,
  onRefresh,
  onScroll,
  progressViewInset,
  refreshing = false,
  renderItem,
  ...list
}: Props<T>) {
  const [ownHeight, setOwnHeight] = useState(0);
  const [visiblePage, handleViewableItems] = useVisiblePage(onPageScroll);
  const windowSize = useWindowSize();
  const height = givenHeight ?? ownHeight;
  const page = { height };
  const { settle, ...watched } = useSettling(height, { flatListRef, onScroll });
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => setOwnHeight(layout.height)}
      testID="pages"
      style={[styles.list, givenHeight !== undefined && { maxHeight: givenHeight }]}
    >
      <VisiblePage value={visiblePage}>
        {height > 0 && (
          <SettlePages value={settle}>
            <FlatList
              {...list}
              {...watched}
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
                    colors={INK}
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
          </SettlePages>
        )}
      </VisiblePage>
    </View>
  );
}

/** Calls `go` as soon as a list has stopped moving. After a flick, paging finishes first. */
function whenIdle(place: { current: number }, go: () => void): void {
  const last = place.current;
  setTimeout(() => (place.current === last ? go() : whenIdle(place, go)), IDLE_MS);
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
  const place = useRef(0);
  const turn = () => {
    const offset = Math.round(place.current / height) * height;
    if (Math.abs(offset - place.current) > 1) list.current?.scrollToOffset({ animated: true, offset });
  };
  return {
    onScroll(event: NativeSyntheticEvent<NativeScrollEvent>) {
      place.current = event.nativeEvent.contentOffset.y;
      onScroll?.(event);
    },
    ref(given: Scrollable | null) {
      list.current = given;
      flatListRef(given);
    },
    settle: () => whenIdle(place, turn),
  };
}

type Shown = { viewableItems: ViewToken[] };

/**
 * Returns the visible page, and calls `onPageScroll` with it, including the first one. The list's listener never
 * changes, because lists ignore a new one.
 */
function useVisiblePage(
  onPageScroll?: (index: number) => void,
): [shownPage: number, noteShown: (shown: Shown) => void] {
  const [visiblePage, setVisiblePage] = useState(0);
  const [handleViewableItems] = useState(() => ({ viewableItems: [first] }: Shown) => {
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
const INK = ['#000000'];

const styles = StyleSheet.create({ list: { flex: 1 } });
