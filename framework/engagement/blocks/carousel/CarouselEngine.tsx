import { toNumber } from '@framework/engagement/render/insets';
import { usePagedList } from '@framework/ui-kit/MultiCarousel/usePagedList';
import { HorizontalList } from '@platform/controls/horizontalList';
import { useScreenReader } from '@platform/device/screenReader';
import { type ReactNode, useState } from 'react';
import { Animated } from 'react-native';
import type { CarouselAutoplay, CarouselOptions } from './CarouselRecord';
import { getSlideIndex, layOutRow, type SlideSize } from './slides';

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
  const isLooped = props.isLooped === true && !hasScreenReader && props.slides.length > 1;
  return <Row {...props} isLooped={isLooped} key={String(isLooped)} />;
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
  const { setScrollX, getSlideStyle } = useActiveSlideStyle(slideOptions, cloneCount, pageWidth);
  const [hasAdvanced, setHasAdvanced] = useState(false);
  const { jumpTo, listProps } = usePagedList<number>(pages, {
    autoplay: Boolean(autoplay),
    autoplayTimeoutDuration: toMs(hasAdvanced ? autoplay?.autoplayInterval : autoplay?.autoplayDelay),
    firstPage: cloneCount,
    hasFreeScroll,
    onRest(page) {
      const originalPage = getSlideIndex(page, slides.length, cloneCount) + cloneCount;
      if (cloneCount && page !== originalPage) jumpTo(originalPage);
    },
    onScroll: setScrollX,
    onSlideChange({ nextIndex }) {
      setHasAdvanced(true);
      onActive?.(getSlideIndex(nextIndex, slides.length, cloneCount));
    },
    staysAtEnd: true,
  });

  return (
    <HorizontalList
      {...listProps}
      contentContainerStyle={[{ columnGap: gap }, paddings]}
      data={Array.from({ length: pageCount }, (_, page) => page)}
      // Renders all slides at once, because the tallest one sets the height of the row.
      initialNumToRender={pageCount}
      keyExtractor={String}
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
      style={{ marginLeft: -overhang.left, marginRight: -overhang.right }}
    />
  );
}

type ActiveSlideStyle = Pick<CarouselOptions, 'inactiveSlideOpacity' | 'inactiveSlideScale'>;

const toFactor = (value: unknown): number => toNumber(value ?? 1);

const hasActiveSlideStyle = ({ inactiveSlideOpacity, inactiveSlideScale }: ActiveSlideStyle): boolean =>
  toFactor(inactiveSlideOpacity) !== 1 || toFactor(inactiveSlideScale) !== 1;

/** Fades and shrinks slides as they are scrolled away from the active position. */
function useActiveSlideStyle(options: ActiveSlideStyle, firstPage: number, pageWidth: number) {
  const [scrollX] = useState(() => new Animated.Value(firstPage * pageWidth));
  const getStyle = (page: number) => {
    const neighbors = [page - 1, page, page + 1].map((neighbor) => neighbor * pageWidth);
    const interpolate = (factor: number) =>
      scrollX.interpolate({ extrapolate: 'clamp', inputRange: neighbors, outputRange: [factor, 1, factor] });
    return {
      opacity: interpolate(toFactor(options.inactiveSlideOpacity)),
      transform: [{ scale: interpolate(toFactor(options.inactiveSlideScale)) }],
    };
  };
  return {
    getSlideStyle: (page: number) => hasActiveSlideStyle(options) && getStyle(page),
    setScrollX: (x: number) => scrollX.setValue(x),
  };
}
