import { toNumber } from '@framework/engagement/render/insets';
import { usePaging } from '@framework/ui-kit/MultiCarousel/usePaging';
import { HorizontalList } from '@platform/controls/horizontalList';
import { useScreenReader } from '@platform/device/screenReader';
import { type ReactNode, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Animated, type FlatList } from 'react-native';
import type { CarouselAutoplay, CarouselOptions } from './CarouselRecord';
import { getSlideAt, layOutRow, type SlideSize } from './slides';
import { type ActiveSlideStyle, hasActiveSlideStyle, useActiveSlideStyle } from './useActiveSlideStyle';
import { useRest } from './useRest';

type Props<T> = SlideSize & {
  slides: readonly T[];
  renderSlide: (slide: T, index: number) => ReactNode;
  look?: ActiveSlideStyle & Pick<CarouselOptions, 'activeSlideAlignment'>;
  autoplay?: CarouselAutoplay;
  isEndless?: boolean;
  /** Whether the carousel can stop between slides. */
  isFree?: boolean;
  onActive?: (index: number) => void;
  /** False while a finger is doing something else than scrolling the slides. */
  scrollEnabled?: boolean;
};

const toMs = (seconds: unknown) => Math.max(0, toNumber(seconds) * 1000) || undefined;

/** Slides side by side, with optional autoplay. Endless rows become finite for screen readers. */
export function CarouselEngine<T>(props: Props<T>) {
  const isRead = useScreenReader();
  return <Row {...props} isEndless={props.isEndless && !isRead} key={String(isRead)} />;
}

function Row<T>(props: Props<T>) {
  const { autoplay, gap, isEndless = false, isFree = false, look = {}, onActive } = props;
  const { overhang, renderSlide, slides, slideWidth } = props;
  const { copies, pages, ...paddings } = layOutRow({
    ...props,
    alignment: look.activeSlideAlignment,
    count: slides.length,
    hasActiveStyle: hasActiveSlideStyle(look),
    isEndless,
    isFree,
  });
  const { pageCount, pageWidth } = pages;
  const list = useRef<FlatList<number>>(null);
  const { follow, getSlideStyle } = useActiveSlideStyle(look, copies, pageWidth);
  const [hasAdvanced, setTurned] = useState(false);
  const turning = usePaging(list, pages, {
    autoplay: Boolean(autoplay),
    autoplayTimeoutDuration: toMs(hasAdvanced ? autoplay?.autoplayInterval : autoplay?.autoplayDelay),
    firstPage: copies,
    onSlideChange({ nextIndex }) {
      setTurned(true);
      onActive?.(getSlideAt(nextIndex, slides.length, copies));
    },
    staysAtEnd: true,
  });
  const jumpTo = (page: number) => {
    const offset = page * pageWidth;
    list.current?.scrollToOffset({ animated: false, offset });
    follow(offset);
  };
  const rest = useRest((x) => {
    const page = Math.round(x / pageWidth);
    const original = getSlideAt(page, slides.length, copies) + copies;
    if (copies && page !== original) jumpTo(original);
  });
  const stay = useEffectEvent(() => {
    const page = Math.max(copies, turning.page);
    if (page > 0) jumpTo(page);
  });
  // Sets the scroll position before paint: copies precede the first slide, and a new width moves all slides.
  // biome-ignore lint/correctness/useExhaustiveDependencies: both values determine the positions of the slides.
  useLayoutEffect(() => stay(), [copies, pageWidth]);

  return (
    <HorizontalList
      {...turning.touches}
      contentContainerStyle={[{ columnGap: gap }, paddings]}
      data={Array.from({ length: pageCount }, (_, page) => page)}
      decelerationRate={isFree ? 'normal' : 0}
      getItemLayout={(_, index) => ({ index, length: pageWidth, offset: pageWidth * index })}
      // Renders all slides at once, because the tallest one sets the height of the row.
      initialNumToRender={pageCount}
      keyExtractor={String}
      onDragEnd={({ velocity, x }) => {
        rest.release();
        turning.endDrag({ velocity: isFree ? undefined : velocity, x });
      }}
      onDragStart={(x) => {
        rest.hold();
        turning.beginDrag(x);
      }}
      onScroll={(event) => {
        const { x } = event.nativeEvent.contentOffset;
        follow(x);
        rest.move(x);
        turning.followScroll(event);
      }}
      ref={list}
      renderItem={({ item: page }) => {
        const index = getSlideAt(page, slides.length, copies);
        const slide = slides[index];
        return (
          <Animated.View
            aria-hidden={page < copies || page >= pageCount - copies}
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
      snapToInterval={isFree ? undefined : pageWidth}
      style={{ marginLeft: -overhang.left, marginRight: -overhang.right }}
    />
  );
}
