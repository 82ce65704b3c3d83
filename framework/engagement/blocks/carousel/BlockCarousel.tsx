import { CarouselContext } from '@framework/engagement/render/contexts';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { CarouselEngine } from './CarouselEngine';
import { CarouselPagination } from './CarouselPagination';
import type { CarouselRecord } from './CarouselRecord';
import type { SlideSize } from './slides';
import { useSlideSize } from './useAvailableWidth';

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
