import { CarouselContext } from '@framework/engagement/render/contexts';
import { getSideInsets, toNumber } from '@framework/engagement/render/insets';
import { PageIndicator } from '@framework/ui-kit/PageIndicator';
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CarouselEngine } from './CarouselEngine';
import type { CarouselRecord, DotsRecord } from './CarouselRecord';
import { type SlideSize, useSlideSize } from './slides';

type Props<T> = {
  record: CarouselRecord;
  slides: readonly T[];
  /** The number of dots, without one for a last slide that only links to more. */
  totalItems?: number;
  renderSlide: (slide: T, index: number, size: SlideSize) => ReactNode;
  hasFreeScroll?: boolean;
  /** Rendered between the slides and the dots. `useCarouselContext` returns the active slide. */
  children?: ReactNode;
};

/** The layout of every carousel in the feed: a box with slides, and pagination dots. */
export function BlockCarousel<T>(props: Props<T>) {
  const { children, hasFreeScroll, record, renderSlide, slides } = props;
  const { autoplay, containerStyle, loop, options, pagination } = record;
  const { viewProps, size } = useSlideSize(record);
  const [activeIndex, setActiveIndex] = useState(0);
  // A refetched post may have fewer slides.
  const lastIndex = Math.max(0, slides.length - 1);
  if (activeIndex > lastIndex) setActiveIndex(lastIndex);
  const [standardRatio, setStandardRatio] = useState<string>();
  const setImageRatio = (width: number, height: number) => setStandardRatio(String(width / height));
  const currentItem = activeIndex + 1;
  const totalItems = props.totalItems ?? slides.length;
  return (
    <CarouselContext value={{ currentItem, setImageRatio, standardRatio, totalItems }}>
      <View {...viewProps}>
        <View style={containerStyle}>
          <CarouselEngine
            {...size}
            autoplay={autoplay}
            isLooped={loop === true && !hasFreeScroll}
            hasFreeScroll={hasFreeScroll}
            slideOptions={options}
            onActive={setActiveIndex}
            renderSlide={(slide, index) => renderSlide(slide, index, size)}
            slides={slides}
          />
          {children}
          <CarouselPagination
            currentItem={currentItem}
            containerStyle={containerStyle}
            count={totalItems}
            pagination={hasFreeScroll ? undefined : pagination}
          />
        </View>
      </View>
    </CarouselContext>
  );
}

type PaginationProps = {
  /** The active slide, counted from 1. */
  currentItem: number;
  count: number;
  pagination?: DotsRecord;
  /** The carousel's style. The dots are centered on its full width, insets included. */
  containerStyle?: StyleProp<ViewStyle>;
};

/** The default opacity of inactive dots. */
const INACTIVE_OPACITY = 0.5;

/** A dot for each slide, below the slides or on top of them. */
function CarouselPagination({ currentItem, containerStyle, count, pagination }: PaginationProps) {
  if (!pagination || count === 0) return null;
  const { dotColor, inactiveDotColor = dotColor, inactiveDotOpacity, inactiveDotScale } = pagination;
  const size = toNumber(pagination.dotSize);
  const offset = toNumber(pagination.positionOffset);
  const { left, right } = getSideInsets(StyleSheet.flatten(containerStyle));
  return (
    <View
      aria-hidden
      pointerEvents="none"
      style={{
        marginLeft: -left,
        marginRight: -right,
        marginTop: pagination.position === 'default' ? offset : -size - offset,
        padding: 10,
      }}
    >
      <PageIndicator
        currentIndex={currentItem - 1}
        dotActiveStyle={{ backgroundColor: dotColor, opacity: 1, transform: [{ scale: 1 }] }}
        dotStyle={{
          backgroundColor: inactiveDotColor,
          borderRadius: Math.round(size / 2),
          height: size,
          margin: 0,
          marginHorizontal: toNumber(pagination.dotSpacing),
          opacity: toNumber(inactiveDotOpacity ?? INACTIVE_OPACITY),
          transform: [{ scale: toNumber(inactiveDotScale ?? 1) }],
          width: size,
        }}
        itemsCount={count}
      />
    </View>
  );
}
