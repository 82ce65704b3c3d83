import { HorizontalList } from '@platform/controls/horizontalList';
import { measureSize } from '@platform/layout/measureSize';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import {
  type AccessibilityProps,
  type FlatListProps,
  type LayoutChangeEvent,
  type ListRenderItem,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { PageIndicator } from '../PageIndicator';
import { type ArrowProps, CarouselArrows } from './CarouselArrows';
import { layOutPages, type PagesInput } from './pages';
import { type PagingProps, usePagedList } from './usePagedList';

type ListAccessibility = Pick<
  AccessibilityProps,
  'accessibilityHint' | 'accessibilityLabel' | 'accessibilityRole' | 'accessible'
>;

export type FreeScrolling<T> = Pick<FlatListProps<T>, 'onEndReached' | 'onEndReachedThreshold'> & {
  /** Scrolls freely instead of stopping at pages. */
  noSnap?: boolean;
};

export type MultiCarouselProps<T> = Omit<PagesInput, 'itemCount' | 'width'> &
  ArrowProps &
  FreeScrolling<T> &
  ListAccessibility &
  PagingProps & {
    /** Without data, nothing is rendered. */
    data?: readonly T[];
    renderItem: ListRenderItem<T>;
    /** Defaults to an item's `key`, then its `id`, then its index. */
    keyExtractor?: (item: T, index: number) => string;
    style?: StyleProp<ViewStyle>;
    itemStyle?: StyleProp<ViewStyle>;
    contentContainerStyle?: StyleProp<ViewStyle>;
    dataSet?: Record<string, string>;
    /** The initial page. */
    firstPage?: number;
    /** Hides the dots, one for each page. */
    hidePageIndicator?: boolean;
    pageIndicatorStyle?: StyleProp<ViewStyle>;
    dotStyle?: StyleProp<ViewStyle>;
    dotActiveStyle?: StyleProp<ViewStyle>;
  };

/** Shows items side by side, page by page. */
export function MultiCarousel<T>({
  accessibilityHint,
  accessibilityLabel,
  accessibilityRole,
  accessible,
  autoplay,
  autoplayTimeoutDuration,
  carouselController,
  centerMode,
  contentContainerStyle,
  data,
  dataSet,
  dotActiveStyle,
  dotStyle,
  firstPage,
  hidePageIndicator,
  itemsPerPage,
  itemStyle,
  itemWidth,
  keyExtractor,
  noSnap = false,
  onEndReached,
  onEndReachedThreshold,
  onSlideChange,
  pageIndicatorStyle,
  peekSize,
  renderItem,
  style,
  ...arrowProps
}: MultiCarouselProps<T>) {
  const items = data ?? NO_ITEMS;
  const [width, setWidth] = useState(0);
  const [contentWidth, setContentWidth] = useState(Infinity);
  const pages = layOutPages({
    centerMode,
    itemCount: items.length,
    itemsPerPage,
    itemWidth,
    peekSize,
    width,
  });
  const view = useRef<View>(null);
  const { listProps, page, pressNext, pressPrev } = usePagedList<T>(pages, {
    autoplay,
    autoplayTimeoutDuration,
    carouselController,
    firstPage,
    hasFreeScroll: noSnap,
    onSlideChange,
  });
  useEffect(() => warnAboutInvalidProps(itemsPerPage, peekSize), [itemsPerPage, peekSize]);

  // Before the first layout, the items have no width and would overlap.
  useLayoutEffect(() => {
    if (width === 0 && view.current) measureSize(view.current, setWidth);
  });

  // Limits the width: on a page that makes the carousel as wide as its items, both would grow endlessly.
  const { width: maxWidth } = useWindowDimensions();
  const measure = ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width);
  const renderSizedItem: ListRenderItem<T> = (entry) => (
    <View style={[{ width: pages.itemWidth }, itemStyle]}>{renderItem(entry)}</View>
  );

  if (!data) return null;
  if (items.length < 2) {
    const [item] = items;
    return (
      <View onLayout={measure} ref={view} style={[styles.singleItem, { maxWidth }, style]}>
        {item !== undefined && renderSizedItem({ index: 0, item, separators: NO_SEPARATORS })}
      </View>
    );
  }
  return (
    <View ref={view} style={[styles.window, { maxWidth }, style]}>
      <HorizontalList
        {...listProps}
        accessibilityHint={accessibilityHint}
        accessibilityLabel={accessibilityLabel}
        accessibilityRole={accessibilityRole}
        accessible={accessible}
        contentContainerStyle={contentContainerStyle}
        data={items}
        keyExtractor={keyExtractor}
        // Only the arrows need the content's width.
        onContentSizeChange={arrowProps.showArrow ? setContentWidth : undefined}
        onEndReached={onEndReached}
        onEndReachedThreshold={onEndReachedThreshold}
        onLayout={measure}
        renderItem={renderSizedItem}
        snapToAlignment="start"
        {...(dataSet && { dataSet })}
      />
      {!hidePageIndicator && (
        <PageIndicator
          currentIndex={page}
          dotActiveStyle={dotActiveStyle}
          dotStyle={dotStyle}
          itemsCount={pages.pageCount}
          style={pageIndicatorStyle}
        />
      )}
      <CarouselArrows
        isFirst={page === 0}
        // When all items are visible there is nothing to scroll, regardless of the number of pages.
        isLast={page === pages.pageCount - 1 || Math.round(contentWidth) <= Math.round(width)}
        onNext={pressNext}
        onPrev={pressPrev}
        {...arrowProps}
      />
    </View>
  );
}

const NO_ITEMS: readonly never[] = [];
const NO_SEPARATORS = { highlight: () => {}, unhighlight: () => {}, updateProps: () => {} };

function warnAboutInvalidProps(itemsPerPage: PagesInput['itemsPerPage'], peekSize = 0): void {
  if (typeof itemsPerPage === 'number' && itemsPerPage <= 0) {
    console.error(`MultiCarousel: itemsPerPage must be greater than 0, received ${itemsPerPage}`);
  }
  if (!Number.isInteger(peekSize * 2)) {
    console.error(`MultiCarousel: (peekSize * 2) must be an integer but got (${peekSize} * 2)`);
  }
}

const styles = StyleSheet.create({
  singleItem: { alignItems: 'center', alignSelf: 'stretch' },
  window: { alignSelf: 'stretch', overflow: 'hidden' },
});
