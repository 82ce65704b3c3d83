import { SnapToPageContext } from '@platform/controls/nestedList';
import { RefreshControl } from '@platform/controls/refreshControl';
import { startTransition, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { FlatList, StyleSheet, View, type ViewToken } from 'react-native';
import type { EngagementBlock } from '../records';
import { type FeedListProps, type ScrollRef, VisiblePageContext } from './FeedContext';
import { useMaintainVisiblePage } from './useMaintainVisiblePage';

type Props = Pick<FeedListProps, 'data' | 'keyExtractor' | 'renderItem'> & {
  scrollRef?: ScrollRef;
  /** The height of a page. Defaults to the height of the list. */
  height?: number;
  onRefresh?: () => void;
  refreshing?: boolean;
  /** The offset of the refresh spinner from the top. */
  progressViewInset?: number;
};

/** A list of pages as high as the list, one visible at a time. */
export function PagedList({ height: fixedHeight, onRefresh, scrollRef, ...props }: Props) {
  const { data, keyExtractor, progressViewInset, refreshing = false, renderItem } = props;
  const list = useRef<FlatList<EngagementBlock>>(null);
  const [measuredHeight, setMeasuredHeight] = useState(0);
  const height = fixedHeight ?? measuredHeight;
  const trackPage = useMaintainVisiblePage({ data, height, keyExtractor, list });
  const [visiblePage, handleViewableItems] = useVisiblePage(trackPage);
  const windowSize = useWindowSize();
  const page = { height };
  const scrollY = useRef(0);
  const snapToPage = () => {
    const offset = Math.round(scrollY.current / height) * height;
    if (Math.abs(offset - scrollY.current) > 1) list.current?.scrollToOffset({ animated: true, offset });
  };
  const scrollToTop = () => list.current?.scrollToOffset({ animated: true, offset: 0 });
  useImperativeHandle(scrollRef, () => ({ scrollToTop }));
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => setMeasuredHeight(layout.height)}
      testID="pages"
      style={[styles.list, fixedHeight !== undefined && { maxHeight: fixedHeight }]}
    >
      <VisiblePageContext value={visiblePage}>
        {height > 0 && (
          <SnapToPageContext value={() => whenIdle(scrollY, snapToPage)}>
            <FlatList
              data={data}
              getItemLayout={(_data, index) => ({ index, length: height, offset: index * height })}
              initialNumToRender={1}
              keyboardShouldPersistTaps="handled"
              keyExtractor={keyExtractor}
              maxToRenderPerBatch={5}
              onScroll={({ nativeEvent }) => {
                scrollY.current = nativeEvent.contentOffset.y;
              }}
              onViewableItemsChanged={handleViewableItems}
              pagingEnabled
              ref={list}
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

type ViewableItems = { viewableItems: ViewToken[] };

/**
 * Returns the visible page, and calls `trackPage` with it, including the first one. The list's listener never changes,
 * because lists ignore a new one.
 */
function useVisiblePage(
  trackPage: (index: number) => void,
): [visiblePage: number, onViewableItemsChanged: (items: ViewableItems) => void] {
  const [visiblePage, setVisiblePage] = useState(0);
  const [handleViewableItems] = useState(() => ({ viewableItems: [first] }: ViewableItems) => {
    if (typeof first?.index === 'number') setVisiblePage(first.index);
  });
  const track = useEffectEvent(trackPage);
  useEffect(() => track(visiblePage), [visiblePage]);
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
