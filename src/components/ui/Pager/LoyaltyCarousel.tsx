import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { i18n, keys } from '@/i18n/i18n';
import { type CarouselEntry, type CarouselItem, Pager } from './Pager';
import { PagerEdgeButtons } from './PagerEdgeButtons';
import { Pagination, type PaginationProps } from './Pagination';
import { usePager } from './usePager';

type Props<T> = Omit<PaginationProps, 'length' | 'progressValue'> & {
  data: readonly T[];
  renderCarouselItem: (entry: CarouselEntry<T>) => ReactNode;
  height: number;
  width?: number;
  /** Called when one of the last two items becomes visible. */
  onEndReached?: () => void;
  /** The distance between the items and the pagination. */
  paginationVerticalOffset?: number;
  paginationStyle?: StyleProp<ViewStyle>;
};

/** The delay before a carousel with new items returns to its first page. */
const SETTLE_MS = 50;
const PAGINATION_HEIGHT = 12;

/** A horizontal carousel with pagination, for any items. The edges can be pressed to change the page. */
export function LoyaltyCarousel<T extends CarouselItem>({
  data,
  height,
  onEndReached,
  paginationStyle,
  paginationVerticalOffset = 12,
  renderCarouselItem,
  width: customWidth,
  ...pagination
}: Props<T>) {
  const { screenWidth } = useScreenDimensions();
  const width = customWidth ?? screenWidth;
  const [settledData, setSettledData] = useState(data);
  const isCurrentData = data[0]?.id === settledData[0]?.id;
  const { length } = data;
  const { handle, index, position, progress, swipe } = usePager({
    isReplaced: !isCurrentData,
    length,
    width,
  });

  const isNearEnd = index >= length - 2;
  const handleEndReached = useEffectEvent(() => onEndReached?.());
  // biome-ignore lint/correctness/useExhaustiveDependencies: each longer list has its own end.
  useEffect(() => {
    if (isNearEnd) handleEndReached();
  }, [isNearEnd, length]);

  // New items start at the first page. The pagination is hidden until that page is visible.
  useEffect(() => {
    if (isCurrentData) return;
    const timer = setTimeout(() => {
      handle.scrollTo(0);
      if (index === 0) setSettledData(data);
    }, SETTLE_MS);
    return () => clearTimeout(timer);
  }, [data, handle, index, isCurrentData]);

  const [first] = data;
  if (!first) return null;
  if (length === 1) {
    return (
      <View style={CONTAINER_STYLE}>
        {renderCarouselItem({ animationValue: STATIC_VALUE, index: 0, isShown: true, item: first })}
      </View>
    );
  }
  return (
    <GestureDetector gesture={swipe} touchAction="pan-y">
      <View style={CONTAINER_STYLE}>
        <Pager
          data={data}
          height={height + PAGINATION_HEIGHT}
          index={index}
          position={position}
          renderItem={renderCarouselItem}
          width={width}
        />
        <PagerEdgeButtons
          handle={handle}
          nextLabel={i18n.string(keys.accessibility.pageRightBtn)}
          previousLabel={i18n.string(keys.accessibility.pageLeftBtn)}
        />
        {isCurrentData && (
          <View
            pointerEvents="none"
            style={[styles.pagination, { top: height + paginationVerticalOffset }, paginationStyle]}
          >
            <Pagination length={length} progressValue={progress} {...pagination} />
          </View>
        )}
      </View>
    </GestureDetector>
  );
}

const STATIC_VALUE = new Animated.Value(0);

/** The side padding of the screens around a carousel, which uses the full width. */
const SCREEN_PADDING = 20;

const CONTAINER_STYLE = { alignItems: 'center', marginHorizontal: -SCREEN_PADDING } as const;

const styles = StyleSheet.create({ pagination: { position: 'absolute' } });
