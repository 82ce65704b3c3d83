import { memo } from 'react';
import { Carousel } from './Carousel';
import type { CarouselProps } from './types';

/** A row of products from one collection. */
export const ProductCarousel = memo(function ProductCarousel(props: CarouselProps) {
  if (!props.products.length) return null;
  return (
    <Carousel
      {...props}
      buttonWidth={236}
      hasSelectedColor
      imageHeight={236}
      imageListWrapperPadding={20}
      imageWidth={236}
      noTopBorder
      spaceBetweenImages={10}
    />
  );
});
