import { HorizontalList } from '@platform/controls/horizontalList';
import { measureSize } from '@platform/layout/measureSize';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import {
  type AccessibilityProps,
  Animated,
  type FlatListProps,
  type LayoutChangeEvent,
  type ListRenderItem,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { type ArrowProps, CarouselArrows } from './CarouselArrows';
import { CarouselDots, type DotsProps } from './CarouselDots';
import { layOutPages, type PagesInput } from './pages';
import { type FadeProps, useFade } from './useFade';
import { type PagingProps, usePagedList } from './usePagedList';

type ListAccessibility = Pick<
  AccessibilityProps,
  'accessibilityHint' | 'accessibilityLabel' | 'accessibilityRole' | 'accessible'
>;

export type MultiCarouselProps<T> = Omit<PagesInput, 'itemCount' | 'width'> &
  ArrowProps &
  DotsProps &
  FadeProps<T> &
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
  };

export type FreeScrolling<T> = Pick<FlatListProps<T>, 'onEndReached' | 'onEndReachedThreshold'> & {
  /** Scrolls freely instead of stopping at pages. */
  noSnap?: boolean;
};

type Props<T> = MultiCarouselProps<T> & FreeScrolling<T> & { prevLabel: string; nextLabel: string };

/** Shows items side by side, page by page. The base of both the kit's and the app's carousel. */
export function Carousel<T>({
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
  firstPage,
  itemsAreEqual,
  itemsPerPage,
  itemStyle,
  itemUpdated,
  itemWidth,
  keyExtractor,
  noSnap = false,
  onEndReached,
  onEndReachedThreshold,
  onSlideChange,
  peekSize,
  renderItem,
  style,
  ...indicatorProps
}: Props<T>) {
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
  const opacity = useFade({ isMeasured: width > 0, items, itemsAreEqual, itemUpdated, page });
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
    <Animated.View ref={view} style={[styles.window, { maxWidth }, style, { opacity }]}>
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
        onContentSizeChange={indicatorProps.showArrow ? setContentWidth : undefined}
        onEndReached={onEndReached}
        onEndReachedThreshold={onEndReachedThreshold}
        onLayout={measure}
        renderItem={renderSizedItem}
        snapToAlignment="start"
        {...(dataSet && { dataSet })}
      />
      <CarouselDots itemCount={items.length} page={page} pageCount={pages.pageCount} {...indicatorProps} />
      <CarouselArrows
        isFirst={page === 0}
        // When all items are visible there is nothing to scroll, regardless of the number of pages.
        isLast={page === pages.pageCount - 1 || Math.round(contentWidth) <= Math.round(width)}
        onNext={pressNext}
        onPrev={pressPrev}
        {...indicatorProps}
      />
    </Animated.View>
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
