import type { PictureItemOptions } from '@framework/engagement/blocks/image/GridItem';
import type { ColorValue, StyleProp, ViewStyle } from 'react-native';

type Amount = number | string;

export type CarouselOptions = PictureItemOptions & {
  /** The share of the carousel's width that a slide takes. */
  itemWidthPercent?: Amount;
  /** The gap between slides. In spite of its name it is in points. */
  itemHorizontalPaddingPercent?: Amount;
  inactiveSlideScale?: Amount;
  inactiveSlideOpacity?: Amount;
  /** "start", "center" or "end". */
  activeSlideAlignment?: string;
};

/** In seconds. */
export type CarouselAutoplay = { autoplayDelay?: Amount; autoplayInterval?: Amount };

export type DotsRecord = {
  dotColor?: ColorValue;
  inactiveDotColor?: ColorValue;
  dotSize?: Amount;
  dotSpacing?: Amount;
  inactiveDotOpacity?: Amount;
  inactiveDotScale?: Amount;
  /** "default" puts the dots under the slides, anything else on them. */
  position?: string;
  positionOffset?: Amount;
};

/** The settings that all carousels of the feed share. */
export type CarouselRecord = {
  options?: CarouselOptions;
  autoplay?: CarouselAutoplay;
  loop?: boolean;
  pagination?: DotsRecord;
  containerStyle?: StyleProp<ViewStyle>;
  cardContainerStyle?: StyleProp<ViewStyle>;
  /** The width that the parent leaves for the carousel. By default it is that of the window. */
  parentWidth?: Amount;
};
