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
import { type FeedItem, type RenderFeedArgs, ShownPage } from './FeedContext';
import type { Scrollable } from './useScrollToTop';

type Props<T> = RenderFeedArgs<T> & {
  /** The height of a page. By default it is that of the list. */
  height?: number;
  onRefresh?: () => void;
  refreshing?: boolean;
  /** How far down the spinner comes when the list refreshes. */
  progressViewInset?: number;
  /** Rendered as the only page where there are none. */
  empty?: ReactNode;
};

/** Pages as high as the list, one on show at a time. */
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
  const [shownPage, noteShown] = useShownPage(onPageScroll);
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
      <ShownPage value={shownPage}>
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
              onViewableItemsChanged={noteShown}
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
              viewabilityConfig={HALF_IN_SIGHT}
              windowSize={windowSize}
            />
          </SettlePages>
        )}
      </ShownPage>
    </View>
  );
}

/** Calls `go` as soon as a list stands still. After a flick, the page turns by itself meanwhile. */
function whenStill(place: { current: number }, go: () => void): void {
  const last = place.current;
  setTimeout(() => (place.current === last ? go() : whenStill(place, go)), STILL_MS);
}

/** Watches a list of pages by props for it. `settle` turns the list to the nearest page as soon as it stands still. */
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
    settle: () => whenStill(place, turn),
  };
}

type Shown = { viewableItems: ViewToken[] };

/**
 * The visible page, with which `onPageScroll` is called, also with the first one. The listener for the list never
 * changes, since a list keeps the one that it was made with.
 */
function useShownPage(
  onPageScroll?: (index: number) => void,
): [shownPage: number, noteShown: (shown: Shown) => void] {
  const [shownPage, setShownPage] = useState(0);
  const [noteShown] = useState(() => ({ viewableItems: [first] }: Shown) => {
    if (typeof first?.index === 'number') setShownPage(first.index);
  });
  const report = useEffectEvent((page: number) => onPageScroll?.(page));
  useEffect(() => report(shownPage), [shownPage]);
  return [shownPage, noteShown];
}

/**
 * The number of pages that are rendered at the same time, half of them below the visible one. At first that is this
 * page alone, since drawing the others would hold it up.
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
/** A list that has not moved for so long stands still. */
const STILL_MS = 100;
const HALF_IN_SIGHT = { itemVisiblePercentThreshold: 50 };
const INK = ['#000000'];

const styles = StyleSheet.create({ list: { flex: 1 } });
