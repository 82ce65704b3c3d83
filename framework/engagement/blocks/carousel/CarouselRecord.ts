import type { CommonBlockProps } from '@framework/engagement/blocks/defineBlock';
import { imageItemOptions } from '@framework/engagement/blocks/image/GridItem';
import { boolean, fieldsOf, number, type Read, type ReadFields, text } from '@framework/guards/readers';
import { boxStyle } from '@framework/guards/viewProps';

export const carouselOptions = fieldsOf({
  ...imageItemOptions,
  /** The width of a slide, in percent of the carousel's width. */
  itemWidthPercent: number,
  /** The gap between slides. Despite its name, it is in points. */
  itemHorizontalPaddingPercent: number,
  inactiveSlideScale: number,
  inactiveSlideOpacity: number,
  /** "start", "center", or "end". */
  activeSlideAlignment: text,
});

export type CarouselOptions = Read<typeof carouselOptions>;

/** In seconds. */
const autoplay = fieldsOf({ autoplayDelay: number, autoplayInterval: number });

export type CarouselAutoplay = Read<typeof autoplay>;

const dots = fieldsOf({
  dotColor: text,
  inactiveDotColor: text,
  dotSize: number,
  dotSpacing: number,
  inactiveDotOpacity: number,
  inactiveDotScale: number,
  /** "default" puts the dots below the slides, anything else on top of them. */
  position: text,
  positionOffset: number,
});

export type DotsRecord = Read<typeof dots>;

/** The fields that all carousels of the feed share. */
export const carouselFields = {
  options: carouselOptions,
  autoplay,
  loop: boolean,
  pagination: dots,
  containerStyle: boxStyle,
};

export type CarouselRecord = ReadFields<typeof carouselFields> &
  Pick<CommonBlockProps, 'cardContainerStyle' | 'parentWidth'>;
