import type { PictureItemOptions } from '@framework/engagement/blocks/image/GridItem';
import type { ColorValue, StyleProp, ViewStyle } from 'react-native';

type Amount = number | string;

export type CarouselOptions = PictureItemOptions & {
  /** Of the width that the block has. */
  itemWidthPercent?: Amount;
  /** The gap between slides, in points: feeds have always named it so. */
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
  /** Under the slides with "default", else on them. */
  position?: string;
  positionOffset?: Amount;
};

/** What every carousel's editors can set. */
export type CarouselRecord = {
  options?: CarouselOptions;
  autoplay?: CarouselAutoplay;
  loop?: boolean;
  pagination?: DotsRecord;
  containerStyle?: StyleProp<ViewStyle>;
  cardContainerStyle?: StyleProp<ViewStyle>;
};
