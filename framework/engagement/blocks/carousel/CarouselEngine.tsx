import { toNumber } from '@framework/engagement/render/insets';
import { usePaging } from '@framework/ui-kit/MultiCarousel/usePaging';
import { HorizontalList } from '@platform/controls/horizontalList';
import { useScreenReader } from '@platform/device/screenReader';
import { type ReactNode, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Animated, type FlatList } from 'react-native';
import type { CarouselAutoplay, CarouselOptions } from './CarouselRecord';
import { getSlideIndex, layOutRow, type SlideSize } from './slides';
import { type ActiveSlideStyle, hasActiveSlideStyle, useActiveSlideStyle } from './useActiveSlideStyle';
import { useScrollEnd } from './useScrollEnd';

type Props<T> = SlideSize & {
  slides: readonly T[];
  renderSlide: (slide: T, index: number) => ReactNode;
  slideOptions?: ActiveSlideStyle & Pick<CarouselOptions, 'activeSlideAlignment'>;
  autoplay?: CarouselAutoplay;
  isLooped?: boolean;
  /** Whether the carousel can stop between slides. */
  hasFreeScroll?: boolean;
  onActive?: (index: number) => void;
  /** False during another gesture, such as swiping up a card. */
  scrollEnabled?: boolean;
};

const toMs = (seconds: unknown) => Math.max(0, toNumber(seconds) * 1000) || undefined;

/** Slides side by side, with optional autoplay. They don't loop for screen readers. */
export function CarouselEngine<T>(props: Props<T>) {
  const hasScreenReader = useScreenReader();
  return <Row {...props} isLooped={props.isLooped && !hasScreenReader} key={String(hasScreenReader)} />;
}

function Row<T>(props: Props<T>) {
  const { autoplay, gap, isLooped = false, hasFreeScroll = false, slideOptions = {}, onActive } = props;
  const { overhang, renderSlide, slides, slideWidth } = props;
  const { cloneCount, pages, ...paddings } = layOutRow({
    ...props,
    alignment: slideOptions.activeSlideAlignment,
    count: slides.length,
    hasActiveStyle: hasActiveSlideStyle(slideOptions),
    isLooped,
    hasFreeScroll,
  });
  const { pageCount, pageWidth } = pages;
  const list = useRef<FlatList<number>>(null);
  const { setScrollX, getSlideStyle } = useActiveSlideStyle(slideOptions, cloneCount, pageWidth);
  const [hasAdvanced, setHasAdvanced] = useState(false);
  const paging = usePaging(list, pages, {
    autoplay: Boolean(autoplay),
    autoplayTimeoutDuration: toMs(hasAdvanced ? autoplay?.autoplayInterval : autoplay?.autoplayDelay),
    firstPage: cloneCount,
    onSlideChange({ nextIndex }) {
      setHasAdvanced(true);
      onActive?.(getSlideIndex(nextIndex, slides.length, cloneCount));
    },
    staysAtEnd: true,
  });
  const jumpTo = (page: number) => {
    const offset = page * pageWidth;
    list.current?.scrollToOffset({ animated: false, offset });
    setScrollX(offset);
  };
  const scrollEnd = useScrollEnd((x) => {
    const page = Math.round(x / pageWidth);
    const originalPage = getSlideIndex(page, slides.length, cloneCount) + cloneCount;
    if (cloneCount && page !== originalPage) jumpTo(originalPage);
  });
  const restorePosition = useEffectEvent(() => {
    const page = Math.max(cloneCount, paging.page);
    if (page > 0) jumpTo(page);
  });
  // Sets the scroll position before paint: copies precede the first slide, and a new width moves all slides.
  // biome-ignore lint/correctness/useExhaustiveDependencies: both values determine the positions of the slides.
  useLayoutEffect(() => restorePosition(), [cloneCount, pageWidth]);

  return (
    <HorizontalList
      {...paging.touches}
      contentContainerStyle={[{ columnGap: gap }, paddings]}
      data={Array.from({ length: pageCount }, (_, page) => page)}
      decelerationRate={hasFreeScroll ? 'normal' : 0}
      getItemLayout={(_, index) => ({ index, length: pageWidth, offset: pageWidth * index })}
      // Renders all slides at once, because the tallest one sets the height of the row.
      initialNumToRender={pageCount}
      keyExtractor={String}
      onDragEnd={({ velocity, x }) => {
        scrollEnd.endDrag();
        paging.endDrag({ velocity: hasFreeScroll ? undefined : velocity, x });
      }}
      onDragStart={(x) => {
        scrollEnd.beginDrag();
        paging.beginDrag(x);
      }}
      onScroll={(event) => {
        const { x } = event.nativeEvent.contentOffset;
        setScrollX(x);
        scrollEnd.handleScroll(x);
        paging.handleScroll(event);
      }}
      ref={list}
      renderItem={({ item: page }) => {
        const index = getSlideIndex(page, slides.length, cloneCount);
        const slide = slides[index];
        return (
          <Animated.View
            aria-hidden={page < cloneCount || page >= pageCount - cloneCount}
            // Images keep the width of their first render, so a new width remounts them.
            key={slideWidth}
            style={[{ width: slideWidth }, getSlideStyle(page)]}
          >
            {slide !== undefined && renderSlide(slide, index)}
          </Animated.View>
        );
      }}
      scrollEnabled={props.scrollEnabled}
      scrollEventThrottle={16}
      showsHorizontalScrollIndicator={false}
      snapToInterval={hasFreeScroll ? undefined : pageWidth}
      style={{ marginLeft: -overhang.left, marginRight: -overhang.right }}
    />
  );
}
