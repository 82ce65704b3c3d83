import type { CommonBlockProps } from '@framework/engagement/blocks/defineBlock';
import { imageItemOptions } from '@framework/engagement/blocks/image/ImageItem';
import {
  fieldsOf,
  type Read,
  type ReadFields,
  readBoolean,
  readNumber,
  readText,
} from '@framework/guards/readers';
import { readBoxStyle } from '@framework/guards/viewProps';

export const carouselOptions = fieldsOf({
  ...imageItemOptions,
  /** The width of a slide, in percent of the carousel's width. */
  itemWidthPercent: readNumber,
  /** The gap between slides. Despite its name, it is in points. */
  itemHorizontalPaddingPercent: readNumber,
  inactiveSlideScale: readNumber,
  inactiveSlideOpacity: readNumber,
  /** "start", "center", or "end". */
  activeSlideAlignment: readText,
});

export type CarouselOptions = Read<typeof carouselOptions>;

/** In seconds. */
const autoplay = fieldsOf({ autoplayDelay: readNumber, autoplayInterval: readNumber });

export type CarouselAutoplay = Read<typeof autoplay>;

const dots = fieldsOf({
  dotColor: readText,
  inactiveDotColor: readText,
  dotSize: readNumber,
  dotSpacing: readNumber,
  inactiveDotOpacity: readNumber,
  inactiveDotScale: readNumber,
  /** "default" puts the dots below the slides, anything else on top of them. */
  position: readText,
  positionOffset: readNumber,
});

export type DotsRecord = Read<typeof dots>;

/** The fields that all carousels of the feed share. */
export const carouselFields = {
  options: carouselOptions,
  autoplay,
  loop: readBoolean,
  pagination: dots,
  containerStyle: readBoxStyle,
};

export type CarouselRecord = ReadFields<typeof carouselFields> &
  Pick<CommonBlockProps, 'cardContainerStyle' | 'parentWidth'>;
